import { StyleSheet, View } from 'react-native';
import { Avatar } from '@/components/Avatar';
import { EmptyNote } from '@/components/EmptyNote';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  COLOR_GREY_300,
  RADIUS,
} from '@/components/theme/tokens';
import { useZone } from '@/core/building/state';
import { getAvatarLink } from '@/core/links/fileLinks';
import { useRequest } from '@/core/requests/useRequest';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { useNow } from '@/core/time/clock';
import { formatInZone } from '@/core/time/zones';
import { nameOf } from '@/core/utils/text';
import type { AppointmentRecord } from '../records';
import { getAppointmentsData, selectUpcomingVisits, selectVisitHistory } from '../state/services';

/** The resident's visits, to come and past. */
export function Appointments() {
  const dispatch = useAppDispatch();
  const now = useNow();
  const upcoming = useAppSelector((state) => selectUpcomingVisits(state, now));
  const history = useAppSelector((state) => selectVisitHistory(state, now));
  const { error, reload, refresh, isRefreshing } = useRequest(
    () => dispatch(getAppointmentsData()),
    ['appointments'],
  );

  if (!upcoming || !history) {
    return error ? <LoadFailure error={error} onRetry={reload} /> : <Loading />;
  }
  return (
    <ScrollView
      ignoreContentSize
      onRefresh={refresh}
      isRefreshing={isRefreshing}
      contentContainerStyle={styles.list}
    >
      {upcoming.length + history.length === 0 && (
        <EmptyNote title="You have no appointments yet." />
      )}
      <Visits title="UPCOMING VISITS" visits={upcoming} />
      <Visits title="VISIT HISTORY" visits={history} />
    </ScrollView>
  );
}

const Visits = ({ title, visits }: { title: string; visits: AppointmentRecord[] }) =>
  visits.length > 0 && (
    <View style={styles.visits}>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      {visits.map((visit) => (
        <Visit key={visit.id} visit={visit} />
      ))}
    </View>
  );

function Visit({ visit: { name, date, duration, trainerId } }: { visit: AppointmentRecord }) {
  const zone = useZone();
  return (
    <View style={styles.visit}>
      <View style={styles.day}>
        <Text style={styles.light}>{formatInZone(date, 'MM/dd/yyyy', zone)}</Text>
        <Text style={styles.light}>{formatInZone(date, 'EEEE', zone)}</Text>
      </View>
      <View style={styles.person}>
        {trainerId && (
          <Avatar uri={getAvatarLink(trainerId.avatar || 'avatar.png')} style={styles.avatar} />
        )}
        <View style={styles.text}>
          <Text size="large" numberOfLines={1}>
            {duration ? `${name ?? ''} (${duration}min)` : name}
          </Text>
          <Text numberOfLines={1} style={styles.light}>
            {[formatInZone(date, 'p', zone), nameOf(trainerId)].filter(Boolean).join(' with ')}
          </Text>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 24, padding: 16 },
  visits: { gap: 8 },
  title: { fontWeight: '600', color: COLOR_BLACK_500 },
  visit: {
    gap: 8,
    padding: 16,
    borderWidth: 1,
    borderColor: COLOR_GREY_300,
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_BASE_WHITE,
  },
  day: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: 8,
  },
  light: { color: COLOR_BLACK_500 },
  person: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  avatar: { width: 32, height: 32, borderRadius: RADIUS.round },
  text: { flex: 1 },
});
