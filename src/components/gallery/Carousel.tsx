import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import { Animated, Easing, Platform, StyleSheet, View, type ViewStyle } from 'react-native';
import { motion } from '../overlay/reducedMotion';
import { usePanHandlers } from '../usePanHandlers';

type Props<Item> = {
  data: Item[];
  renderItem: (item: Item) => ReactNode;
  /** Which item is in the middle. The caller keeps it. */
  index: number;
  onSnapToItem: (index: number) => void;
  itemWidth: number;
  /** The size of the items beside the middle one. */
  inactiveScale?: number;
};

const START = 8;
const SPEED = 0.3;
const useNativeDriver = Platform.OS !== 'web';
const modulo = (page: number, count: number) => ((page % count) + count) % count;

/**
 * Items side by side, moved by a swipe. After the last one comes the first again, so the pages are
 * counted without an end and each shows the item at its remainder.
 */
export function Carousel<Item>({
  data,
  renderItem,
  index,
  onSnapToItem,
  itemWidth,
  inactiveScale = 1,
}: Props<Item>) {
  const count = data.length;
  const [page, setPage] = useState(index);
  const [position] = useState(() => new Animated.Value(index));
  const shownPage = useRef(index);

  // The caller has moved on: take the shorter way round.
  if (count && modulo(page, count) !== modulo(index, count)) {
    const ahead = modulo(index - page, count);
    setPage(page + (ahead > count / 2 ? ahead - count : ahead));
  }

  const settle = () =>
    Animated.timing(position, {
      toValue: page,
      duration: motion(260),
      easing: Easing.out(Easing.cubic),
      useNativeDriver,
    }).start();

  const step = (pages: number) => {
    if (!pages) return settle();
    setPage(page + pages);
    onSnapToItem(modulo(page + pages, count));
  };

  const moveTo = useEffectEvent((next: number) => {
    const way = next - shownPage.current;
    shownPage.current = next;
    // A far item comes in from the next page, like a near one.
    if (Math.abs(way) > 1) position.setValue(next - Math.sign(way));
    settle();
  });
  useEffect(() => moveTo(page), [page]);

  const handlers = usePanHandlers({
    onMoveShouldSetPanResponder: (_, { dx, dy }) =>
      count > 1 && Math.abs(dx) > START && Math.abs(dx) > Math.abs(dy) * 1.5,
    onPanResponderMove: (_, { dx }) => position.setValue(page - dx / itemWidth),
    onPanResponderRelease: (_, { dx, vx }) => {
      const isFar = Math.abs(dx) > itemWidth / 3;
      const isFast = Math.abs(vx) > SPEED && vx * dx > 0;
      step(isFar || isFast ? -Math.sign(dx) : 0);
    },
    onPanResponderTerminate: () => step(0),
  });

  // A single item has no neighbours, and of an empty list nothing is drawn.
  const pages = [-2, -1, 0, 1, 2]
    .filter((offset) => count > (offset ? 1 : 0))
    .map((offset) => page + offset);

  return (
    <View style={[styles.frame, noBrowserSwipe]} {...handlers}>
      {pages.map((each) => (
        <Animated.View
          key={each}
          aria-hidden={each !== page}
          style={[
            styles.item,
            {
              width: itemWidth,
              transform: [
                { translateX: Animated.multiply(Animated.subtract(each, position), itemWidth) },
                {
                  scale: position.interpolate({
                    inputRange: [each - 1, each, each + 1],
                    outputRange: [inactiveScale, 1, inactiveScale],
                    extrapolate: 'clamp',
                  }),
                },
              ],
            },
          ]}
        >
          {renderItem(data[modulo(each, count)])}
        </Animated.View>
      ))}
    </View>
  );
}

const noBrowserSwipe = { touchAction: 'pan-y' } as ViewStyle;

const styles = StyleSheet.create({
  frame: { flex: 1, alignItems: 'center', overflow: 'hidden' },
  item: { position: 'absolute', top: 0, bottom: 0 },
});
