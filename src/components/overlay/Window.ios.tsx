import type { ReactNode } from 'react';
import { AccessibilityInfo, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

type Props = { children: ReactNode; isPassive?: boolean; isWaiting?: boolean };

let isReadOut = false;
const remember = (answer: boolean) => {
  isReadOut = answer;
};

void AccessibilityInfo.isScreenReaderEnabled()?.then(remember, () => {});
AccessibilityInfo.addEventListener('screenReaderChanged', remember);

/**
 * Lies above natively presented screens too, which a plain view can't. But VoiceOver leaves the page for
 * each new window, so while it runs, only dialogs get one.
 */
export const Window = ({ children, isPassive = false, isWaiting = false }: Props) =>
  isPassive && isReadOut ? (
    <View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
      {children}
    </View>
  ) : (
    <FullWindowOverlay unstable_accessibilityContainerViewIsModal={!isPassive && !isWaiting}>
      {children}
    </FullWindowOverlay>
  );
