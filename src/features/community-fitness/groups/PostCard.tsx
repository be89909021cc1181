import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { selectProfileData } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { Opening } from '../Opening';
import { PostBox } from '../PostBox';
import type { GroupPost } from '../records';
import { sortByDate } from '../state/lists';
import { AddCommentBar } from './AddCommentBar';
import { Comment } from './Comment';
import { ImagesContainer } from './ImagesContainer';
import { LikesModal } from './LikesModal';
import { PostFooter } from './PostFooter';
import { PostHead } from './PostHead';
import { PostText } from './PostText';
import { hasManyLines } from './splitLongMessages';
import { useLikes } from './useLikes';

type Props = { post: GroupPost; onExpandPostPress: () => void };

/** How many comments it shows. */
const NEWEST = 2;

/** A post in the list of its group. */
export function PostCard({ post, onExpandPostPress }: Props) {
  const avatar = useAppSelector((state) => selectProfileData(state).avatar);
  const likes = useLikes(post);
  const [areLikesOpen, setAreLikesOpen] = useState(false);

  return (
    <PostBox>
      <Opening onPress={onExpandPostPress} style={styles.part}>
        <PostHead post={post} />
        <PostText post={post} isShort />
      </Opening>
      {!post.isWelcomePost && post.images && post.images.length > 0 && (
        <ImagesContainer images={post.images} onClick={onExpandPostPress} />
      )}
      {sortByDate(post.comments ?? [])
        .slice(0, NEWEST)
        .map((comment) => (
          <Comment
            key={comment.id}
            comment={comment}
            isCut={hasManyLines(post.message)}
            onPress={onExpandPostPress}
            onPicturesPress={onExpandPostPress}
          />
        ))}
      <PostFooter
        post={post}
        likes={likes}
        onShowLikes={() => setAreLikesOpen(true)}
        onOpen={onExpandPostPress}
      />
      <AddCommentBar avatar={avatar} onPress={onExpandPostPress} />
      <LikesModal
        data={post.likes ?? []}
        isModalVisible={areLikesOpen}
        onCloseModal={() => setAreLikesOpen(false)}
      />
    </PostBox>
  );
}

const styles = StyleSheet.create({ part: { gap: 8 } });
