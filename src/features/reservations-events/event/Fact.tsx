import { CalendarBlankIcon } from 'phosphor-react-native/src/icons/CalendarBlank';
import { ClockIcon } from 'phosphor-react-native/src/icons/Clock';
import { UsersIcon } from 'phosphor-react-native/src/icons/Users';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BLACK_600, SPACE } from '@/components/theme/tokens';
import { nameOf } from '@/core/utils/text';
import { getModalDate, getModalHours } from '../data/eventTimes';
import type { EventRecord } from '../records';

type Props = { icon: ReactNode; children: ReactNode };

/** A line of an event: a drawing and what it stands for. */
export const Fact = ({ icon, children }: Props) => (
  <View style={styles.row}>
    <View style={styles.icon}>{icon}</View>
    <View style={styles.content}>
      {typeof children === 'string' ? <Text size="large">{children}</Text> : children}
    </View>
  </View>
);

/** Who leads an event and when it is, as the dialogs repeat it. */
export const EventSummary = ({ event }: { event: EventRecord }) => (
  <View style={styles.summary}>
    <Fact icon={<UsersIcon size={20} color={COLOR_BLACK_600} />}>
      {nameOf(event.trainerId) || '-'}
    </Fact>
    <Fact icon={<ClockIcon size={20} color={COLOR_BLACK_600} />}>
      {getModalHours(event.date, event.duration)}
    </Fact>
    <Fact icon={<CalendarBlankIcon size={20} color={COLOR_BLACK_600} />}>
      {getModalDate(event.date)}
    </Fact>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: SPACE.medium },
  icon: { width: 24, alignItems: 'center', paddingTop: 1 },
  content: { flex: 1 },
  summary: { gap: SPACE.small },
});
