import { addSlice, type RootState } from '@/core/store';

/** The newest post of each feed when the person last opened it. It survives a restart. */
type LastPosts = { social?: number | null; marketplace?: number | null };

type FeedNewsState = { lastPostReaded: LastPosts };

export const feedNewsInitialState: FeedNewsState = {
  lastPostReaded: { social: null, marketplace: null },
};

export const FEED_NEWS_ACTION_TYPES = { SET_LAST_POSTS: 'SET_LAST_POSTS' } as const;

export const setLastPosts = ({ social, marketplace }: LastPosts) => ({
  type: FEED_NEWS_ACTION_TYPES.SET_LAST_POSTS,
  social,
  marketplace,
});

type FeedNewsAction = ReturnType<typeof setLastPosts>;

export function feedNewsReducer(
  state: FeedNewsState = feedNewsInitialState,
  action: FeedNewsAction,
): FeedNewsState {
  switch (action.type) {
    case FEED_NEWS_ACTION_TYPES.SET_LAST_POSTS: {
      const held = state.lastPostReaded;
      return {
        lastPostReaded: {
          social: action.social ?? held.social,
          marketplace: action.marketplace ?? held.marketplace,
        },
      };
    }
    default:
      return state;
  }
}

declare module '@/core/store/rootReducer' {
  interface RootState {
    feedNews: FeedNewsState;
  }
}
addSlice('feedNews', feedNewsReducer);

export const selectLastReadedPosts = (state: RootState) => state.feedNews.lastPostReaded;
