import { showMessage } from '@/core/flashMessage';
import { useAppDispatch } from '@/core/store';
import type { GroupPost } from '../records';
import { approveSinglePost, deletePost } from '../state/groupActions';

export type PostAction = 'approve' | 'decline' | 'delete';

/** What a manager decides about a post. The lists on screen load anew by themselves. */
export function usePostActions() {
  const dispatch = useAppDispatch();
  return async (action: PostAction, { groupId, id }: GroupPost) => {
    await dispatch((action === 'approve' ? approveSinglePost : deletePost)(groupId, id));
    const done = action === 'approve' ? 'approved' : 'deleted';
    showMessage({ type: 'success', message: `Post has been ${done}` });
  };
}
