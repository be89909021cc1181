import { useState } from 'react';
import { selectBuildingFeedFlags } from '@/core/building/state';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { useAppSelector, type AsyncAction } from '@/core/store';
import { selectPostById, selectPosts } from '../state/feed';
import { dropPost, getPostsData } from '../state/feedActions';
import { usePosts } from '../usePosts';
import { useStored } from '../useStored';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    /** With both feeds, `screen` names the tab. */
    SocialFeed: { screen?: 'SocialFeed' | 'MarketplaceFeed' } | undefined;
  }
}

const PAGE = 4;

/** The social posts or the marketplace's listings, newest first, page by page. */
export function useFeed(marketing: boolean) {
  return usePosts({
    key: ['feed', marketing],
    posts: useAppSelector(selectPosts).filter(({ isMarketing }) => isMarketing === marketing),
    size: PAGE,
    load: (range, isWanted) => getPostsData({ ...range, marketing }, isWanted),
  });
}

/** An open post, and how to load it: the server hands it out with its neighbours only. */
export function useFeedPost(postId: number) {
  const post = useAppSelector(selectPostById)(postId);
  const [marketing] = useState(post?.isMarketing ?? false);
  const place = useAppSelector(selectPosts)
    .filter(({ isMarketing }) => isMarketing === marketing)
    .findIndex(({ id }) => id === postId);

  const load =
    (isWanted = () => true): AsyncAction =>
    async (dispatch) => {
      const finds = async (skip: number, limit: number) => {
        const posts = await dispatch(getPostsData({ skip, limit, marketing }, isWanted));
        return posts.some(({ id }) => id === postId);
      };
      // Many may have come before it, or gone. What isn't there either has been deleted.
      const isThere =
        (await finds(Math.max(place - PAGE, 0), 2 * PAGE)) || (await finds(0, place + 50));
      if (!isThere && isWanted()) dispatch(dropPost(postId));
    };
  useStored(load, post ? ['feed', marketing, postId] : null);
  return { post, load };
}

/** Where the posts of a kind are: with both feeds, the marketplace is a tab beside the social one. */
export function useWayToFeed() {
  const { socialFeed, marketplaceAvailable } = useAppSelector(selectBuildingFeedFlags);
  const hasBoth = Boolean(socialFeed && marketplaceAvailable);

  const placeOf = (isMarketing: boolean) => {
    const screen = isMarketing ? SCREEN_NAMES.APP_MARKETPLACE_FEED : SCREEN_NAMES.APP_SOCIAL_FEED;
    return hasBoth
      ? { redirectLink: SCREEN_NAMES.APP_SOCIAL_FEED, redirectParams: { screen } }
      : { redirectLink: screen, redirectParams: undefined };
  };
  return {
    hasBoth,
    placeOf,
    goTo(isMarketing: boolean) {
      if (isMarketing && !hasBoth) {
        return NavigationService.returnTo(SCREEN_NAMES.APP_MARKETPLACE_FEED);
      }
      const { redirectParams } = placeOf(isMarketing);
      NavigationService.returnTo(SCREEN_NAMES.APP_SOCIAL_FEED, redirectParams);
    },
  };
}
