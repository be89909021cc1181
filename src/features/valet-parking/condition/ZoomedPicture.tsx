import { useRef, useState } from 'react';
import {
  StyleSheet,
  useWindowDimensions,
  View,
  type GestureResponderEvent,
  type ViewStyle,
} from 'react-native';
import { usePanHandlers } from '@/components/usePanHandlers';
import { PictureView } from '@/components/viewers/PictureView';
import { fingersOf, moved, WHOLE, type Fingers } from './zoom';

/** How far down a finger closes it. */
const SWIPE = 80;

type Props = { uri: string; onSwipeDown: () => void };

/** A picture that two fingers enlarge and one moves. While it is whole, a swipe down closes it. */
export function ZoomedPicture({ uri, onSwipeDown }: Props) {
  const window = useWindowDimensions();
  const size = { width: window.width, height: window.height * 0.7 };
  const [view, setView] = useState(WHOLE);
  const last = useRef<Fingers>(undefined);

  const follow = ({ nativeEvent }: GestureResponderEvent) => {
    const before = last.current;
    const now = fingersOf(nativeEvent.touches, window);
    last.current = now;
    // A finger that comes or goes moves nothing by itself.
    if (before?.count === now.count) setView((known) => moved(known, before, now, size));
  };
  const handlers = usePanHandlers({
    onStartShouldSetPanResponder: () => true,
    onMoveShouldSetPanResponder: () => true,
    onPanResponderGrant: (event) => {
      last.current = undefined;
      follow(event);
    },
    onPanResponderMove: follow,
    onPanResponderRelease: (_, { dx, dy }) => {
      if (view.scale === 1 && dy > SWIPE && dy > Math.abs(dx)) onSwipeDown();
    },
  });

  const { scale, x, y } = view;
  return (
    <View {...handlers} style={[size, noBrowserZoom]}>
      <View
        pointerEvents="box-none"
        style={[styles.picture, { transform: [{ translateX: x }, { translateY: y }, { scale }] }]}
      >
        <PictureView uri={uri} isDark accessibilityLabel="The vehicle" />
      </View>
    </View>
  );
}

const noBrowserZoom = { touchAction: 'none' } as ViewStyle;

const styles = StyleSheet.create({ picture: { flex: 1 } });
