import { useState } from 'react';
import { showMessage } from '@/core/flashMessage';
import { useForm } from '@/core/forms/useForm';
import type { ScreenProps } from '@/core/navigation';
import { RequestFailure } from '@/core/requests/failures';
import { useRequest } from '@/core/requests/useRequest';
import { NOTIFICATIONS } from '@/core/utils/notifications';
import { toCents } from '../amounts';
import { claimReward, getClientLoyaltyDetails } from '../api';
import type { ClaimableReward } from '../records';
import { getClaimProblem } from './claimProblem';

/** The value that the resident gives a reward, and the way to claim it: ask, confirm, send. */
export function useClaim(
  reward: ClaimableReward,
  navigation: ScreenProps<'APP_LOYALTY_CLAIM_REWARD'>['navigation'],
) {
  const account = useRequest(getClientLoyaltyDetails);
  const details = account.data?.data;
  const [problem, setProblem] = useState('');
  const [isAsking, setIsAsking] = useState(false);

  /** Whether a claim without an answer was carried out: the balance tells. */
  const isInBalance = async (failure: unknown, cents: number) => {
    const isOpen = failure instanceof RequestFailure && /failed|unanswered/.test(failure.outcome);
    if (!isOpen || !details || cents === 0) return false;
    const { data } = await getClientLoyaltyDetails();
    return data.loyaltyBalance === details.loyaltyBalance - cents;
  };

  const send = async (cents: number) => {
    try {
      await claimReward({ type: reward.type, rewardId: reward.id, value: cents });
    } catch (failure) {
      if (!(await isInBalance(failure, cents).catch(() => false))) {
        void account.reload();
        throw new Error(NOTIFICATIONS.WARNING);
      }
    }
    showMessage({
      type: 'success',
      message: details?.requiresApproval
        ? "You've submitted your redemption request for review"
        : `You successfully redeemed $${cents / 100}`,
    });
    if (navigation.isFocused()) navigation.goBack();
  };

  const form = useForm({
    initialValues: { value: '' },
    onChange: () => setProblem(''),
    onSubmit: ({ value }) => send(toCents(value) ?? 0),
  });
  const cents = toCents(form.values.value);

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
    confirm() {
      setIsAsking(false);
      if (cents === null) return;
      const found = getClaimProblem(cents, reward, details?.loyaltyBalance);
      if (found) setProblem(found);
      else void form.handleSubmit();
    },
  };
}
