import { AccessibilityInfo, Platform } from 'react-native';

/** A phone's screen reader says it after what it is saying. Browsers read out what changes in a live region. */
export function readOut(text: string) {
  if (Platform.OS === 'web') return;
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
}
