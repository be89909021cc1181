import { useEffect, useRef, useState } from 'react';
import { showMessage } from '@/core/flashMessage';
import { useForm } from '@/core/forms/useForm';
import { leave, type ScreenProps } from '@/core/navigation';
import { unlessDone, whenLost, whenRefused } from '@/core/requests/failures';
import { NOTIFICATIONS } from '@/core/utils/notifications';
import { centsFrom } from '../amounts';
import { claimReward, getClientLoyaltyDetails, getMyRewards } from '../api';
import { useLoyaltyDetails } from '../data/useLoyaltyDetails';
import type { ClaimableReward } from '../records';
import { getClaimProblem } from './claimProblem';

const UNKNOWN =
  'We don’t know whether your reward was claimed. Please look under “My Rewards” before you try again.';

/** How often the resident has claimed this reward. */
async function countClaims({ name, type }: ClaimableReward) {
  const { data } = await getMyRewards();
  return data.filter((one) => one.name === name && one.type === type).length;
}

/**
 * Claims a reward, and tells whether that waits for approval. When the answer is lost, a new claim tells
 * that it was carried out.
 */
async function claimOnce(reward: ClaimableReward, cents: number) {
  // Asked at this moment: another phone may have claimed one, and approval may be new.
  const [before, { data }] = await Promise.all([countClaims(reward), getClientLoyaltyDetails()]);
  await claimReward({ type: reward.type, rewardId: reward.id, value: cents })
    .catch(unlessDone(async () => (await countClaims(reward)) > before))
    .catch(whenLost(UNKNOWN))
    .catch(whenRefused(NOTIFICATIONS.WARNING));
  return data.requiresApproval;
}

/** The value that the resident gives a reward, and the way to claim it: ask, confirm, send. */
export function useClaim(
  reward: ClaimableReward,
  navigation: ScreenProps<'APP_LOYALTY_CLAIM_REWARD'>['navigation'],
) {
  const account = useLoyaltyDetails();
  const details = account.data;
  const [problem, setProblem] = useState('');
  const [isAsking, setIsAsking] = useState(false);

  const isForReview = useRef(false);
  const form = useForm({
    initialValues: { value: '' },
    onChange: () => setProblem(''),
    onSubmit: async ({ value }) => {
      isForReview.current = await claimOnce(reward, centsFrom(value) ?? 0);
    },
    draft: null,
  });
  const cents = centsFrom(form.values.value);

  const { isSubmitting } = form;
  useEffect(() => {
    if (!isSubmitting) return;
    return navigation.addListener('beforeRemove', () =>
      showMessage({
        type: 'info',
        message: 'Your reward is still being claimed. You will read here how it ends.',
      }),
    );
  }, [navigation, isSubmitting]);

  return {
    account,
    details,
    form,
    /** Null while what is typed is no amount. */
    cents,
    problem,
    isAsking,
    ask: () => (cents === null ? setProblem('Please enter a valid amount') : setIsAsking(true)),
    cancel: () => setIsAsking(false),
    async confirm() {
      const found = getClaimProblem(cents ?? 0, reward, details?.loyaltyBalance);
      const isClaimed = !found && (await form.handleSubmit());
      setIsAsking(false);
      setProblem(found);
      if (!isClaimed) return;
      leave(navigation);
      showMessage({
        type: 'success',
        message: isForReview.current
          ? "You've submitted your redemption request for review"
          : `You successfully redeemed $${Number(cents) / 100}`,
      });
    },
  };
}
