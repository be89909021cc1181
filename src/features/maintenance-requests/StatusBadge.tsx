import { SealWarningIcon } from 'phosphor-react-native/src/icons/SealWarning';
import { StyleSheet } from 'react-native';
import { Badge } from '@/components/Badge';
import { Text } from '@/components/Text';
import { COLOR_BLACK_800, COLOR_RED_500 } from '@/components/theme/tokens';
import { getMaintenanceRequestStatusBackgroundColor } from '@/core/utils/statusColor';

type Props = { status?: string; isEmergency?: boolean };

/** How far a request is; for the staff an emergency counts more. */
export function StatusBadge({ status, isEmergency = false }: Props) {
  if (isEmergency) {
    return (
      <Badge color="red" isLight style={styles.emergency}>
        <SealWarningIcon size={16} color={COLOR_RED_500} />
        <Text size="caption" style={styles.emergencyText}>
          Emergency
        </Text>
      </Badge>
    );
  }
  if (!status) return null;
  const backgroundColor = getMaintenanceRequestStatusBackgroundColor(status);
  return (
    <Badge
      style={[styles.status, { backgroundColor }]}
      textStyle={status === 'Canceled' && styles.onGrey}
    >
      {status}
    </Badge>
  );
}

const styles = StyleSheet.create({
  emergency: { flexDirection: 'row', gap: 4, paddingHorizontal: 8 },
  emergencyText: { color: COLOR_RED_500 },
  status: { paddingHorizontal: 5 },
  onGrey: { color: COLOR_BLACK_800 },
});
