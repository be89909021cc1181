import type { FormPhoto } from '@/components/forms/PhotoRow';
import { selectBuildingFeedFlags } from '@/core/building/state';
import { showMessage } from '@/core/flashMessage';
import { usePlaceOfNew } from '@/core/forms/drafts';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { feedPost, formWithImages, LOOKED_THROUGH, sendOnce } from '../data/sending';
import { selectPosts } from '../state/feed';
import { addNewPost, editPost, getPostsData } from '../state/feedActions';
import { UNDER_REVIEW } from '../underReview';
import { useWayToFeed } from './useFeed';

export type PostValues = {
  title: string;
  message: string;
  price: string;
  images: FormPhoto[];
  isMarketing: boolean;
};

/** As neighbours read it: "045" is 45, and "12.5" is 12.50. A social post may hide what is no price. */
function priceOf(text: string) {
  const price = Number(text);
  if (!Number.isFinite(price) || price <= 0) return '0';
  return Number.isInteger(price) ? String(price) : price.toFixed(2);
}

/** Sends the post of the form, and leads on from there. */
export function useSendPost({ navigation, route }: ScreenProps<'PostForm'>) {
  const { post, isMarketing: isListing } = route.params;
  const place = usePlaceOfNew(`new ${isListing ? 'listing' : 'feed post'}`);
  const draft = post ? `${feedPost(post.id)}: edit` : place;
  const dispatch = useAppDispatch();
  const { socialFeedApprove } = useAppSelector(selectBuildingFeedFlags);
  const feed = useWayToFeed();

  const send = ({ title, message, price, images, isMarketing }: PostValues) => {
    const body = formWithImages({ title, isMarketing, message, price: priceOf(price) }, images);
    if (post) return dispatch(editPost(post.id, body));
    return dispatch(
      sendOnce({
        what: 'post',
        draft,
        text: { title, message },
        send: addNewPost(body, socialFeedApprove),
        select: selectPosts,
        load: socialFeedApprove
          ? undefined
          : getPostsData({ skip: 0, limit: LOOKED_THROUGH, marketing: isMarketing }),
      }),
    );
  };

  const leadOn = (isMarketing: boolean) => {
    if (!navigation.isFocused()) {
      const done = post ? 'updated' : socialFeedApprove ? 'submitted' : 'created';
      return showMessage({ type: 'success', message: `Post has been ${done}` });
    }
    if (post || !socialFeedApprove) return feed.goTo(isMarketing);
    // In the form's place: the way back must not lead to a post that has been sent.
    navigation.replace(SCREEN_NAMES.APP_CONFIRM_SUCCESS, {
      ...UNDER_REVIEW,
      buttonText: 'Go to feed',
      onButtonClick: () => feed.goTo(isMarketing),
      ...feed.placeOf(isMarketing),
    });
  };

  return { draft, send, leadOn, hasBoth: feed.hasBoth };
}
