import { forgetDraft, forgetDraftsOf } from '@/core/forms/drafts';
import type { AsyncAction } from '@/core/store';
import { whenGone } from '../api/changing';
import * as api from '../api/feed';
import { commentOf, feedPost } from '../data/sending';
import type { FeedAuthor, FeedPost } from '../records';
import { FEED_ACTION_TYPES as TYPES } from './feed';

export const getPostsData =
  (
    { skip, limit, marketing }: Required<api.PostsQuery>,
    isWanted = () => true,
  ): AsyncAction<FeedPost[]> =>
  async (dispatch) => {
    const { data } = await api.getPosts({ skip, limit, marketing });
    if (isWanted()) dispatch({ type: TYPES.GET_POSTS, data, isMarketing: marketing, skip });
    return data;
  };

/** What waits for approval isn't in the feed yet. */
export const addNewPost =
  (body: FormData, socialFeedApprove = false): AsyncAction =>
  async (dispatch) => {
    const { data } = await api.addPost(body);
    if (!socialFeedApprove) dispatch({ type: TYPES.ADD_POST, data });
  };

export const editPost =
  (postId: number, body: FormData): AsyncAction =>
  async (dispatch) => {
    const { data } = await api.editPost(postId, body);
    dispatch({ type: TYPES.EDIT_POST, postId, data });
  };

/** It is gone, and with it what was written about it. */
export function dropPost(postId: number) {
  forgetDraftsOf(feedPost(postId));
  return { type: TYPES.DELETE_POST, postId };
}

export const deletePost =
  (postId: number): AsyncAction =>
  async (dispatch) => {
    await api.deletePost(postId);
    dispatch(dropPost(postId));
  };

export const handleLikeFlow =
  (isLiked: boolean, postId: number, userData: FeedAuthor): AsyncAction =>
  async (dispatch) => {
    await (isLiked ? api.dislikePost : api.likePost)(postId).catch(
      whenGone(() => dispatch(dropPost(postId))),
    );
    dispatch({ type: isLiked ? TYPES.DISLIKE_POST : TYPES.LIKE_POST, postId, userData });
  };

export const addComment =
  (postId: number, body: { message: string }): AsyncAction =>
  async (dispatch) => {
    const { data } = await api.addComment(postId, body);
    dispatch({ type: TYPES.ADD_COMMENT, postId, data });
  };

export const editComment =
  (postId: number, commentId: number, body: { message: string }): AsyncAction =>
  async (dispatch) => {
    const { data } = await api.editComment(postId, commentId, body);
    dispatch({ type: TYPES.EDIT_COMMENT, postId, commentId, data });
  };

export const deleteComment =
  (postId: number, commentId: number): AsyncAction =>
  async (dispatch) => {
    await api.deleteComment(postId, commentId);
    forgetDraft(commentOf(feedPost(postId), commentId));
    dispatch({ type: TYPES.DELETE_COMMENT, postId, commentId });
  };
