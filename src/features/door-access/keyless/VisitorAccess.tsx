import { StyleSheet } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { COLOR_GREY_200, SPACE } from '@/components/theme/tokens';
import { followUp } from '@/core/requests/followUp';
import { useRequest } from '@/core/requests/useRequest';
import { DeviceStorageKeys } from '@/core/session/sessionKeys';
import { useAppDispatch, useAppSelector, type AsyncAction } from '@/core/store';
import { storage } from '@/platform/storage';
import entrance from '@/Resources/Img/entrance.jpg';
import { getGuestKeys } from '../api';
import {
  selectSaltoSpaceAddressData,
  setSaltoSpaceAccessToken,
  setSaltoSpaceAddressData,
} from '../state/keylessAccess';
import { isTurnedDown } from '../vendors/vendor';
import { BuildingPicture } from './BuildingPicture';
import { DynamicLocks } from './DynamicLocks';
import { useGetProviders } from './useGetProviders';

/** The address that the sign-in has left on the device, after a new start of the app. */
const restoreAddress = (): AsyncAction => async (dispatch, getState) => {
  if (selectSaltoSpaceAddressData(getState()).street) return;
  const kept = await storage.getItem(DeviceStorageKeys.VISITOR_ADDRESS);
  if (kept) dispatch(setSaltoSpaceAddressData(JSON.parse(kept)));
};

const fetchGuestKey = (): AsyncAction => async (dispatch) => {
  followUp('The address', () => dispatch(restoreAddress()));
  // One that was taken back would go on opening.
  const hold = (key = '') => dispatch(setSaltoSpaceAccessToken(key));
  try {
    const [key] = (await getGuestKeys()).data;
    hold(key?.BinaryData);
  } catch (failure) {
    if (isTurnedDown(failure)) hold();
    throw failure;
  }
};

/** The edition for visitors: the one key that they were given, and where it opens. */
export function VisitorAccess() {
  const dispatch = useAppDispatch();
  const { street, zipCode } = useAppSelector(selectSaltoSpaceAddressData);
  const { hasDoors } = useGetProviders();
  const { error, isLoading, reload, refresh, isRefreshing } = useRequest(
    () => dispatch(fetchGuestKey()),
    ['guest-keys'],
  );

  return (
    <ScrollView
      testID="KeylessAccess"
      ignoreContentSize
      onRefresh={refresh}
      isRefreshing={isRefreshing}
      style={styles.page}
      contentContainerStyle={styles.content}
    >
      <BuildingPicture title={[street, zipCode].filter(Boolean).join(', ')} fallback={entrance} />
      {hasDoors ? (
        <DynamicLocks />
      ) : error ? (
        <LoadFailure error={error} onRetry={reload} />
      ) : isLoading ? (
        <Loading />
      ) : (
        <Text size="large" style={styles.note}>
          There is no doors to open or key to activate.
        </Text>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR_GREY_200 },
  // Messages lie over the foot of the page, where the last door's button would be.
  content: { flexGrow: 1, paddingBottom: 80 },
  note: { padding: SPACE.huge, textAlign: 'center' },
});
