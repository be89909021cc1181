import { showMessage } from '@/core/flashMessage';
import { failureText } from '@/core/requests/failures';
import { selectUserId } from '@/core/session/state';
import { watchSession, type AsyncAction } from '@/core/store';
import { completeActivity } from '../api';
import type { ActivityAlias, RewardActivity } from '../records';
import { loadRewards } from '../state/rewards';
import { markCompleted } from './completedActivities';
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

/** Never fails: it warns by itself and tells whether the activity counts as completed. */
export async function completeActivityAsync(id: number, clientId: number | null) {
  const isCurrent = watchSession();
  try {
    await completeActivity({ id, clientId });
    return true;
  } catch (failure) {
    if (isCurrent()) showMessage({ message: failureText(failure), type: 'warning' });
    return false;
  }
}

/** The activities that are being reported, each with whether its session still goes on. */
const reports = new Map<number, () => boolean>();

export const isBeingReported = (id: number) => reports.get(id)?.() ?? false;

/**
 * The reward step, which features run after a rewarded action with what `useAvailableRewardPoints`
 * gave them. `congratulate` gets the text for their dialog. The feature's own flow doesn't wait for
 * it and never fails by it.
 */
export const completeRewardActivity =
  (
    { isAvailableRewardPoints: reward }: Pick<AvailableRewardPoints, 'isAvailableRewardPoints'>,
    congratulate: (text: string) => void,
  ): AsyncAction =>
  async (dispatch, getState) => {
    if (!reward) return;
    const isCurrent = watchSession();
    const { activity } = reward;
    const id = Number(activity.id);
    const finish = async () => {
      if (!isCurrent()) return;
      await markCompleted(id);
      if (isCurrent()) congratulate(congratulationFor(activity));
    };
    const reload = () => dispatch(loadRewards()).catch(() => {});

    if (!APP_COMPLETED.includes(activity.alias)) {
      await finish();
      void reload();
      return;
    }
    if (isBeingReported(id)) return;
    reports.set(id, isCurrent);
    if (await completeActivityAsync(id, selectUserId(getState()))) await finish();
    // It may have been done on another phone. Until the new list is there, a tap would only repeat this.
    void reload().then(() => reports.get(id) === isCurrent && reports.delete(id));
  };
