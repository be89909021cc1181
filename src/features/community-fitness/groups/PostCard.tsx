import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { ImagesGallery } from '@/components/gallery/ImagesGallery';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500 } from '@/components/theme/tokens';
import { getGroupsImageLink } from '@/core/links/fileLinks';
import { selectProfileData } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { nameOf } from '@/core/utils/text';
import { exactAge } from '../ages';
import { Opening } from '../Opening';
import { Portrait } from '../Portrait';
import { PostBox } from '../PostBox';
import type { GroupPost } from '../records';
import { sortByDate } from '../state/lists';
import { AddCommentBar } from './AddCommentBar';
import { Comment } from './Comment';
import { ImagesContainer } from './ImagesContainer';
import { LikeButton } from './LikeButton';
import { LikesModal } from './LikesModal';
import { OwnActions } from './OwnActions';
import { PostFooter } from './PostFooter';
import { PostText } from './PostText';
import { hasManyLines } from './splitLongMessages';
import { useLikes } from './useLikes';

type Props = {
  post: GroupPost;
  /** The whole post with its comments, and not a card of the list. */
  expandedPost: boolean;
  onExpandPostPress?: () => void;
  onEditPost?: () => void;
  onDeletePost?: () => void;
  onEditComment?: (commentId: number, message: string, images?: string[]) => void;
  onDeleteComment?: (commentId: number) => void;
};

/** How many comments a card of the list shows. */
const NEWEST = 2;

/** A post of a group. */
export function PostCard({ post, expandedPost, onExpandPostPress, ...actions }: Props) {
  const { email, avatar } = useAppSelector(selectProfileData, shallowEqual);
  const likes = useLikes(post);
  /** Whose likes are listed: those of the comment with the id or, without one, the post's. */
  const [likesOf, setLikesOf] = useState<number>();
  const [areLikesOpen, setAreLikesOpen] = useState(false);
  const [gallery, setGallery] = useState<string[]>([]);

  const comments = sortByDate(post.comments ?? [], expandedPost);
  const isCut = !expandedPost && hasManyLines(post.message);
  const liked = likesOf === undefined ? post : comments.find(({ id }) => id === likesOf);

  const showLikes = (commentId?: number) => {
    setLikesOf(commentId);
    setAreLikesOpen(true);
  };
  const openPictures = (images: string[]) =>
    expandedPost ? setGallery(images) : onExpandPostPress?.();

  return (
    <PostBox>
      <Opening onPress={onExpandPostPress} style={styles.part}>
        <View style={styles.row}>
          <Portrait of={post.author} size={40} />
          <Text style={styles.name}>{nameOf(post.author)}</Text>
          <Text size="caption" style={styles.faded}>
            {exactAge(post.createdAt)}
          </Text>
          {expandedPost && !post.isWelcomePost && post.author?.email === email && (
            <OwnActions canEdit onEdit={actions.onEditPost} onRemove={actions.onDeletePost} />
          )}
        </View>
        <PostText post={post} isShort={!expandedPost} />
      </Opening>
      {!post.isWelcomePost && post.images && post.images.length > 0 && (
        <ImagesContainer images={post.images} onClick={() => openPictures(post.images ?? [])} />
      )}

      {comments.slice(0, expandedPost ? undefined : NEWEST).map((comment) => (
        <Comment
          key={comment.id}
          comment={comment}
          isExpanded={expandedPost}
          isCut={isCut}
          isOwn={comment.author?.email === email}
          onPress={onExpandPostPress}
          onPicturesPress={() => openPictures(comment.images ?? [])}
          onEdit={() => actions.onEditComment?.(comment.id, comment.message, comment.images)}
          onRemove={() => actions.onDeleteComment?.(comment.id)}
          onShowLikes={() => showLikes(comment.id)}
          likeButton={
            <LikeButton
              isLiked={likes.isLiked(comment)}
              isDisabled={likes.isBusy}
              onPress={() => void likes.toggle(comment)}
            />
          }
        />
      ))}

      <PostFooter
        post={post}
        likes={likes}
        onShowLikes={() => showLikes()}
        onOpen={onExpandPostPress}
      />
      {!expandedPost && <AddCommentBar avatar={avatar} onPress={onExpandPostPress} />}

      <LikesModal
        data={liked?.likes ?? []}
        isModalVisible={areLikesOpen}
        onCloseModal={() => setAreLikesOpen(false)}
      />
      <ImagesGallery
        images={gallery.map((name) => ({ id: name, image: getGroupsImageLink(name) }))}
        isModalOpen={gallery.length > 0}
        onCloseModal={() => setGallery([])}
      />
    </PostBox>
  );
}

const styles = StyleSheet.create({
  part: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1, fontWeight: '600' },
  faded: { color: COLOR_BLACK_500 },
});
