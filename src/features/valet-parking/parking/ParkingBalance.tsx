import { useNavigation } from '@react-navigation/native';
import { InfoIcon } from 'phosphor-react-native/src/icons/Info';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { Text } from '@/components/Text';
import {
  BORDER,
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  COLOR_PRIMARY,
  RADIUS,
  SPACE,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { selectBuildingIdFromSession } from '@/core/building/state';
import { SCREEN_NAMES, type ScreenNavigation } from '@/core/navigation';
import { useAppSelector } from '@/core/store';
import { useParkingBalance } from '../data/useParking';
import { ServicesCostModal } from '../vehicle/ServicesCostModal';

/** What the resident has paid ahead, and the way to add to it. */
export function ParkingBalance() {
  const navigation = useNavigation<ScreenNavigation>();
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  const { data: balance, error, reload } = useParkingBalance();
  const [isCostShown, setIsCostShown] = useState(false);

  return (
    <>
      <View style={styles.card}>
        <View style={styles.head}>
          <Text size="large">Your parking balance</Text>
          <Touchable
            accessibilityLabel="Services cost"
            onPress={() => setIsCostShown(true)}
            style={styles.info}
          >
            <InfoIcon size={24} color={COLOR_PRIMARY} />
          </Touchable>
        </View>
        {balance !== undefined ? (
          <Text style={styles.balance}>${balance / 100}</Text>
        ) : error ? (
          <LoadFailure error={error} onRetry={reload} />
        ) : (
          <Loading style={styles.loading} />
        )}
      </View>
      <Text size="body" style={styles.hint}>
        These funds will be allocated for instant payments for parking services, available to both
        you and your guests
      </Text>
      <Button size="large" onPress={() => navigation.navigate(SCREEN_NAMES.APP_PARKING_ADD_FUNDS)}>
        Add Funds
      </Button>
      <ServicesCostModal
        buildingId={buildingId}
        isModalOpen={isCostShown}
        onCloseModal={() => setIsCostShown(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  card: {
    ...BORDER,
    padding: SPACE.large,
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_BASE_WHITE,
  },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  info: { width: 44, height: 44, marginRight: -10, alignItems: 'center', justifyContent: 'center' },
  balance: { fontSize: 34, lineHeight: 40, fontWeight: 'bold' },
  loading: { minHeight: 40, padding: 0, alignItems: 'flex-start' },
  hint: { color: COLOR_BLACK_500 },
});
