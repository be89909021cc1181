import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Badge } from '@/components/Badge';
import { ImagesGallery } from '@/components/gallery/ImagesGallery';
import { LongList } from '@/components/lists/LongList';
import { COLOR_BASE_WHITE, SPACE } from '@/components/theme/tokens';
import { getGroupsImageLink } from '@/core/links/fileLinks';
import { selectProfileData } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import type { GroupPost } from '../records';
import { sortByDate } from '../state/lists';
import { Comment } from './Comment';
import { ImagesContainer } from './ImagesContainer';
import { LikeButton } from './LikeButton';
import { LikesModal } from './LikesModal';
import { OwnActions } from './OwnActions';
import { PostFooter } from './PostFooter';
import { PostHead } from './PostHead';
import { PostText } from './PostText';
import { useLikes } from './useLikes';

type Props = {
  post: GroupPost;
  onEditPost: () => void;
  onDeletePost: () => void;
  onEditComment: (commentId: number, message: string, images?: string[]) => void;
  onDeleteComment: (commentId: number) => void;
  /** How many comments the person has sent here: the newest one is shown. */
  sentComments: number;
};

/** The whole post with its comments, oldest first. */
export function OpenPost({ post, sentComments, ...on }: Props) {
  const email = useAppSelector((state) => selectProfileData(state).email);
  const likes = useLikes(post);
  /** Whose likes are listed: those of the comment with the id or, without one, the post's. */
  const [likesOf, setLikesOf] = useState<number>();
  const [areLikesOpen, setAreLikesOpen] = useState(false);
  const [gallery, setGallery] = useState<string[]>([]);

  const comments = sortByDate(post.comments ?? [], true);
  const liked = likesOf === undefined ? post : comments.find(({ id }) => id === likesOf);
  const showLikes = (commentId?: number) => {
    setLikesOf(commentId);
    setAreLikesOpen(true);
  };

  const { images, isWelcomePost } = post;
  return (
    <>
      <LongList
        data={comments}
        showsEndAfter={sentComments}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item: comment }) => (
          <Comment
            comment={comment}
            onPicturesPress={() => setGallery(comment.images ?? [])}
            menu={
              <OwnActions
                canEdit={comment.author?.email === email}
                onEdit={() => on.onEditComment(comment.id, comment.message, comment.images)}
                onRemove={() => on.onDeleteComment(comment.id)}
              />
            }
            onShowLikes={() => showLikes(comment.id)}
            likeButton={
              <LikeButton
                isLiked={likes.isLiked(comment)}
                isDisabled={likes.isBusy}
                onPress={() => void likes.toggle(comment)}
              />
            }
          />
        )}
        ListHeaderComponent={
          <View style={styles.part}>
            <PostHead post={post}>
              {!isWelcomePost && post.author?.email === email && (
                <OwnActions canEdit onEdit={on.onEditPost} onRemove={on.onDeletePost} />
              )}
            </PostHead>
            {post.approved === false && (
              <Badge color="orange" isLight style={styles.waiting}>
                Pending Approval
              </Badge>
            )}
            <PostText post={post} />
            {!isWelcomePost && images && images.length > 0 && (
              <ImagesContainer images={images} onClick={() => setGallery(images)} />
            )}
          </View>
        }
        ListFooterComponent={
          <PostFooter post={post} likes={likes} onShowLikes={() => showLikes()} />
        }
        style={styles.page}
        contentContainerStyle={styles.content}
      />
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
    </>
  );
}

const styles = StyleSheet.create({
  waiting: { alignSelf: 'flex-start', paddingHorizontal: SPACE.small },
  page: { flex: 1, backgroundColor: COLOR_BASE_WHITE },
  content: { gap: 12, padding: 12 },
  part: { gap: 8 },
});
