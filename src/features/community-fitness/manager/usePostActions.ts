import { showMessage } from '@/core/flashMessage';
import { outdated } from '@/core/requests/answers';
import { useAppDispatch } from '@/core/store';
import type { GroupPost } from '../records';
import { approveSinglePost, declinePost, deletePost } from '../state/groupActions';

const ACTIONS = { approve: approveSinglePost, decline: declinePost, delete: deletePost };
export type PostAction = keyof typeof ACTIONS;

/** What a manager decides about a post. The lists on screen load anew by themselves. */
export function usePostActions() {
  const dispatch = useAppDispatch();
  return async (action: PostAction, { groupId, id }: GroupPost) => {
    await dispatch(ACTIONS[action](groupId, id));
    outdated('groups/posts');
    const done = action === 'approve' ? 'approved' : 'deleted';
    showMessage({ type: 'success', message: `Post has been ${done}` });
  };
}
