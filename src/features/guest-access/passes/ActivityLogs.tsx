import { StyleSheet, View } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { Text } from '@/components/Text';
import { BORDER, COLOR_BLACK_500, COLOR_GREY_300, RADIUS, SPACE } from '@/components/theme/tokens';
import { useRequest } from '@/core/requests/useRequest';
import { formatMoment } from '@/core/time/zones';
import { capitalize, nameOf } from '@/core/utils/text';
import { getGuestPassLogs } from '../api';
import type { VisitLogEntry } from '../records';

/** Who did what with a visit. */
export function ActivityLogs({ visitId }: { visitId: number }) {
  const {
    data: logs,
    error,
    reload,
  } = useRequest(async () => (await getGuestPassLogs(visitId)).data, ['visits/logs', visitId]);
  return (
    <View style={styles.section}>
      <Text size="heading" accessibilityRole="header">
        Activity Logs
      </Text>
      {logs ? (
        <ActivityLogsTable data={logs} />
      ) : error ? (
        <LoadFailure error="Failed to fetch activity logs" onRetry={reload} />
      ) : (
        <Loading isSmall />
      )}
    </View>
  );
}

const ActivityLogsTable = ({ data }: { data: VisitLogEntry[] }) =>
  data.length > 0 ? (
    data.map((entry, index) => (
      <VisitLogItem key={index} data={entry} highlighted={index % 2 === 0} />
    ))
  ) : (
    <View style={styles.empty}>
      <Text size="body">There is no activity logs</Text>
    </View>
  );

function VisitLogItem({ data, highlighted }: { data: VisitLogEntry; highlighted: boolean }) {
  const { action, visitId, initiator, createdAt } = data;
  return (
    <View style={[styles.row, highlighted && styles.shaded]}>
      <View style={styles.left}>
        <Text size="body">{(action ?? '').split(' ').map(capitalize).join(' ')}</Text>
        {visitId ? (
          <Text size="caption" style={styles.detail}>
            {visitId}
          </Text>
        ) : null}
      </View>
      <View style={styles.initiator}>
        <Text size="body" style={styles.right}>
          {nameOf(initiator)}
        </Text>
        <Text size="caption" style={[styles.right, styles.detail]}>
          {formatMoment(createdAt, 'hh:mma MM/dd/yyyy')}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: SPACE.small },
  empty: { ...BORDER, alignItems: 'center', padding: SPACE.large, borderRadius: RADIUS.medium },
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: SPACE.medium,
    padding: SPACE.small,
    borderRadius: RADIUS.small,
  },
  shaded: { backgroundColor: COLOR_GREY_300 },
  left: { maxWidth: '50%' },
  initiator: { flexShrink: 1 },
  right: { textAlign: 'right' },
  detail: { color: COLOR_BLACK_500 },
});
