import { useEffect, useEffectEvent, useRef, useState, type ComponentRef } from 'react';
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useZone } from '@/core/building/state';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { serverNow } from '@/core/time/clock';
import { toZone } from '@/core/time/zones';
import {
  monthNameOf,
  selectDisplayedMonthTimestamp,
  selectPickerVisible,
  setDisplayedMonth,
  setMonthName,
  setPickerVisible,
} from '@/features/reservations-events/state/events';
import { chosenState } from '../chosenState';
import { onBackAction } from '../overlay/backAction';
import { Text } from '../Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_400,
  COLOR_BLACK_500,
  COLOR_BLACK_800,
} from '../theme/tokens';
import { Touchable } from '../Touchable';

/** Room for "September". */
const WIDTH = 110;
const GAP = 40;

/** The calendar's months, in a strip over its top. The calendar's title opens it. */
export const MonthPicker = () => (useAppSelector(selectPickerVisible) ? <Strip /> : null);

const firstOfMonth = (date: Date, ahead = 0) =>
  new Date(date.getFullYear(), date.getMonth() + ahead, 1).getTime();

/** From the building's present month on: the phone may be a month ahead of it, or behind. */
const monthsIn = (zone: string) =>
  [0, 1, 2, 3, 4, 5].map((ahead) => firstOfMonth(toZone(serverNow(), zone), ahead));

function Strip() {
  const dispatch = useAppDispatch();
  const zone = useZone();
  const [months] = useState(() => monthsIn(zone));
  const activeMonth = firstOfMonth(new Date(useAppSelector(selectDisplayedMonthTimestamp)));
  const row = useRef<ComponentRef<typeof ScrollView>>(null);
  const width = WIDTH * Math.max(useWindowDimensions().fontScale, 1);

  const close = () => dispatch(setPickerVisible(false));
  const choose = (month: number) => {
    if (month === activeMonth) return;
    dispatch(setMonthName(month));
    dispatch(setDisplayedMonth(month));
    close();
  };

  const showActive = useEffectEvent(() => {
    const position = months.indexOf(activeMonth);
    if (position > 0) row.current?.scrollTo({ x: position * (width + GAP), animated: false });
  });
  const goBack = useEffectEvent(close);
  useEffect(() => {
    showActive();
    return onBackAction(() => void goBack());
  }, []);

  return (
    <View style={styles.cover}>
      <Pressable
        testID="backdrop"
        accessibilityRole="button"
        accessibilityLabel="Close"
        style={[styles.cover, styles.dimming]}
        onPress={close}
      />
      <View style={styles.strip}>
        <ScrollView
          ref={row}
          horizontal
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.months}
        >
          {months.map((month, position) => {
            const color = month === activeMonth ? COLOR_BLACK_800 : COLOR_BLACK_500;
            return (
              <Touchable
                key={month}
                testID={`monthPickerItemList-${position}`}
                {...chosenState(month === activeMonth)}
                onPress={() => choose(month)}
                style={[styles.month, { width }]}
              >
                <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.name, { color }]}>
                  {monthNameOf(month)}
                </Text>
                <Text style={{ color }}>{new Date(month).getFullYear()}</Text>
              </Touchable>
            );
          })}
        </ScrollView>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Above the page's round button, too.
  cover: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, zIndex: 2 },
  dimming: { backgroundColor: COLOR_BLACK_400, opacity: 0.6 },
  strip: { zIndex: 2, width: '100%', minHeight: 83, backgroundColor: COLOR_BASE_WHITE },
  months: { gap: GAP, paddingHorizontal: 25 },
  month: { alignItems: 'center', justifyContent: 'center' },
  name: { fontSize: 20 },
});
