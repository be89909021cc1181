import { createSelector } from 'reselect';
import { addSlice, type RootState } from '@/core/store';
import type { FeedAuthor, FeedPost, PostComment } from '../records';
import { selectLastReadedPosts } from './feedNews';
import { changeById, sortByDate, withoutId, withoutThose, withPage } from './lists';

type FeedState = {
  /** Each kind in the server's order, as far as it is known. */
  posts: FeedPost[];
};

export const feedInitialState: FeedState = { posts: [] };

export const FEED_ACTION_TYPES = {
  GET_POSTS: 'GET_POSTS',
  ADD_POST: 'ADD_NEW_POST',
  DELETE_POST: 'DELETE_POST',
  EDIT_POST: 'EDIT_POST',
  LIKE_POST: 'LIKE_POST',
  DISLIKE_POST: 'DISLIKE_POST',
  ADD_COMMENT: 'ADD_COMMENT',
  DELETE_COMMENT: 'DELETE_COMMENT',
  EDIT_COMMENT: 'EDIT_COMMENT',
} as const;

const TYPES = FEED_ACTION_TYPES;

type FeedAction =
  | ({ type: typeof TYPES.GET_POSTS } & FeedPage)
  | { type: typeof TYPES.ADD_POST; data: FeedPost }
  | { type: typeof TYPES.DELETE_POST; postId: number }
  | { type: typeof TYPES.EDIT_POST; postId: number; data: Partial<FeedPost> }
  | {
      type: typeof TYPES.LIKE_POST | typeof TYPES.DISLIKE_POST;
      postId: number;
      userData: FeedAuthor;
    }
  | { type: typeof TYPES.ADD_COMMENT; postId: number; data: PostComment }
  | { type: typeof TYPES.DELETE_COMMENT; postId: number; commentId: number }
  | { type: typeof TYPES.EDIT_COMMENT; postId: number; commentId: number; data: PostComment };

type FeedPage = {
  data: FeedPost[];
  isMarketing: boolean;
  /** How many posts of the kind stand before the page. */
  skip: number;
};

function withFeedPage(state: FeedState, { data, isMarketing, skip }: FeedPage): FeedState {
  const isOwn = (post: FeedPost) => post.isMarketing === isMarketing;
  const others = state.posts.filter((post) => !isOwn(post));
  const posts = withPage(state.posts.filter(isOwn), data, skip);
  return { ...state, posts: [...posts, ...withoutThose(others, data)] };
}

const withPost = (
  state: FeedState,
  postId: number,
  change: (post: FeedPost) => Partial<FeedPost>,
): FeedState => ({
  ...state,
  posts: changeById(state.posts, postId, (post) => ({ ...post, ...change(post) })),
});

const withoutLike = ({ likes }: FeedPost, { userEmail }: FeedAuthor) =>
  likes?.filter((like) => like.userEmail !== userEmail);

export function feedReducer(state: FeedState = feedInitialState, action: FeedAction): FeedState {
  // The groups say "LIKE_POST" and so on, too, and their posts may have the same ids.
  if ('groupId' in action) return state;

  switch (action.type) {
    case TYPES.GET_POSTS:
      return withFeedPage(state, action);
    case TYPES.ADD_POST:
      return { ...state, posts: [action.data, ...withoutId(state.posts, action.data.id)] };
    case TYPES.DELETE_POST:
      return { ...state, posts: withoutId(state.posts, action.postId) };
    case TYPES.EDIT_POST:
      return withPost(state, action.postId, () => action.data);
    case TYPES.LIKE_POST:
      return withPost(state, action.postId, (post) => ({
        likes: [action.userData, ...(withoutLike(post, action.userData) ?? [])],
      }));
    case TYPES.DISLIKE_POST:
      return withPost(state, action.postId, (post) => ({
        likes: withoutLike(post, action.userData),
      }));
    case TYPES.ADD_COMMENT:
      return withPost(state, action.postId, ({ comments }) => ({
        comments: [...withoutId(comments ?? [], action.data.id), action.data],
      }));
    case TYPES.DELETE_COMMENT:
      return withPost(state, action.postId, ({ comments }) => ({
        comments: comments && withoutId(comments, action.commentId),
      }));
    case TYPES.EDIT_COMMENT:
      return withPost(state, action.postId, ({ comments }) => ({
        comments: comments && changeById(comments, action.commentId, () => action.data),
      }));
    default:
      return state;
  }
}

declare module '@/core/store/rootReducer' {
  interface RootState {
    feed: FeedState;
  }
}
addSlice('feed', feedReducer);

export const selectPosts = (state: RootState) => state.feed.posts;

const ofKind = (posts: FeedPost[], isMarketing: boolean) =>
  sortByDate(posts.filter((post) => post.isMarketing === isMarketing));

/** The social posts (`false`) or the marketplace's (`true`), newest first. */
export const selectFeedByType = createSelector(
  [selectPosts],
  (posts) => (isMarketing: boolean) => ofKind(posts, isMarketing),
);
export const selectPostById = createSelector(
  [selectPosts],
  (posts) => (postId: number) => posts.find(({ id }) => id === postId),
);

const getLastPostId = (posts: FeedPost[], isMarketing: boolean): number | undefined =>
  ofKind(posts, isMarketing)[0]?.id;

/** Drives the dot on the menu: a feed that was opened before has a newer post now. */
export const areThereNewPosts = createSelector(
  [selectLastReadedPosts, selectPosts],
  ({ social, marketplace }, posts) => {
    const isNews = (read: number | null | undefined, newest: number | undefined) =>
      !!read && !!newest && read !== newest;
    return (
      isNews(social, getLastPostId(posts, false)) || isNews(marketplace, getLastPostId(posts, true))
    );
  },
);
