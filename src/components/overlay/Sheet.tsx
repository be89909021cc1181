import {
  memo,
  use,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
  type ComponentRef,
  type ReactNode,
} from 'react';
import {
  Animated,
  Easing,
  Platform,
  Pressable,
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '../Button';
import { FaultBoundary } from '../FaultBoundary';
import { SteadyScrollView } from '../SteadyScrollView';
import { Text } from '../Text';
import { COLOR_BASE_BLACK, COLOR_BASE_WHITE } from '../theme/tokens';
import { AboveKeyboard } from './AboveKeyboard';
import { onBackAction } from './backAction';
import { Covered } from './Covered';
import { showFocus, takeFocus } from './focus';
import { ClosedContext, WaitingContext } from './held';
import { useKeepClear } from './keepClear';
import { motion } from './reducedMotion';
import { useSwipe } from './useSwipe';

export type SheetProps = {
  children?: ReactNode;
  /** A tap on the backdrop. Without it the backdrop and the phone's back action do nothing. */
  onBackdropPress?: () => void;
  /** The phone's back action, when it should differ from a tap on the backdrop. */
  onBackButtonPress?: () => void;
  onSwipeComplete?: () => void;
  /** "down" by default; given without a value, the card can't be swiped. */
  swipeDirection?: 'down' | null;
  /** For example "slideInUp"; by default the card fades in. */
  animationIn?: string;
  animationOut?: string;
  animationInTiming?: number;
  animationOutTiming?: number;
  backdropColor?: string;
  backdropOpacity?: number;
  /** Of the layer that places the card. */
  style?: StyleProp<ViewStyle>;
  /** Of the card. */
  contentContainerStyle?: StyleProp<ViewStyle>;
  /** Rises from the bottom edge of the screen and stays there. */
  isDocked?: boolean;
  /** Covers the whole screen, as a page does. */
  isFull?: boolean;
  /** Sits a little above the middle, as long as there is room below it. */
  isLifted?: boolean;
  /** The content brings its own list; otherwise the card scrolls what doesn't fit. */
  hasScrollableContent?: boolean;
  /** The name that screen readers say when it opens. */
  accessibilityLabel?: string;
  testID?: string;
};

type Props = SheetProps & { isVisible: boolean; onLeft: () => void };

const SPACE = 16;
const DIMMING = Platform.OS === 'ios' ? 0.8 : 0.3;

/** A card over a dimmed backdrop. It comes, follows a swipe and goes, and then tells `onLeft`. */
export function Sheet({
  children,
  isVisible,
  onLeft,
  onBackdropPress,
  onBackButtonPress = onBackdropPress,
  onSwipeComplete,
  swipeDirection,
  isFull = false,
  isDocked = isFull,
  animationIn = isDocked ? 'slideInUp' : 'fadeIn',
  animationOut = isDocked ? 'slideOutDown' : 'fadeOut',
  animationInTiming = 240,
  animationOutTiming = 180,
  backdropColor = COLOR_BASE_BLACK,
  backdropOpacity = DIMMING,
  style,
  contentContainerStyle,
  isLifted = false,
  hasScrollableContent = false,
  accessibilityLabel = 'Dialog',
  testID,
}: Props) {
  const { width, height } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const card = useRef<ComponentRef<typeof View>>(null);
  const keepClear = useKeepClear();
  const [progress] = useState(() => new Animated.Value(0));
  const isWaiting = use(WaitingContext);
  const swipe = useSwipe(swipeDirection ? onSwipeComplete : undefined);

  const reportLeft = useEffectEvent(onLeft);
  const goBack = useEffectEvent(() => onBackButtonPress?.());

  useEffect(() => {
    const animation = Animated.timing(progress, {
      toValue: isVisible ? 1 : 0,
      duration: motion(isVisible ? animationInTiming : animationOutTiming),
      easing: Easing.out(Easing.cubic),
      useNativeDriver: Platform.OS !== 'web',
    });
    animation.start(({ finished }) => {
      if (finished && !isVisible) reportLeft();
    });
    return () => animation.stop();
  }, [isVisible, progress, animationInTiming, animationOutTiming]);

  useEffect(() => {
    if (!isVisible || isWaiting) return;
    takeFocus(card.current);
    return onBackAction(() => goBack());
  }, [isVisible, isWaiting]);

  const [box, inside] = splitStyle(contentContainerStyle);
  const way = travel(isVisible ? animationIn : animationOut, width, height);
  const away = (distance: number) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [distance, 0] });

  return (
    <Covered isCovered={!isVisible}>
      {/* The dimming ends at once when the card leaves. */}
      {isVisible ? (
        <Animated.View
          style={[
            styles.backdrop,
            {
              backgroundColor: backdropColor,
              opacity: Animated.multiply(progress, backdropOpacity),
            },
          ]}
        />
      ) : null}
      <Pressable
        testID="backdrop"
        aria-hidden
        tabIndex={-1}
        style={styles.backdrop}
        onPress={onBackdropPress}
      />
      <AboveKeyboard
        style={[styles.place, isDocked && styles.bottom, style]}
        space={isFull ? 0 : SPACE}
        reachesEdge={isDocked}
      >
        <Animated.View
          ref={(view: ComponentRef<typeof View> | null) => {
            card.current = view;
            keepClear(isVisible ? view : null);
          }}
          testID={testID}
          role="dialog"
          aria-modal
          aria-label={accessibilityLabel}
          tabIndex={-1}
          onAccessibilityEscape={onBackButtonPress}
          {...swipe.handlers}
          style={[
            styles.card,
            isDocked && styles.docked,
            isFull && styles.full,
            box,
            {
              opacity: way.isFading ? progress : 1,
              transform: [
                { translateX: away(way.x) },
                { translateY: Animated.add(away(way.y), swipe.offset) },
              ],
            },
          ]}
        >
          <ClosedContext value={!isVisible}>
            <Content isClosed={!isVisible}>
              <FaultBoundary fallback={() => <Broken onClose={onBackButtonPress} />}>
                {hasScrollableContent ? (
                  <View style={[styles.inside, inside, styles.shrink]}>{children}</View>
                ) : (
                  // A tap beside its controls closes the keyboard.
                  <SteadyScrollView
                    style={styles.shrink}
                    contentContainerStyle={[styles.inside, inside]}
                    keyboardShouldPersistTaps="handled"
                    alwaysBounceVertical={false}
                    onLayout={showFocus}
                  >
                    {children}
                  </SteadyScrollView>
                )}
              </FaultBoundary>
            </Content>
          </ClosedContext>
          {isDocked ? <View style={{ height: insets.bottom }} /> : null}
        </Animated.View>
        {isLifted && (
          <View pointerEvents="none" style={[styles.spacer, { height: width * 0.45 }]} />
        )}
      </AboveKeyboard>
    </Covered>
  );
}

