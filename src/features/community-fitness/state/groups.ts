import { createSelector } from 'reselect';
import { addSlice, type RootState } from '@/core/store';
import type {
  GroupLike,
  GroupNotifications,
  GroupPost,
  GroupPostComment,
  GroupRecord,
} from '../records';
import {
  disliked,
  liked,
  putFirst,
  withComments,
  withGroup,
  withGroups,
  withLikes,
  withPost,
  withPosts,
  withSinglePost,
  type CommentAddress,
  type GroupsState,
  type PostAddress,
} from './groupChanges';
import { changeById, withoutId, withPage } from './lists';

export const groupsInitialState: GroupsState = { groups: [] };

export const GROUPS_ACTION_TYPES = {
  ADD_POST: 'ADD_POST',
  ADD_POST_TO_EACH_GROUP: 'ADD_POST_TO_EACH_GROUP',
  DELETE_POST: 'DELETE_POST',
  EDIT_POST: 'EDIT_POST',
  JOIN_GROUP: 'JOIN_GROUP',
  LEAVE_GROUP: 'LEAVE_GROUP',
  SET_GROUPS: 'SET_GROUPS',
  SET_POSTS_TO_GORUP: 'SET_POSTS_TO_GORUP',
  LIKE_POST: 'LIKE_POST',
  DISLIKE_POST: 'DISLIKE_POST',
  LIKE_COMMENT: 'LIKE_COMMENT',
  DISLIKE_COMMENT: 'DISLIKE_COMMENT',
  ADD_COMMENT: 'ADD_COMMENT',
  DELETE_COMMENT: 'DELETE_COMMENT',
  EDIT_COMMENT: 'EDIT_COMMENT',
  UPDATE_NOTIFICATIONS: 'UPDATE_NOTIFICATIONS',
  UPDATE_POST_TO_GORUP: 'UPDATE_POST_TO_GORUP',
} as const;

const TYPES = GROUPS_ACTION_TYPES;

type GroupsAction =
  | { type: typeof TYPES.SET_GROUPS; data: GroupRecord[] }
  | { type: typeof TYPES.JOIN_GROUP | typeof TYPES.LEAVE_GROUP; data: GroupRecord }
  | { type: typeof TYPES.UPDATE_NOTIFICATIONS; groupId: number; data: GroupNotifications }
  | {
      type: typeof TYPES.SET_POSTS_TO_GORUP;
      data: { groupId: number; posts: GroupPost[] };
      skip: number;
    }
  | { type: typeof TYPES.UPDATE_POST_TO_GORUP; data: GroupPost }
  | { type: typeof TYPES.ADD_POST; groupId: number; data: GroupPost }
  | { type: typeof TYPES.ADD_POST_TO_EACH_GROUP; groupIds: number[]; data: GroupPost[] }
  | ({ type: typeof TYPES.DELETE_POST } & PostAddress)
  | ({ type: typeof TYPES.EDIT_POST; data: GroupPost } & PostAddress)
  | ({
      type: typeof TYPES.LIKE_POST | typeof TYPES.DISLIKE_POST;
      likeData: GroupLike;
    } & PostAddress)
  | ({
      type: typeof TYPES.LIKE_COMMENT | typeof TYPES.DISLIKE_COMMENT;
      likeData: GroupLike;
    } & CommentAddress)
  | ({ type: typeof TYPES.ADD_COMMENT; data: GroupPostComment } & PostAddress)
  | ({ type: typeof TYPES.DELETE_COMMENT } & CommentAddress)
  | ({ type: typeof TYPES.EDIT_COMMENT; data: GroupPostComment } & CommentAddress);

export function groupsReducer(
  state: GroupsState = groupsInitialState,
  action: GroupsAction,
): GroupsState {
  switch (action.type) {
    case TYPES.SET_GROUPS:
      return withGroups(state, action.data);
    case TYPES.JOIN_GROUP:
      return withGroup(state, action.data.id, () => ({
        ...action.data,
        joined: true,
        notification: { push: true, email: false },
      }));
    case TYPES.LEAVE_GROUP:
      return withGroup(state, action.data.id, () => ({ ...action.data, joined: false }));
    case TYPES.UPDATE_NOTIFICATIONS:
      return withGroup(state, action.groupId, (group) => ({
        ...group,
        notification: action.data,
      }));

    case TYPES.SET_POSTS_TO_GORUP: {
      const { groupId, posts: page } = action.data;
      return withPosts(state, groupId, (posts) => withPage(posts, page, action.skip));
    }
    case TYPES.UPDATE_POST_TO_GORUP:
      return withSinglePost(state, action.data);
    case TYPES.ADD_POST:
      return withPosts(state, action.groupId, (posts) => putFirst([action.data], posts));
    case TYPES.ADD_POST_TO_EACH_GROUP:
      return action.data.reduceRight(
        (next, post) => withPosts(next, post.groupId, (posts) => putFirst([post], posts)),
        state,
      );
    case TYPES.DELETE_POST:
      return withPosts(state, action.groupId, (posts) => withoutId(posts, action.postId));
    case TYPES.EDIT_POST: {
      const { data, postId } = action;
      return withGroup(state, action.groupId, (group) => ({
        ...group,
        posts: group.posts
          ? changeById(group.posts, postId, (post) => ({ ...post, ...data }))
          : [data],
      }));
    }
    case TYPES.LIKE_POST:
      return withPost(state, action, (post) => liked(post, action.likeData));
    case TYPES.DISLIKE_POST:
      return withPost(state, action, (post) => disliked(post, action.likeData));

    case TYPES.ADD_COMMENT:
      return withPost(state, action, ({ comments }) => ({
        comments: [...withoutId(comments ?? [], action.data.id), action.data],
      }));
    case TYPES.DELETE_COMMENT:
      return withComments(state, action, (comments) => withoutId(comments, action.commentId));
    case TYPES.EDIT_COMMENT:
      return withComments(state, action, (comments) =>
        changeById(comments, action.commentId, () => action.data),
      );
    case TYPES.LIKE_COMMENT:
      return withLikes(state, action, (comment) => liked(comment, action.likeData));
    case TYPES.DISLIKE_COMMENT:
      return withLikes(state, action, (comment) => disliked(comment, action.likeData));

    default:
      return state;
  }
}

declare module '@/core/store/rootReducer' {
  interface RootState {
    groups: GroupsState;
  }
}
addSlice('groups', groupsReducer);

const selectHeldGroups = (state: RootState) => state.groups.groups;

/** All but the placeholders. */
export const selectGroups = createSelector([selectHeldGroups], (groups) =>
  groups.filter((group): group is GroupRecord => group.name !== undefined),
);
export const selectGroupById = createSelector(
  [selectGroups],
  (groups) => (groupId: number) => groups.find(({ id }) => id === groupId),
);
export const selectPost = createSelector(
  [selectHeldGroups],
  (groups) => (groupId: number | null, postId: number) =>
    groups.find(({ id }) => id === groupId)?.posts?.find(({ id }) => id === postId),
);
