import { selectBuildingIdFromSession } from '@/core/building/state';
import { newestLoad } from '@/core/requests/newestLoad';
import type { AsyncAction } from '@/core/store';
import { getTransitData } from '../api';
import { setTransitData } from '../state/transit';

const load = newestLoad();

export const loadTransit = (): AsyncAction => async (dispatch, getState) => {
  const buildingId = selectBuildingIdFromSession(getState());
  if (buildingId === null) return;
  await load({
    request: () => getTransitData(buildingId),
    onAnswer: ({ data }) => dispatch(setTransitData(data || null)),
  });
};
