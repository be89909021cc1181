import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { AvatarCollection } from '@/components/AvatarCollection';
import { CheckmarkNote } from '@/components/CheckmarkNote';
import { ConfirmationModal } from '@/components/dialogs/ConfirmationModal';
import { DialogCard } from '@/components/dialogs/DialogCard';
import { useQuestion } from '@/components/dialogs/useQuestion';
import { EmptyNote } from '@/components/EmptyNote';
import { FormPage } from '@/components/forms/FormPage';
import { Touchable } from '@/components/Touchable';
import { showMessage } from '@/core/flashMessage';
import { leave, SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { useAppDispatch } from '@/core/store';
import { sendOnce } from '../data/sending';
import { selectPostById } from '../state/feed';
import { addComment, deleteComment, deletePost, editComment } from '../state/feedActions';
import { PostCard } from './PostCard';
import { useFeedPost } from './useFeed';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    PostView: { postId: number; headerText?: string };
  }
}

/** A post of the feed with its comments. */
export function PostView({ navigation, route }: ScreenProps<'PostView'>) {
  const { postId } = route.params;
  const dispatch = useAppDispatch();
  const { post, load } = useFeedPost(postId);
  const [showsLikes, setShowsLikes] = useState(false);
  const isFocused = useIsFocused();

  /** Asks about the comment with the id or, without one, about the post. */
  const removal = useQuestion<number | null>(
    async (commentId) => {
      if (commentId !== null) return dispatch(deleteComment(postId, commentId));
      await dispatch(deletePost(postId));
      showMessage({ type: 'success', message: 'Post has been deleted' });
      leave(navigation);
    },
    null,
    { done: (commentId) => (commentId === null ? undefined : 'Comment has been deleted') },
  );

  // A deleted post's page is on its way out.
  if (!post) return isFocused ? <EmptyNote title="Post not found" /> : null;
  const likes = post.likes ?? [];
  return (
    <FormPage contentStyle={styles.content}>
      <PostCard
        post={post}
        onAddComment={(message, draft) =>
          dispatch(
            sendOnce({
              what: 'comment',
              draft,
              text: { message },
              send: addComment(postId, { message }),
              select: (state) => selectPostById(state)(postId)?.comments,
              load: load(),
            }),
          )
        }
        onEditComment={(id, message) => dispatch(editComment(postId, id, { message }))}
        onDeleteComment={removal.ask}
        onDeletePost={() => removal.ask(null)}
        onEditPost={() =>
          navigation.navigate(SCREEN_NAMES.APP_POST_FORM, {
            profile: post.author,
            headerText: 'Edit Post',
            post,
          })
        }
        footerLeftComponent={
          likes.length > 0 && (
            <Touchable
              accessibilityLabel="Show who likes it"
              onPress={() => setShowsLikes(true)}
              style={styles.likers}
            >
              <AvatarCollection users={likes.map((user, id) => ({ id, user }))} />
            </Touchable>
          )
        }
      />
      <DialogCard title="Likes" isVisible={showsLikes} onClose={() => setShowsLikes(false)}>
        {likes.map((like) => (
          <CheckmarkNote key={like.userEmail} {...like} />
        ))}
      </DialogCard>
      <ConfirmationModal
        {...removal.dialog}
        contentText={`Are you sure you want to delete ${removal.subject === null ? 'this post' : 'your comment'}?`}
        confirmButtonText="Delete"
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  content: { padding: 12, paddingVertical: 12 },
  // The first picture overlaps what is left of it.
  likers: { minHeight: 44, justifyContent: 'center', paddingLeft: 10 },
});
