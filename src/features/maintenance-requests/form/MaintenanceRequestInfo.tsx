import { StyleSheet, View } from 'react-native';
import { COLOR_GREY_100 } from '@/components/theme/tokens';
import { formatMoment } from '@/core/time/zones';
import { CardField } from '../cards/CardField';
import type { MaintenanceRequestRecord } from '../records';
import { StatusBadge } from '../StatusBadge';

type Props = { maintenanceRequest: MaintenanceRequestRecord };

/** How far a request is, above what it says. */
export const MaintenanceRequestInfo = ({ maintenanceRequest: { status, createdAt } }: Props) => (
  <View style={styles.strip}>
    <CardField label="Status">
      <StatusBadge status={status} />
    </CardField>
    <CardField label="Date">{formatMoment(createdAt, 'MM/dd/yyyy')}</CardField>
  </View>
);

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: 16,
    paddingBottom: 12,
    borderBottomWidth: 1,
    borderBottomColor: COLOR_GREY_100,
  },
});
