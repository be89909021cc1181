import { useEffect, useLayoutEffect, useRef, useState, type ComponentRef } from 'react';
import { Animated, Easing, Platform, StyleSheet, View } from 'react-native';
import { useFlashMessage } from '@/core/flashMessage';
import { BottomNotification } from './BottomNotification';
import { AboveKeyboard } from './overlay/AboveKeyboard';
import { roomToKeep } from './overlay/keepClear';
import { useLayers } from './overlay/layers';
import { placeOf } from './overlay/placeOf';
import { motion } from './overlay/reducedMotion';
import { Window } from './overlay/Window';
import { readOut } from './readOut';

/** How often the message looks whether a screen, a sheet or the keyboard has moved under it. */
const LOOK_AGAIN = 250;
/** The answer that it tells of often closes a dialog, too. It shows when that no longer counts. */
const MOMENT = 50;
/** A phone's screen reader first names the page or dialog that the same answer has led to. */
const NAMING = 800;

/** Slides the current flash message in and out at the bottom of the screen, above everything. */
export function FlashMessageHost() {
  const message = useFlashMessage();
  const uppermost = useLayers().at(-1)?.id;
  const [drawn, setDrawn] = useState({ message, number: 0 });
  const [progress] = useState(() => new Animated.Value(0));
  const [room, setRoom] = useState(0);
  const zone = useRef<ComponentRef<typeof View>>(null);
  const card = useRef<ComponentRef<typeof View>>(null);
  if (message && message !== drawn.message) setDrawn({ message, number: drawn.number + 1 });

  // Before the new text is seen in the place of the old one.
  useLayoutEffect(() => {
    if (message) progress.setValue(0);
  }, [message, progress]);
  // A dialog that opens or closes draws the message anew, which ends its animation half way.
  useLayoutEffect(() => {
    const animation = Animated.timing(progress, {
      toValue: message ? 1 : 0,
      duration: motion(220),
      delay: message ? MOMENT : 0,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: Platform.OS !== 'web',
    });
    animation.start(({ finished }) => {
      if (finished && !message) setDrawn((before) => ({ ...before, message: null }));
    });
    return () => animation.stop();
  }, [message, progress, uppermost]);

  useEffect(() => {
    if (!message) return;
    const timer = setTimeout(readOut, NAMING, message.message);
    return () => clearTimeout(timer);
  }, [message]);

  useEffect(() => {
    if (!message) return;
    const look = () =>
      placeOf(zone.current, (within) =>
        placeOf(card.current, ({ height }) => setRoom(roomToKeep(within, height))),
      );
    const first = setTimeout(look, MOMENT);
    const timer = setInterval(look, LOOK_AGAIN);
    return () => {
      clearTimeout(first);
      clearInterval(timer);
    };
  }, [message]);

  // No further than its margin: further down it would pass over the button that it leaves free.
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [12, 0] });
  const content = (
    <AboveKeyboard>
      <View
        ref={zone}
        pointerEvents="box-none"
        aria-live={Platform.OS === 'web' ? 'polite' : undefined}
        style={styles.zone}
      >
        {drawn.message ? (
          <Animated.View
            // A new one is read out even when it says the same.
            key={drawn.number}
            ref={card}
            pointerEvents="box-none"
            style={{ opacity: progress, marginBottom: room, transform: [{ translateY }] }}
          >
            <BottomNotification message={drawn.message} />
          </Animated.View>
        ) : null}
      </View>
    </AboveKeyboard>
  );

  // An empty window of its own would still lie over an iPhone's screens.
  if (Platform.OS === 'ios' && !drawn.message) return null;
  // There the window that came last is on top: it comes anew when a dialog opens.
  return (
    <Window key={uppermost} isPassive>
      {content}
    </Window>
  );
}

const styles = StyleSheet.create({ zone: { flex: 1, justifyContent: 'flex-end' } });
