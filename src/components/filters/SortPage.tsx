/*
 * Offers two orders as a pair of radio buttons and hands the chosen one back on "Apply". The
 * choice is kept in the page's state, which starts from the route's params; pressing an order
 * changes that state and nothing outside. Leaving in another way than "Apply" therefore reports
 * nothing.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/core/navigation';
import { Button } from '../Button';
import { ScrollViewFooter } from '../forms/ScrollViewFooter';
import { Text } from '../Text';
import { COLOR_BASE_WHITE, COLOR_GREY_300, RADIUS } from '../theme/tokens';
import { filterPageStyles } from './filterPageStyles';

export type SortType = 'asc' | 'desc';

/**
 * Adds this screen's params to the shared interface by declaration merging, which keeps them
 * beside the page that reads them.
 */
declare module '@/core/navigation/params' {
  interface ScreenParams {
    APP_SORT: {
      sortType?: SortType;
      /** Gets the order on "Apply". */
      onGoBack?: (sortType: SortType) => void;
    };
  }
}

/**
 * Shown from left to right in this order. `as const` keeps each `type` a literal, so it fits
 * `SortType` where it is set; as plain strings they would be refused.
 */
const ORDERS = [
  { type: 'asc', range: '1-999', text: 'Lowest to highest' },
  { type: 'desc', range: '999-1', text: 'Highest to lowest' },
] as const;

/** Asks how a list should be ordered. */
export function SortPage({ navigation, route }: ScreenProps<'APP_SORT'>) {
  // With no order given, "asc" is already chosen, so pressing "Apply" at once reports "asc" and
  // not undefined.
  const { sortType: given = 'asc', onGoBack } = route.params ?? {};
  const [sortType, setSortType] = useState<SortType>(given);

  // The caller gets the order before the page goes back, also when it is the one it had passed in.
  const apply = () => {
    onGoBack?.(sortType);
    navigation.goBack();
  };

  return (
    <View style={filterPageStyles.screen}>
      <View style={filterPageStyles.content}>
        <Text size="title" accessibilityRole="header" style={filterPageStyles.title}>
          Sort by
        </Text>
        <View style={styles.section}>
          <Text size="heading" accessibilityRole="header" style={styles.heading}>
            Apartment
          </Text>
          <View style={styles.orders} role="radiogroup" aria-label="Apartment">
            {ORDERS.map(({ type, range, text }) => {
              // Exactly one of the two matches, as the state always holds one of these types;
              // pressing the chosen one again doesn't clear it.
              const isChosen = type === sortType;
              return (
                <Pressable
                  key={type}
                  accessibilityRole="radio"
                  accessibilityLabel={`${range}, ${text}`}
                  aria-checked={isChosen}
                  hitSlop={4}
                  onPress={() => setSortType(type)}
                  style={({ pressed }) => [
                    styles.order,
                    isChosen && styles.chosen,
                    pressed && styles.pressed,
                  ]}
                >
                  <Text size="caption" style={[styles.range, isChosen && styles.chosenText]}>
                    {range}
                  </Text>
                  <Text style={[styles.text, isChosen && styles.chosenText]}>{text}</Text>
                </Pressable>
              );
            })}
          </View>
        </View>
      </View>
      <ScrollViewFooter>
        <Button size="medium" onPress={apply}>
          Apply
        </Button>
      </ScrollViewFooter>
    </View>
  );
}

/**
 * Both orders share the width equally through `flex: 1`. The press area of 4 around each brings
 * the least height from 40 to 48, and the gap of 10 still leaves 2 between the two areas. `chosen`
 * follows `order` in the style list, so its dark background wins.
 */
const styles = StyleSheet.create({
  section: { paddingVertical: 16, gap: 12, borderTopWidth: 1, borderColor: COLOR_GREY_300 },
  heading: { fontWeight: '500' },
  orders: { flexDirection: 'row', gap: 10 },
  order: {
    flex: 1,
    minHeight: 40,
    padding: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.small,
    backgroundColor: '#DCDDDF',
  },
  chosen: { backgroundColor: '#141B2C' },
  pressed: { opacity: 0.8 },
  range: { color: '#141B2C', fontWeight: '500' },
  text: { color: '#141B2C', fontSize: 10, textAlign: 'center' },
  chosenText: { color: COLOR_BASE_WHITE },
});
