import { useEffect, useState } from 'react';
import { AccessibilityInfo, Animated, Easing, Platform, StyleSheet, View } from 'react-native';
import { useFlashMessage } from '@/core/flashMessage';
import { BottomNotification } from './BottomNotification';
import { AboveKeyboard } from './overlay/AboveKeyboard';
import { useLayers } from './overlay/layers';
import { motion } from './overlay/reducedMotion';
import { Window } from './overlay/Window';

/** Slides the current flash message in and out at the bottom of the screen, above everything. */
export function FlashMessageHost() {
  const message = useFlashMessage();
  const uppermost = useLayers().at(-1)?.id;
  const [drawn, setDrawn] = useState(message);
  const [progress] = useState(() => new Animated.Value(0));
  if (message && message !== drawn) setDrawn(message);

  useEffect(() => {
    const animation = Animated.timing(progress, {
      toValue: message ? 1 : 0,
      duration: motion(220),
      easing: Easing.out(Easing.cubic),
      useNativeDriver: Platform.OS !== 'web',
    });
    animation.start(({ finished }) => {
      if (finished && !message) setDrawn(null);
    });
    return () => animation.stop();
  }, [message, progress]);

  useEffect(() => {
    // The other platforms read out what changes in the live region below.
    if (message && Platform.OS === 'ios') {
      AccessibilityInfo.announceForAccessibility(message.message);
    }
  }, [message]);

  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [80, 0] });
  const content = (
    <AboveKeyboard style={styles.bottom}>
      <View pointerEvents="box-none" aria-live="polite">
        {drawn ? (
          <Animated.View
            pointerEvents="box-none"
            style={{ opacity: progress, transform: [{ translateY }] }}
          >
            <BottomNotification message={drawn} />
          </Animated.View>
        ) : null}
      </View>
    </AboveKeyboard>
  );

  // An empty window of its own would still lie over an iPhone's screens.
  if (Platform.OS === 'ios' && !drawn) return null;
  // There the window that came last is on top: it comes anew when a dialog opens.
  return (
    <Window key={uppermost} isPassive>
      {content}
    </Window>
  );
}

const styles = StyleSheet.create({
  bottom: { justifyContent: 'flex-end' },
});
