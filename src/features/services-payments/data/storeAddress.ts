import { selectBuildingIdFromSession } from '@/core/building/state';
import { config, isDevelopment } from '@/core/config';
import { showMessage } from '@/core/flashMessage';
import { query } from '@/core/links/paths';
import { selectPopulatedBuilding, selectUserData } from '@/core/session/state';
import type { AsyncAction } from '@/core/store';
import { getBuildingLocation } from '../api';

/** "12-14, Oak Ave" is the number "12-14" of "Oak Ave". */
export function extractStreetNumberAndName(line?: string | null) {
  const street = line ?? '';
  const streetNum = /\b\d[\d&-]*\b/.exec(street)?.[0] ?? '';
  const streetName = street.replace(streetNum, '').replace(/^,+/, '').trim();
  return { streetNum, streetName };
}

/** A place of 0 and 0 lies in the sea: nobody has entered the building's own. */
async function findBuilding(id: number | null) {
  const { data } = await getBuildingLocation(Number(id)).catch(() => ({ data: null }));
  if (data?.lat && data.lon) return { latitude: data.lat, longitude: data.lon };
  const message = 'Failed to apply correct location. Please specify your address.';
  showMessage({ type: 'warning', message });
  return {};
}

/** The delivery's store page, which then knows where the resident lives. */
export const getStoreAddress = (): AsyncAction<string> => async (_, getState) => {
  const user = selectUserData(getState());
  const store = {
    api: isDevelopment() ? config.MEALME_SDK_DEV_KEY : config.MEALME_SDK_PROD_KEY,
    hidePromotions: 'true',
    useSpecialCheckout: 'true',
  };
  if (!user) return config.MEALME_STORE_URL + query(store);

  const building = selectPopulatedBuilding(getState());
  const { streetNum, streetName } = extractStreetNumberAndName(user.street);
  return (
    config.MEALME_STORE_URL +
    query({
      ...store,
      streetNumber: streetNum || null,
      streetName: streetName || null,
      userApartmentNumber: user.apartment || null,
      ...(await findBuilding(selectBuildingIdFromSession(getState()))),
      city: building?.city,
      state: building?.state,
      zipcode: building?.postalCode,
    })
  );
};
