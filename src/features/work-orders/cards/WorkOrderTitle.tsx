import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500 } from '@/components/theme/tokens';
import { formatMoment } from '@/core/time/zones';
import { getTrimmedString } from '@/core/utils/text';
import { StatusBadge } from '@/features/maintenance-requests';
import type { MaintenanceRequestRecord } from '@/features/maintenance-requests/records';

type Props = { maintenanceRequest: MaintenanceRequestRecord; isEmergency?: boolean };

/** What kind of work it is, how far it is, and since when it waits. */
export const WorkOrderTitle = ({ maintenanceRequest, isEmergency }: Props) => (
  <View style={styles.column}>
    <View style={styles.line}>
      <Text size="large" style={styles.category}>
        {getTrimmedString(maintenanceRequest.category, 15)}
      </Text>
      <StatusBadge status={maintenanceRequest.status} isEmergency={isEmergency} />
    </View>
    <Text size="caption" style={styles.date}>
      {formatMoment(maintenanceRequest.createdAt, 'MM/dd/yyyy hh:mm a')}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  column: { flex: 1, minWidth: 128, gap: 2 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8, rowGap: 4 },
  category: { fontWeight: '500' },
  date: { color: COLOR_BLACK_500 },
});
