import { showMessage } from '@/core/flashMessage';
import { failureText } from '@/core/requests/failures';
import { DeviceStorageKeys } from '@/core/session/sessionKeys';
import { selectUserId } from '@/core/session/state';
import { watchSession, type AsyncAction } from '@/core/store';
import { storage } from '@/platform/storage';
import { completeActivity } from '../api';
import type { ActivityAlias, RewardActivity } from '../records';
import { loadRewards } from '../state/rewards';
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

let lastWrite: Promise<unknown> = Promise.resolve();

/** Remembers what the resident was congratulated for. One write at a time, so that none is lost. */
function rememberCompleted(id: number, isCurrent: () => boolean) {
  const write = async () => {
    const stored = await storage.getItem(DeviceStorageKeys.COMPLETED_ACTIVITIES);
    const completed = JSON.stringify({ ...JSON.parse(stored || '{}'), [id]: true });
    if (isCurrent()) await storage.setItem(DeviceStorageKeys.COMPLETED_ACTIVITIES, completed);
  };
  // At worst the resident is congratulated twice; the points are theirs all the same.
  lastWrite = lastWrite.then(write).catch(() => {});
  return lastWrite;
}

const underWay = new Set<number>();

async function completeOnce(id: number, clientId: number | null) {
  if (underWay.has(id)) return false;
  underWay.add(id);
  try {
    return await completeActivityAsync(id, clientId);
  } finally {
    underWay.delete(id);
  }
}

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
    const isReported = APP_COMPLETED.includes(activity.alias);
    if (isReported && !(await completeOnce(id, selectUserId(getState())))) return;

    await rememberCompleted(id, isCurrent);
    if (!isCurrent()) return;
    congratulate(congratulationFor(activity));
    dispatch(loadRewards()).catch(() => {});
  };
