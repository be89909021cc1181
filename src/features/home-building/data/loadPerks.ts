import { selectBuildingIdFromSession } from '@/core/building/state';
import { newestLoad } from '@/core/requests/newestLoad';
import { isPlaySession } from '@/core/session/sessionKeys';
import type { AsyncAction } from '@/core/store';
import { getNeighbourhoodPerks, getNeighbourhoodPerksByBuildingId } from '../api';
import { setLoading, setNeighbourhoodPerks } from '../state/perks';

const load = newestLoad();

export const getNeighbourhoodPerksData = (): AsyncAction => async (dispatch, getState) => {
  await load({
    request: async () => {
      // Nobody is signed in to a leisure building, so it names itself.
      const buildingId = (await isPlaySession()) && selectBuildingIdFromSession(getState());
      return buildingId ? getNeighbourhoodPerksByBuildingId(buildingId) : getNeighbourhoodPerks();
    },
    onAnswer: ({ data }) => dispatch(setNeighbourhoodPerks(data)),
    onLoading: (isLoading) => dispatch(setLoading(isLoading)),
  });
};
