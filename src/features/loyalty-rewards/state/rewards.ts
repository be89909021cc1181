import { complete } from '@/core/api/lists';
import { newestLoad } from '@/core/requests/newestLoad';
import { addSlice, type AsyncAction, type RootState } from '@/core/store';
import { getRewards } from '../api';
import type { RewardEntry } from '../records';

type RewardsState = RewardEntry[];

/** One entry that no activity matches, until the first load. */
export const rewardsInitialState: RewardsState = [
  {
    activity: { actionDescription: '', alias: '', id: 0, name: '', points: 0, usageLimitTimes: 0 },
    status: '',
  },
];

export const REWARDS_ACTION_TYPES = { DOWNLOAD_REWARDS_DATA: 'DOWNLOAD_REWARDS_DATA' } as const;

type RewardsAction = {
  type: typeof REWARDS_ACTION_TYPES.DOWNLOAD_REWARDS_DATA;
  payload?: RewardEntry[];
};

export function rewardsReducer(
  state: RewardsState = rewardsInitialState,
  action: RewardsAction,
): RewardsState {
  if (action.type !== REWARDS_ACTION_TYPES.DOWNLOAD_REWARDS_DATA) return state;
  // An answer without a body is no list, and neither is what somebody else has answered.
  if (!Array.isArray(action.payload)) return state;
  return action.payload
    .filter((entry) => entry?.activity)
    .map((entry) => ({ ...entry, activity: complete(entry.activity, { name: '', points: 0 }) }));
}

declare module '@/core/store/rootReducer' {
  interface RootState {
    rewards: RewardsState;
  }
}
addSlice('rewards', rewardsReducer);

export const selectRewardsData = (state: RootState) => state.rewards;

const loadNewest = newestLoad();

export const loadRewards = (): AsyncAction => async (dispatch) => {
  await loadNewest({
    request: getRewards,
    onAnswer: ({ data }) =>
      dispatch({ type: REWARDS_ACTION_TYPES.DOWNLOAD_REWARDS_DATA, payload: data }),
  });
};
