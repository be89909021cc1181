import { useRef, useState, type ReactNode } from 'react';
import { ActivityIndicator, Animated, Platform, Pressable, StyleSheet, View } from 'react-native';
import { DropdownActions } from '../DropdownActions';
import { Text } from '../Text';
import { COLOR_BASE_WHITE, COLOR_BLACK_500, COLOR_PRIMARY } from '../theme/tokens';
import { usePanHandlers } from '../usePanHandlers';

type SwipeAction = {
  label: string;
  icon: ReactNode;
  /** The brand's colour unless given. */
  color?: string;
  onPress: () => void;
};

type Props = {
  children: ReactNode;
  /** At the left edge, uncovered by a swipe to the right. */
  left: SwipeAction;
  /** At the right edge, uncovered by a swipe to the left. */
  right: SwipeAction;
  /** The ground of the whole row, white unless given. */
  ground?: string;
  /** Stays in its place, without a menu: nothing can be done with it. */
  isLocked?: boolean;
  /** One of its actions is running: until it has ended, there is no other. */
  isBusy?: boolean;
};

const WIDTH = 88;
const START = 12;
const SPEED = 0.5;

/** A row of a list with an action at each edge. The menu at its end has them for everybody else. */
export function SwipeRow({
  children,
  left,
  right,
  ground = COLOR_BASE_WHITE,
  isLocked = false,
  isBusy = false,
}: Props) {
  const { offset, handlers, shown, close } = useSideways(!isLocked && !isBusy);

  const run = ({ onPress }: SwipeAction) => {
    close();
    onPress();
  };
  const renderAction = (action: SwipeAction, side: object) => (
    <Pressable
      accessibilityRole="button"
      disabled={isLocked || isBusy}
      onPress={() => run(action)}
      style={({ pressed }) => [
        styles.action,
        action.color !== undefined && { backgroundColor: action.color },
        side,
        pressed && styles.pressed,
      ]}
    >
      {action.icon}
      <Text style={styles.label}>{action.label}</Text>
    </Pressable>
  );

  return (
    <View>
      {(shown === 'left' || shown === 'both') && renderAction(left, styles.left)}
      {(shown === 'right' || shown === 'both') && renderAction(right, styles.right)}
      <Animated.View
        {...handlers}
        style={[
          styles.row,
          sidewaysOnly,
          { backgroundColor: ground, transform: [{ translateX: offset }] },
        ]}
      >
        <View style={styles.content}>{children}</View>
        {isBusy ? (
          <ActivityIndicator
            accessibilityLabel="Loading"
            size="small"
            color={COLOR_BLACK_500}
            style={styles.dots}
          />
        ) : isLocked ? (
          <View style={styles.dots} />
        ) : (
          <DropdownActions
            data={[left, right].map(({ label, onPress }) => ({ label, value: onPress }))}
            onSelect={({ value }) => value()}
            dotsStyle={{ color: COLOR_BLACK_500, styles: styles.dots }}
          />
        )}
        {/* The first press only puts the row back. */}
        {shown !== 'none' && (
          <Pressable accessible={false} style={StyleSheet.absoluteFill} onPress={close} />
        )}
      </Animated.View>
    </View>
  );
}

/** The row that shows an action. Another one puts it back. */
let closeOpenRow = () => {};

/** The row follows the finger to either side, and rests where an action is in full sight. */
function useSideways(canMove: boolean) {
  const [offset] = useState(() => new Animated.Value(0));
  const [shown, setShown] = useState<'none' | 'left' | 'right' | 'both'>('none');
  const place = useRef(0);

  const rest = (next: number) => {
    place.current = next;
    const onEnd = () => setShown(next === 0 ? 'none' : next > 0 ? 'left' : 'right');
    Animated.spring(offset, {
      toValue: next,
      bounciness: 0,
      useNativeDriver: Platform.OS !== 'web',
    }).start(({ finished }) => finished && onEnd());
  };
  const close = () => rest(0);

  const begin = () => {
    if (place.current === 0) closeOpenRow();
    closeOpenRow = close;
    setShown('both');
  };
  const settle = (dx: number, vx: number) => {
    const reached = place.current + dx;
    const isFast = Math.abs(vx) > SPEED && Math.sign(vx) === Math.sign(reached);
    const isFar = Math.abs(reached) > WIDTH / 2;
    rest(isFast || isFar ? Math.sign(reached) * WIDTH : 0);
  };
  const handlers = usePanHandlers({
    onMoveShouldSetPanResponder: (_, { dx, dy }) =>
      canMove && Math.abs(dx) > START && Math.abs(dx) > Math.abs(dy) * 2,
    onPanResponderGrant: begin,
    onPanResponderMove: (_, { dx }) =>
      offset.setValue(Math.min(Math.max(place.current + dx, -WIDTH), WIDTH)),
    onPanResponderRelease: (_, { dx, vx }) => settle(dx, vx),
    onPanResponderTerminationRequest: () => false,
    onPanResponderTerminate: () => settle(0, 0),
  });

  return { offset, handlers, shown, close };
}

/** A browser scrolls the list, and leaves the other direction to the row. A mouse selects no text. */
const sidewaysOnly =
  Platform.OS === 'web' && ({ touchAction: 'pan-y', userSelect: 'none' } as object);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  content: { flex: 1 },
  dots: { width: 28, alignItems: 'center' },
  action: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    width: WIDTH,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    backgroundColor: COLOR_PRIMARY,
  },
  left: { left: 0 },
  right: { right: 0 },
  label: { color: COLOR_BASE_WHITE },
  pressed: { opacity: 0.8 },
});
