import { addSlice, type AsyncAction, type RootState } from '@/core/store';
import { getRewards } from '../api';
import type { RewardEntry } from '../records';

export type RewardsState = RewardEntry[];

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
  // An answer without a body is no list; an empty list is one.
  return action.payload || state;
}

declare module '@/core/store/rootReducer' {
  interface RootState {
    rewards: RewardsState;
  }
}
addSlice('rewards', rewardsReducer);

export const selectRewardsData = (state: RootState) => state.rewards;

/** A reload after a completion must not be undone by a slower load from before it. */
let newestLoad = 0;

/** Fails with the plain text of `ApiService`, which the start-up reports as it is. */
export const loadRewards = (): AsyncAction => async (dispatch) => {
  const load = ++newestLoad;
  const { data } = await getRewards();
  if (load === newestLoad) {
    dispatch({ type: REWARDS_ACTION_TYPES.DOWNLOAD_REWARDS_DATA, payload: data });
  }
};
