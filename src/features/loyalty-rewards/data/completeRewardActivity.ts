import { showMessage } from '@/core/flashMessage';
import { outdated } from '@/core/requests/answers';
import { failureText, RequestFailure } from '@/core/requests/failures';
import { selectUserId } from '@/core/session/state';
import { onSessionEnd, watchSession, type AsyncAction } from '@/core/store';
import { completeActivity } from '../api';
import type { ActivityAlias, RewardActivity, RewardEntry } from '../records';
import { congratulate } from './congratulations';
import type { AvailableRewardPoints } from './useAvailableRewardPoints';

/** What the app itself reports as done. All other activities are credited by their own requests. */
const APP_COMPLETED: (ActivityAlias | '')[] = [
  'community-essentials:open',
  'perks:open',
  'packages:open-details',
  'pay-rent:fulfill',
  'keyless:init',
  'keyless:init-all',
  'keyless:add-guest',
];

export const congratulationFor = ({ points, name }: Pick<RewardActivity, 'points' | 'name'>) =>
  `Congratulations! You received ${points} point(s) for completing ${name} activity`;

/**
 * Never fails: it warns of a refusal by itself, and tells whether the activity counts as completed.
 * After a lost answer the dashboard congratulates once the server has credited it.
 */
export async function completeActivityAsync(id: number, clientId: number | null) {
  const isCurrent = watchSession();
  try {
    await completeActivity({ id, clientId });
    return true;
  } catch (failure) {
    const isRefused = failure instanceof RequestFailure && failure.outcome === 'refused';
    if (isRefused && isCurrent()) {
      showMessage({ message: failureText(failure), type: 'warning' });
    }
    return false;
  }
}

/** The activities that are being reported. */
const reports = new Set<number>();
onSessionEnd(() => reports.clear());

export const isBeingReported = (id: number) => reports.has(id);

/** Until a new list of rewards has come, another tap would only repeat the report. */
const reported = new WeakSet<RewardEntry>();

/**
 * The reward step, which follows a rewarded action: see `useReward`. It never fails, and what comes
 * `next` comes in any case.
 */
export const completeRewardActivity =
  (
    { isAvailableRewardPoints: reward }: Pick<AvailableRewardPoints, 'isAvailableRewardPoints'>,
    next: () => void = () => {},
  ): AsyncAction =>
  async (_, getState) => {
    if (!reward) return next();
    const { activity } = reward;
    const id = Number(activity.id);
    const finish = () => congratulate({ activityId: id, text: congratulationFor(activity), next });

    if (!APP_COMPLETED.includes(activity.alias)) {
      finish();
      return outdated('loyalty');
    }
    if (reported.has(reward) || isBeingReported(id)) return next();
    const isCurrent = watchSession();
    reported.add(reward);
    reports.add(id);
    const isCompleted = await completeActivityAsync(id, selectUserId(getState()));
    if (!isCurrent()) return;
    reports.delete(id);
    if (isCompleted) finish();
    else next();
  };
