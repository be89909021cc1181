import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View, type GestureResponderEvent } from 'react-native';
import { useFlashMessage } from '@/core/flashMessage';
import { endPhoneWindow, useHasPhoneWindow } from '@/core/utils/phoneWindow';
import { followKeys } from '@/platform/keys';
import { lazyComponent } from '../lazyComponent';
import { useIdle } from '../useIdle';
import { Covered } from './Covered';
import { swallowPresses, useLayers, useShield } from './layers';
import { Window } from './Window';

const FlashMessageHost = lazyComponent(
  () => import('../FlashMessageHost').then((module) => module.FlashMessageHost),
  { isPart: true },
);

followKeys();

/**
 * Wraps the app's screens and draws all dialogs, sheets and menus above them, and the flash message
 * above those. What lies under a dialog is out of reach for the keyboard and for screen readers.
 */
export function LayerHost({ children }: { children?: ReactNode }) {
  const layers = useLayers();
  const upmost = layers.findLastIndex(({ isWaiting }) => !isWaiting);
  const isIdle = useIdle();
  const hasMessage = useFlashMessage() !== null;
  const hasPhoneWindow = useHasPhoneWindow();

  return (
    <>
      <Covered isCovered={upmost >= 0}>{children}</Covered>
      {layers.map(({ id, isWaiting, content }, index) => (
        <Window key={id} isWaiting={isWaiting}>
          <Covered isCovered={index < upmost} isHidden={isWaiting}>
            <Fragment>{content}</Fragment>
          </Covered>
        </Window>
      ))}
      {hasPhoneWindow && layers.length > 0 && (
        // Whoever touches the app has closed it, though the photo may still come from the cloud.
        <View
          collapsable={false}
          style={StyleSheet.absoluteFill}
          onStartShouldSetResponder={() => true}
          onResponderGrant={endPhoneWindow}
        />
      )}
      <PressShield />
      {(isIdle || hasMessage) && <FlashMessageHost />}
    </>
  );
}

const FINGER = 44;

const fingerOf = ({ nativeEvent: { locationX, locationY } }: GestureResponderEvent) => ({
  left: locationX - FINGER / 2,
  top: locationY - FINGER / 2,
  width: FINGER,
  height: FINGER,
});

/** Takes the presses that must hit nothing. */
function PressShield() {
  const shield = useShield();
  if (!shield) return null;
  const { time, place } = shield;
  return (
    <Window isPassive>
      <View
        testID="pressShield"
        collapsable={false}
        style={place ? [styles.place, place] : styles.shield}
        onStartShouldSetResponder={() => true}
        // Whoever goes on pressing in one place hasn't looked yet.
        onResponderGrant={(event) => swallowPresses(time, place ?? fingerOf(event))}
      />
    </Window>
  );
}

const styles = StyleSheet.create({ shield: { flex: 1 }, place: { position: 'absolute' } });
