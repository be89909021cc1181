import { format } from 'date-fns/format';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  COLOR_BLACK_600,
  COLOR_BLACK_800,
  COLOR_GREY_300,
  COLOR_PRIMARY,
  RADIUS,
  SPACE,
} from '@/components/theme/tokens';
import { config } from '@/core/config';
import { emptyRangeText, type AgendaDay } from './agenda';
import { Event } from './Event';

/** A day with its events, or the word that there are none. */
export function Row({ day }: { day: AgendaDay }) {
  if (day.emptyUntil !== undefined) {
    return (
      <View style={[styles.row, styles.range]}>
        <Text style={styles.rangeText}>{emptyRangeText(day.date, day.emptyUntil)}</Text>
        <View style={styles.line} />
      </View>
    );
  }
  return (
    <View style={styles.row}>
      <DateCircle day={day} />
      <View style={styles.events}>
        {day.items.map((event) => (
          <Event key={event.id} event={event} isFromEarlier={event.date < day.date} />
        ))}
        {day.items.length === 0 && <Text style={styles.nothing}>There are no events today</Text>}
      </View>
    </View>
  );
}

const LOOKS = {
  base: { size: 46, month: 12, day: 14, color: COLOR_BLACK_500 },
  'Palvessa Concierge': { size: 50, month: 14, day: 16, color: COLOR_BLACK_600 },
};

function DateCircle({ day: { date, isToday } }: { day: AgendaDay }) {
  const look = config.APP_NAME === 'Palvessa Concierge' ? LOOKS[config.APP_NAME] : LOOKS.base;
  const color = isToday ? COLOR_BASE_WHITE : look.color;
  const circle = { minWidth: look.size, minHeight: look.size, borderRadius: look.size / 2 };
  return (
    <View
      accessible
      accessibilityRole="header"
      accessibilityLabel={format(date, 'EEEE, MMMM d')}
      style={[styles.circle, circle, isToday && styles.today]}
    >
      <Text style={{ color, fontSize: look.month }}>{format(date, 'LLL').toUpperCase()}</Text>
      <Text style={{ color, fontSize: look.day }}>{format(date, 'd')}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: SPACE.small,
    paddingHorizontal: SPACE.small,
    paddingVertical: SPACE.small,
  },
  events: { flex: 1, gap: SPACE.small },
  nothing: {
    padding: SPACE.medium,
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_GREY_300,
  },
  range: { alignItems: 'center', paddingLeft: 62 },
  rangeText: { color: COLOR_BLACK_600 },
  line: { flex: 1, height: 1, backgroundColor: COLOR_BLACK_800 },
  circle: { alignSelf: 'flex-start', alignItems: 'center', justifyContent: 'center' },
  today: { backgroundColor: COLOR_PRIMARY },
});
