import { StyleSheet, View } from 'react-native';
import type { CalendarDay } from '@/components/calendar/Calendar';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_BLACK,
  COLOR_BASE_WHITE,
  COLOR_BLACK_100,
  COLOR_BLACK_400,
} from '@/components/theme/tokens';

type Props = CalendarDay & {
  /** When others are there: they check in, check out, or stay. */
  mark: 'startDay' | 'endDay' | 'fullDay' | null;
  price: string;
};

/** The box of a day, with its price. Somebody else's stay fills the half of it that is theirs. */
export function StayDay({ number, isDisabled, isChosen, mark, price }: Props) {
  const colorOr = (usual: string) =>
    isDisabled ? COLOR_BLACK_100 : isChosen ? COLOR_BASE_WHITE : usual;
  return (
    <>
      {/* On the dark ground of a chosen day it would make the price unreadable. */}
      {mark && !isChosen && <View style={[styles.mark, styles[mark]]} />}
      <Text style={[styles.number, { color: colorOr(COLOR_BASE_BLACK) }]}>{number}</Text>
      {mark !== 'fullDay' && (
        <Text numberOfLines={1} style={[styles.price, { color: colorOr(COLOR_BLACK_400) }]}>
          {price}
        </Text>
      )}
    </>
  );
}

const TAKEN = '#DCDCDC';
const [WIDTH, HEIGHT] = [40, 35];

const styles = StyleSheet.create({
  mark: { position: 'absolute', width: 0, height: 0, borderColor: 'transparent' },
  startDay: {
    top: 0,
    right: 0,
    borderTopWidth: HEIGHT,
    borderTopColor: TAKEN,
    borderLeftWidth: WIDTH,
  },
  endDay: {
    bottom: 0,
    left: 0,
    borderBottomWidth: HEIGHT,
    borderBottomColor: TAKEN,
    borderRightWidth: WIDTH,
  },
  fullDay: { top: 0, left: 0, width: WIDTH, height: HEIGHT, backgroundColor: TAKEN },
  number: { lineHeight: 18 },
  price: { fontSize: 10, lineHeight: 12, fontWeight: 'bold' },
});
