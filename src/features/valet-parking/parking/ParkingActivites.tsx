import { StyleSheet, View } from 'react-native';
import { PagedList } from '@/components/lists/PagedList';
import { Text } from '@/components/Text';
import {
  BORDER,
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  RADIUS,
  ROW_LINE,
  SPACE,
} from '@/components/theme/tokens';
import { useParkingLog } from '../data/useParking';
import type { ParkingLogEntry } from '../records';
import { NothingBox } from '../vehicle/NothingBox';

/** What the parking balance was spent on. */
export const ParkingActivites = () => (
  <PagedList
    list={useParkingLog()}
    renderItem={(entry) => <Activity {...entry} />}
    empty={
      <NothingBox
        title="No Activities"
        text="There have not been added any activity added to this section"
      />
    }
    contentContainerStyle={styles.list}
  />
);

const Activity = ({ initiator, amount, checkin, checkout, duration }: ParkingLogEntry) => (
  <View style={styles.card}>
    <View style={styles.head}>
      <Text size="large" style={styles.initiator}>
        {initiator}
      </Text>
      <Text size="large" style={styles.bold}>
        ${amount / 100}
      </Text>
    </View>
    <View style={styles.times}>
      <View style={styles.moments}>
        <Text size="body">
          <Text style={styles.bold}>Check-In: </Text>
          {checkin}
        </Text>
        <Text size="body">
          <Text style={styles.bold}>Check-Out: </Text>
          {checkout}
        </Text>
      </View>
      <Text style={styles.duration}>{duration}</Text>
    </View>
  </View>
);

const row = { flexDirection: 'row', alignItems: 'center', gap: SPACE.medium } as const;

const styles = StyleSheet.create({
  list: { gap: SPACE.medium, padding: SPACE.large },
  card: {
    ...BORDER,
    gap: SPACE.small,
    padding: SPACE.medium,
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_BASE_WHITE,
  },
  head: { ...ROW_LINE, ...row, paddingBottom: SPACE.small },
  // On a small phone the duration stands below them.
  times: { ...row, flexWrap: 'wrap', rowGap: SPACE.tiny },
  moments: { flexShrink: 1 },
  initiator: { flex: 1 },
  bold: { fontWeight: '600' },
  duration: { marginLeft: 'auto', color: COLOR_BLACK_500 },
});
