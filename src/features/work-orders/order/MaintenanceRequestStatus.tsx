import { useNavigation } from '@react-navigation/native';
import { CaretDownIcon } from 'phosphor-react-native/src/icons/CaretDown';
import { StyleSheet, View } from 'react-native';
import { COLOR_BLACK_800, ROW_LINE, SPACE } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { SCREEN_NAMES, type ScreenNavigation } from '@/core/navigation';
import { StatusBadge } from '@/features/maintenance-requests';
import { isClosed } from '@/features/maintenance-requests/data/constants';
import type { WorkOrderProps } from '../records';

/** How far the work order is. As long as it is open, that can be set by hand, too. */
export function MaintenanceRequestStatus({ maintenanceRequest }: WorkOrderProps) {
  const { id, status, emergency } = maintenanceRequest;
  const navigation = useNavigation<ScreenNavigation>();
  // An emergency that is over says how it has ended.
  const badge = (
    <View>
      <StatusBadge status={status} isEmergency={emergency && !isClosed(status)} />
    </View>
  );

  if (!status || isClosed(status)) return <View style={styles.band}>{badge}</View>;
  return (
    <Touchable
      accessibilityLabel={`${emergency ? 'Emergency. ' : ''}Status: ${status}`}
      onPress={() =>
        navigation.navigate(SCREEN_NAMES.APP_RESERVATION_STATUS_FORM, { maintenanceId: id })
      }
      style={styles.band}
    >
      {badge}
      <CaretDownIcon size={16} color={COLOR_BLACK_800} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.small,
    minHeight: 44,
    ...ROW_LINE,
  },
});
