import { useState } from 'react';
import { shallowEqual } from 'react-redux';
import { useSubmit } from '@/core/requests/useSubmit';
import { selectProfileData } from '@/core/session/state';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { useReward } from '@/features/loyalty-rewards';
import type { GroupLike, GroupPost, GroupPostComment } from '../records';
import { handleLikeFlow } from '../state/groupActions';

/** The likes of the signed-in person, one at a time for a post and its comments. */
export function useLikes(post: GroupPost) {
  const dispatch = useAppDispatch();
  const { email, firstName, lastName, avatar } = useAppSelector(selectProfileData, shallowEqual);
  const reward = useReward('groups:like-post');
  /** Its points are promised once: not again when the like is taken back. */
  const [hasPressed, setHasPressed] = useState(false);

  const isLiked = ({ likes }: { likes?: GroupLike[] | null }) =>
    Boolean(likes?.some(({ author }) => author?.email === email));

  const { submit: toggle, isSubmitting } = useSubmit(async (comment?: GroupPostComment) => {
    const wasLiked = isLiked(comment ?? post);
    if (!comment) setHasPressed(true);
    const like = { author: { email, firstName, lastName, avatar } };
    const isDone = await dispatch(
      handleLikeFlow(wasLiked, post.groupId, post.id, like, comment?.id),
    );
    if (isDone && !comment && !wasLiked) reward.complete();
  });

  return {
    isLiked,
    toggle,
    isBusy: isSubmitting,
    reward: hasPressed ? undefined : reward.isAvailableRewardPoints,
  };
}
