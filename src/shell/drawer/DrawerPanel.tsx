import {
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
  type ComponentRef,
  type ReactNode,
} from 'react';
import {
  Animated,
  Platform,
  Pressable,
  StyleSheet,
  useWindowDimensions,
  View,
  type GestureResponderHandlers,
} from 'react-native';
import { onBackAction } from '@/components/overlay/backAction';
import { Covered } from '@/components/overlay/Covered';
import { giveUpFocus, takeFocus } from '@/components/overlay/focus';
import { ClosedContext } from '@/components/overlay/held';
import { motion } from '@/components/overlay/reducedMotion';
import { COLOR_BASE_WHITE } from '@/components/theme/tokens';
import { usePanHandlers } from '@/components/usePanHandlers';
import { hideMessage } from '@/core/flashMessage';
import { IconsWait } from './iconsWait';

type Props = {
  children: ReactNode;
  isOpen: boolean;
  canSwipe: boolean;
  overlayColor: string;
  /** Takes what the screen below needs to notice a swipe from its edge. */
  onEdgeSwipe: (handlers: GestureResponderHandlers) => void;
  onOpen: () => void;
  onClose: () => void;
};

/** How near to the edge a swipe begins that opens the drawer. */
const EDGE = 32;
/** How far the shadow of the panel reaches; the closed one casts none on the screen. */
const SHADOW = 12;
const useNativeDriver = Platform.OS !== 'web';

export function DrawerPanel({
  children,
  isOpen,
  canSwipe,
  overlayColor,
  onEdgeSwipe,
  onOpen,
  onClose,
}: Props) {
  const width = Math.min(320, useWindowDimensions().width * 0.84);
  /** 0 closed, 1 open. */
  const [progress] = useState(() => new Animated.Value(0));
  const panel = useRef<ComponentRef<typeof View>>(null);
  const handlers = useDrawerSwipe({ progress, width, isOpen, canSwipe, onOpen, onClose });

  const [wasOpen, setWasOpen] = useState(isOpen);
  if (isOpen && !wasOpen) setWasOpen(true);

  useEffect(() => {
    Animated.timing(progress, {
      toValue: isOpen ? 1 : 0,
      duration: motion(220),
      useNativeDriver,
    }).start();
  }, [isOpen, progress]);

  useEffect(() => {
    if (handlers) onEdgeSwipe(handlers);
  }, [handlers, onEdgeSwipe]);

  const close = useEffectEvent(onClose);
  useEffect(() => (isOpen ? onBackAction(() => close()) : undefined), [isOpen]);

  useLayoutEffect(() => {
    if (!isOpen) return;
    // Where entries fill the menu, a message has no place but over its head.
    hideMessage();
    const returnFocus = giveUpFocus();
    takeFocus(panel.current);
    return returnFocus;
  }, [isOpen]);

  const translateX = progress.interpolate({
    inputRange: [0, 1],
    outputRange: [-width - SHADOW, 0],
  });
  return (
    <View {...handlers} pointerEvents="box-none" style={[StyleSheet.absoluteFill, styles.frame]}>
      <Animated.View
        pointerEvents={isOpen ? 'auto' : 'none'}
        style={[StyleSheet.absoluteFill, { backgroundColor: overlayColor, opacity: progress }]}
      >
        {isOpen && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="Close menu"
            onPress={onClose}
            style={StyleSheet.absoluteFill}
          />
        )}
      </Animated.View>
      <Covered isCovered={!isOpen}>
        <Animated.View
          ref={panel}
          tabIndex={-1}
          // In a browser a name needs a role, and the panel has none.
          accessibilityLabel={Platform.OS === 'web' ? undefined : 'Menu'}
          accessibilityViewIsModal={isOpen}
          onAccessibilityEscape={onClose}
          pointerEvents={isOpen ? 'auto' : 'none'}
          style={[styles.panel, { width, transform: [{ translateX }] }]}
        >
          <ClosedContext value={!isOpen}>
            <IconsWait value={Platform.OS === 'web' && !wasOpen}>{children}</IconsWait>
          </ClosedContext>
        </Animated.View>
      </Covered>
    </View>
  );
}

type Swipe = Pick<Props, 'isOpen' | 'canSwipe' | 'onOpen' | 'onClose'> & {
  progress: Animated.Value;
  width: number;
};

/** The panel follows the finger and settles on the side to which it was moving. */
function useDrawerSwipe({ progress, width, isOpen, canSwipe, onOpen, onClose }: Swipe) {
  // A touch may be under way before this listens.
  const start = useRef(Infinity);

  const settle = (distance: number, speed: number) => {
    const way = isOpen ? -1 : 1;
    const isMeant = Math.abs(speed) > 0.5 ? speed * way > 0 : distance * way > width / 3;
    if (isMeant) return isOpen ? onClose() : onOpen();
    Animated.timing(progress, {
      toValue: isOpen ? 1 : 0,
      duration: motion(150),
      useNativeDriver,
    }).start();
  };

  return usePanHandlers({
    onStartShouldSetPanResponderCapture: ({ nativeEvent }) => {
      start.current = nativeEvent.pageX;
      return false;
    },
    // Taken before a list below the finger sees it.
    onMoveShouldSetPanResponderCapture: (_, { dx, dy }) => {
      const isAlong = isOpen ? dx < -8 : start.current < EDGE && dx > 8;
      return canSwipe && isAlong && Math.abs(dx) > Math.abs(dy) * 2;
    },
    onPanResponderMove: (_, { dx }) =>
      progress.setValue(Math.min(Math.max((isOpen ? 1 : 0) + dx / width, 0), 1)),
    onPanResponderRelease: ({ nativeEvent }, { vx }) =>
      settle(nativeEvent.pageX - start.current, vx),
    onPanResponderTerminate: () => settle(0, 0),
  });
}

const styles = StyleSheet.create({
  // In a wide window there is room beside the app, where the closed panel would be seen.
  frame: { overflow: 'hidden' },
  panel: {
    position: 'absolute',
    left: 0,
    top: 0,
    bottom: 0,
    backgroundColor: COLOR_BASE_WHITE,
    // The focus goes into the menu, not to a frame around it.
    outlineStyle: 'solid',
    outlineWidth: 0,
    boxShadow: `0 0 ${SHADOW}px rgba(0, 0, 0, 0.2)`,
  },
});