/** A card whose content can't be drawn. Where nothing else closes it, the rest is still in use. */
const Broken = ({ onClose }: { onClose?: () => void }) => (
  <View style={styles.inside}>
    <Text size="large">Something went wrong</Text>
    {onClose && <Button onPress={onClose}>Close</Button>}
  </View>
);

/** A leaving card keeps showing what it showed: callers often clear their data as they close. */
const Content = memo(
  ({ children }: { children: ReactNode; isClosed: boolean }) => children,
  (_, next) => next.isClosed,
);
Content.displayName = 'Content';

/** How far from its place a card starts or ends. */
function travel(animation: string, width: number, height: number) {
  if (animation.endsWith('Left')) return { x: -width, y: 0, isFading: false };
  if (animation.endsWith('Right')) return { x: width, y: 0, isFading: false };
  if (/^slide(InUp|OutDown)$/.test(animation)) return { x: 0, y: height, isFading: false };
  if (/^slide(InDown|OutUp)$/.test(animation)) return { x: 0, y: -height, isFading: false };
  return { x: 0, y: SPACE, isFading: true };
}

const INSIDE = /^(padding|align(Items|Content)|justifyContent|flex(Direction|Wrap)|.*[gG]ap$)/;

/** The card's own box stays; what arranges its content has to scroll with it. */
function splitStyle(style: StyleProp<ViewStyle>): [ViewStyle, ViewStyle] {
  const entries = Object.entries(StyleSheet.flatten(style) ?? {});
  return [
    Object.fromEntries(entries.filter(([name]) => !INSIDE.test(name))),
    Object.fromEntries(entries.filter(([name]) => INSIDE.test(name))),
  ];
}

const styles = StyleSheet.create({
  backdrop: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  place: { flex: 1, margin: 0, justifyContent: 'center' },
  bottom: { justifyContent: 'flex-end' },
  card: {
    flexShrink: 1,
    marginHorizontal: '5%',
    borderRadius: 6,
    overflow: 'hidden',
    backgroundColor: COLOR_BASE_WHITE,
    // It has the focus at first, but there is nothing to press yet.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  docked: {
    marginHorizontal: 0,
    borderRadius: 0,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
  },
  full: { flexGrow: 1, borderTopLeftRadius: 0, borderTopRightRadius: 0 },
  inside: { flexGrow: 1, padding: 26 },
  shrink: { flexShrink: 1 },
  // It gives way before the card does.
  spacer: { flexShrink: 1000 },
});
