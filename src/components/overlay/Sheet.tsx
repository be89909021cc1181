import {
  memo,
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
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { COLOR_BASE_BLACK, COLOR_BASE_WHITE } from '../theme/tokens';
import { AboveKeyboard } from './AboveKeyboard';
import { onBackAction } from './backAction';
import { takeFocus } from './focus';
import { motion } from './reducedMotion';
import { useSwipe, type SwipeDirection } from './useSwipe';

export type SheetProps = {
  children?: ReactNode;
  /** A tap on the backdrop. Without it the backdrop and the phone's back action do nothing. */
  onBackdropPress?: () => void;
  /** The phone's back action, when it should differ from a tap on the backdrop. */
  onBackButtonPress?: () => void;
  onSwipeComplete?: () => void;
  /** "down" by default; given without a value, the card can't be swiped. */
  swipeDirection?: SwipeDirection | null;
  /** The content's own scrolling goes before the swipe. */
  propagateSwipe?: boolean;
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
  /** The content brings its own list; otherwise the card scrolls what doesn't fit. */
  hasScrollableContent?: boolean;
  accessibilityLabel?: string;
  testID?: string;
};

type Props = SheetProps & { isVisible: boolean; onLeft: () => void };

/** A card over a dimmed backdrop. It comes, follows a swipe and goes, and then tells `onLeft`. */
export function Sheet({
  children,
  isVisible,
  onLeft,
  onBackdropPress,
  onBackButtonPress = onBackdropPress,
  onSwipeComplete,
  swipeDirection,
  propagateSwipe = false,
  animationIn = 'fadeIn',
  animationOut = 'fadeOut',
  animationInTiming = 240,
  animationOutTiming = 180,
  backdropColor = COLOR_BASE_BLACK,
  backdropOpacity = Platform.OS === 'ios' ? 0.8 : 0.3,
  style,
  contentContainerStyle,
  hasScrollableContent = false,
  accessibilityLabel,
  testID,
}: Props) {
  const { width, height } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const card = useRef<ComponentRef<typeof View>>(null);
  const [progress] = useState(() => new Animated.Value(0));
  const swipe = useSwipe(swipeDirection, onSwipeComplete, propagateSwipe || hasScrollableContent);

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
    takeFocus(card.current);
    return onBackAction(() => goBack());
  }, []);

  const isAtBottom = StyleSheet.flatten(style)?.justifyContent === 'flex-end';
  const [box, inside] = splitStyle(contentContainerStyle);
  const from = start(isVisible ? animationIn : animationOut);
  const away = (distance: number) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [distance, 0] });
  const translateX = away(from.x * width);
  const translateY = away(from.y * height);

  return (
    <View style={styles.fill} pointerEvents={isVisible ? 'auto' : 'none'}>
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
        focusable={false}
        style={styles.backdrop}
        onPress={onBackdropPress}
      />
      <AboveKeyboard reachesEdge={isAtBottom}>
        <View style={[styles.place, style]} pointerEvents="box-none">
          <Animated.View
            ref={card}
            testID={testID}
            role="dialog"
            aria-modal
            aria-label={accessibilityLabel}
            tabIndex={-1}
            onAccessibilityEscape={onBackButtonPress}
            {...swipe.handlers}
            style={[
              styles.card,
              box,
              {
                opacity: from.x || from.y ? 1 : progress,
                transform: [
                  {
                    translateX: swipe.isSideways
                      ? Animated.add(translateX, swipe.offset)
                      : translateX,
                  },
                  {
                    translateY: swipe.isSideways
                      ? translateY
                      : Animated.add(translateY, swipe.offset),
                  },
                ],
              },
            ]}
          >
            <Content isLeaving={!isVisible}>
              {hasScrollableContent ? (
                <View style={[styles.inside, inside, styles.shrink]}>{children}</View>
              ) : (
                // A tap beside its controls closes the keyboard.
                <ScrollView
                  style={styles.shrink}
                  contentContainerStyle={[styles.inside, inside]}
                  keyboardShouldPersistTaps="handled"
                  alwaysBounceVertical={false}
                >
                  {children}
                </ScrollView>
              )}
            </Content>
            {isAtBottom ? <View style={{ height: insets.bottom }} /> : null}
          </Animated.View>
        </View>
      </AboveKeyboard>
    </View>
  );
}

/** A leaving card keeps showing what it showed: callers often clear their data as they close. */
const Content = memo(
  ({ children }: { children: ReactNode; isLeaving: boolean }) => children,
  (_, next) => next.isLeaving,
);
Content.displayName = 'Content';

/** Where a card comes from or goes to, in screens. */
function start(animation: string) {
  if (animation.endsWith('Left')) return { x: -1, y: 0 };
  if (animation.endsWith('Right')) return { x: 1, y: 0 };
  if (animation === 'slideInUp' || animation === 'slideOutDown') return { x: 0, y: 1 };
  if (animation === 'slideInDown' || animation === 'slideOutUp') return { x: 0, y: -1 };
  return { x: 0, y: 0 };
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
  fill: { flex: 1 },
  backdrop: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  place: { flex: 1, margin: 0, justifyContent: 'center' },
  card: {
    maxHeight: '100%',
    marginHorizontal: '5%',
    borderRadius: 6,
    overflow: 'hidden',
    backgroundColor: COLOR_BASE_WHITE,
  },
  inside: { flexGrow: 1, padding: 26 },
  shrink: { flexShrink: 1 },
});
