import { selectBuildingIdFromSession } from '@/core/building/state';
import { forgetDraftsOf } from '@/core/forms/drafts';
import { unlessDone, unlessGone } from '@/core/requests/failures';
import type { AppDispatch, AsyncAction } from '@/core/store';
import { whenGone } from '../api/changing';
import * as api from '../api/groups';
import { groupPost } from '../data/sending';
import type { GroupLike, GroupNotifications, GroupPost, GroupRecord } from '../records';
import { GROUPS_ACTION_TYPES as TYPES } from './groups';

type GroupId = number | null;

export const getGroups =
  (buildingId: number, isWanted = () => true): AsyncAction =>
  async (dispatch) => {
    const { data } = await api.getGroups(buildingId);
    if (isWanted()) dispatch({ type: TYPES.SET_GROUPS, data });
  };

/** The group as it is by now. */
export const readGroup =
  (groupId: number): AsyncAction<GroupRecord | undefined> =>
  async (_dispatch, getState) => {
    const { data } = await api.getGroups(Number(selectBuildingIdFromSession(getState())));
    return data.find(({ id }) => id === groupId);
  };

/** After a lost answer: the group, if the person is in it by now, or out of it. */
const unlessIts = (groupId: number, isJoined: boolean, dispatch: AppDispatch) =>
  unlessDone(async () => {
    const group = await dispatch(readGroup(groupId));
    return group?.joined === isJoined && { data: group };
  });

export const joinGroup =
  (groupId: number): AsyncAction =>
  async (dispatch) => {
    const { data } = await api.joinGroup(groupId).catch(unlessIts(groupId, true, dispatch));
    dispatch({ type: TYPES.JOIN_GROUP, data });
  };

export const leaveGroup =
  (groupId: number): AsyncAction =>
  async (dispatch) => {
    const { data } = await api.leaveGroup(groupId).catch(unlessIts(groupId, false, dispatch));
    dispatch({ type: TYPES.LEAVE_GROUP, data });
  };

export const updateGroupNotifications =
  (groupId: number, data: GroupNotifications): AsyncAction =>
  async (dispatch) => {
    await api.updateGroupNotifications(groupId, data);
    dispatch({ type: TYPES.UPDATE_NOTIFICATIONS, groupId, data });
  };

export const getPosts =
  (groupId: number, skip: number, limit: number, isWanted = () => true): AsyncAction<GroupPost[]> =>
  async (dispatch) => {
    const { data: posts } = await api.getPosts(groupId, skip, limit);
    if (isWanted()) dispatch({ type: TYPES.SET_POSTS_TO_GORUP, data: { groupId, posts }, skip });
    return posts;
  };

const withPlainId = ({ groupId, ...post }: api.SinglePost): GroupPost => ({
  ...post,
  groupId: (typeof groupId === 'object' ? groupId?.id : groupId) ?? null,
});

/** It is gone, and with it what was written about it. */
function dropPost(groupId: GroupId, postId: number) {
  forgetDraftsOf(groupPost(groupId, postId));
  return { type: TYPES.DELETE_POST, groupId, postId };
}

/** A post that doesn't exist any more leaves the store. */
export const getSinglePost =
  (groupId: GroupId, postId: number, isWanted = () => true): AsyncAction =>
  async (dispatch) => {
    const { data } = await api.getPost(groupId, postId).catch(unlessGone);
    if (!isWanted()) return;
    if (data) dispatch({ type: TYPES.UPDATE_POST_TO_GORUP, data: withPlainId(data) });
    else dispatch(dropPost(groupId, postId));
  };

export const approveSinglePost =
  (groupId: GroupId, postId: number): AsyncAction =>
  async (dispatch) => {
    const { data } = await api.approvePost(groupId, postId);
    dispatch({ type: TYPES.UPDATE_POST_TO_GORUP, data: withPlainId(data) });
  };

/** What waits for review isn't in the group yet. */
export const addNewPost =
  (groupId: number, body: FormData, isUnderReview = false): AsyncAction =>
  async (dispatch) => {
    const { data } = await api.addPost(groupId, body);
    if (!isUnderReview) dispatch({ type: TYPES.ADD_POST, groupId, data });
  };

export const addNewPostForGroups =
  (groupIds: number[], body: FormData): AsyncAction =>
  async (dispatch) => {
    const { data } = await api.addPostForGroups(body);
    dispatch({ type: TYPES.ADD_POST_TO_EACH_GROUP, groupIds, data });
  };

export const editPost =
  (groupId: GroupId, postId: number, body: FormData): AsyncAction =>
  async (dispatch) => {
    const { data } = await api.editPost(groupId, postId, body);
    dispatch({ type: TYPES.EDIT_POST, groupId, postId, data });
  };

export const deletePost =
  (groupId: GroupId, postId: number): AsyncAction =>
  async (dispatch) => {
    await api.deletePost(groupId, postId);
    dispatch(dropPost(groupId, postId));
  };

/** What a colleague has approved meanwhile stays: its author has been told so. */
export const declinePost =
  (groupId: GroupId, postId: number): AsyncAction =>
  async (dispatch) => {
    const { data } = await api.getPost(groupId, postId).catch(unlessGone);
    if (data?.approved) {
      dispatch({ type: TYPES.UPDATE_POST_TO_GORUP, data: withPlainId(data) });
      throw new Error('This post has been approved meanwhile.');
    }
    await dispatch(deletePost(groupId, postId));
  };

/** Likes a post, or a comment of it; or takes the like back. Gives whether it is known to be done. */
export const handleLikeFlow =
  (
    isLiked: boolean,
    groupId: GroupId,
    postId: number,
    likeData: GroupLike,
    commentId?: number,
  ): AsyncAction<boolean> =>
  async (dispatch) => {
    if (commentId === undefined) {
      const isDone = await (isLiked ? api.dislikePost : api.likePost)(groupId, postId).catch(
        whenGone(() => dispatch(dropPost(groupId, postId))),
      );
      const type = isLiked ? TYPES.DISLIKE_POST : TYPES.LIKE_POST;
      dispatch({ type, groupId, postId, likeData });
      return isDone;
    }
    const isDone = await (isLiked ? api.dislikeComment : api.likeComment)(
      groupId,
      postId,
      commentId,
    );
    const type = isLiked ? TYPES.DISLIKE_COMMENT : TYPES.LIKE_COMMENT;
    dispatch({ type, groupId, postId, commentId, likeData });
    return isDone;
  };

export const addComment =
  (groupId: GroupId, postId: number, body: FormData): AsyncAction =>
  async (dispatch) => {
    const { data } = await api.addComment(groupId, postId, body);
    dispatch({ type: TYPES.ADD_COMMENT, groupId, postId, data });
  };

export const editComment =
  (groupId: GroupId, postId: number, commentId: number, body: FormData): AsyncAction =>
  async (dispatch) => {
    const { data } = await api.editComment(groupId, postId, commentId, body);
    dispatch({ type: TYPES.EDIT_COMMENT, groupId, postId, commentId, data });
  };

export const deleteComment =
  (groupId: GroupId, postId: number, commentId: number): AsyncAction =>
  async (dispatch) => {
    await api.deleteComment(groupId, postId, commentId);
    dispatch({ type: TYPES.DELETE_COMMENT, groupId, postId, commentId });
  };
