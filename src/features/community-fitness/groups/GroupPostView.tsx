import { useIsFocused } from '@react-navigation/native';
import { ConfirmationModal } from '@/components/dialogs/ConfirmationModal';
import { useQuestion } from '@/components/dialogs/useQuestion';
import { EmptyNote } from '@/components/EmptyNote';
import { KeyboardFrame } from '@/components/forms/KeyboardFrame';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { showMessage } from '@/core/flashMessage';
import { leave, SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { selectUserRole } from '@/core/session/state';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { GroupPost } from '../records';
import { deleteComment, deletePost, getSinglePost } from '../state/groupActions';
import { selectPost } from '../state/groups';
import { useStored } from '../useStored';
import { CommentBar } from './CommentBar';
import { OpenPost } from './OpenPost';
import { useCommentBar } from './useCommentBar';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    GroupPostView: {
      /** The page loads the post; of one from a notice, nobody knows more than the ids. */
      post: Pick<GroupPost, 'id' | 'groupId'>;
      notificationId?: number | string;
    };
  }
}

/** A post of a group with all its comments. */
export function GroupPostView({ navigation, route }: ScreenProps<'GroupPostView'>) {
  const { groupId, id } = route.params.post;
  const dispatch = useAppDispatch();
  const post = useAppSelector(selectPost)(groupId, id);
  const role = useAppSelector(selectUserRole);
  const isFocused = useIsFocused();
  const { error, isLoading, reload } = useStored(
    (isWanted) => getSinglePost(groupId, id, isWanted),
    ['groups/posts', groupId, id],
  );
  const bar = useCommentBar(groupId, id);
  // By themselves these stay the same while somebody types, and the comments aren't drawn anew.
  const { edit, forget } = bar;

  /** Asks about the comment with the id or, without one, about the post. */
  const removal = useQuestion<number | null>(
    async (commentId) => {
      if (commentId !== null) {
        await dispatch(deleteComment(groupId, id, commentId));
        return forget(commentId);
      }
      await dispatch(deletePost(groupId, id));
      showMessage({ type: 'success', message: 'Post has been deleted' });
      leave(navigation);
    },
    null,
    { done: (commentId) => (commentId === null ? undefined : 'Comment has been removed') },
  );
  const { ask } = removal;

  if (!post) {
    if (error) return <LoadFailure error={error} onRetry={reload} />;
    if (isLoading) return <Loading />;
    // A deleted post's page is on its way out.
    return isFocused ? <EmptyNote title="Post not found" /> : null;
  }
  return (
    <KeyboardFrame>
      <OpenPost
        post={post}
        onEditPost={() =>
          navigation.navigate(SCREEN_NAMES.APP_GROUP_NEW_POST, {
            headerText: 'Edit Post',
            post,
            groupId: post.groupId,
            role: role ?? undefined,
          })
        }
        onDeletePost={() => ask(null)}
        onEditComment={edit}
        onDeleteComment={ask}
        sentComments={bar.sentComments}
      />
      <CommentBar bar={bar} />
      <ConfirmationModal
        {...removal.dialog}
        contentText={`Are you sure you want to remove this ${removal.subject === null ? 'post' : 'comment'}?`}
        confirmButtonText="Yes"
      />
    </KeyboardFrame>
  );
}
