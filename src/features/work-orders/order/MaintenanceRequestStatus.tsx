import { useNavigation } from '@react-navigation/native';
import { CaretDownIcon } from 'phosphor-react-native/src/icons/CaretDown';
import { StyleSheet, View } from 'react-native';
import { COLOR_BLACK_800, COLOR_GREY_600 } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { SCREEN_NAMES, type ScreenNavigation } from '@/core/navigation';
import { StatusBadge } from '@/features/maintenance-requests';
import { isClosed } from '@/features/maintenance-requests/data/constants';
import type { WorkOrderProps } from './useSaveStep';

/** How far the work order is. As long as it is open, that can be set by hand, too. */
export function MaintenanceRequestStatus(workOrder: WorkOrderProps) {
  const { status, emergency } = workOrder.maintenanceRequest;
  const navigation = useNavigation<ScreenNavigation>();
  const badge = (
    <View>
      <StatusBadge status={status} isEmergency={emergency} />
    </View>
  );

  if (!status || isClosed(status)) return <View style={styles.band}>{badge}</View>;
  return (
    <Touchable
      accessibilityLabel={`Status: ${status}`}
      onPress={() => navigation.navigate(SCREEN_NAMES.APP_RESERVATION_STATUS_FORM, workOrder)}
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
    gap: 8,
    minHeight: 44,
    borderBottomWidth: 1,
    borderBottomColor: COLOR_GREY_600,
  },
});
