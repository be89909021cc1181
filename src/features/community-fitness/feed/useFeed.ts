import { useNavigation } from '@react-navigation/native';
import { selectBuildingFeedFlags } from '@/core/building/state';
import { SCREEN_NAMES, type ScreenNavigation } from '@/core/navigation';
import { usePagedList } from '@/core/requests/usePagedList';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { FEED } from '../api/feed';
import { selectFeedByType } from '../state/feed';
import { getPostsData } from '../state/feedActions';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    /** With both feeds, `screen` names the tab. */
    SocialFeed: { screen?: 'SocialFeed' | 'MarketplaceFeed' } | undefined;
  }
}

const PAGE = 4;

/** The social posts or the marketplace's listings, newest first, page by page. */
export function useFeed(isMarketing: boolean) {
  const dispatch = useAppDispatch();
  const posts = useAppSelector(selectFeedByType)(isMarketing);
  const list = usePagedList(
    async (_page, skip) => {
      // A reload brings as many as are there, so that nothing moves.
      const limit = skip === 0 ? Math.max(posts.length, PAGE) : PAGE;
      const items = await dispatch(getPostsData({ skip, limit, marketing: isMarketing }));
      return { items, isLast: items.length < PAGE };
    },
    [FEED, isMarketing],
    { skips: true },
  );
  return { posts, list };
}

/** Where the posts of a kind are: with both feeds, the marketplace is a tab beside the social one. */
export function useWayToFeed() {
  const navigation = useNavigation<ScreenNavigation>();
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
        return navigation.navigate(SCREEN_NAMES.APP_MARKETPLACE_FEED, undefined, { pop: true });
      }
      const { redirectParams } = placeOf(isMarketing);
      navigation.navigate(SCREEN_NAMES.APP_SOCIAL_FEED, redirectParams, { pop: true });
    },
  };
}
