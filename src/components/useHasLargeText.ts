import { useWindowDimensions } from 'react-native';

/** Whether the phone's text is so large that hardly two words fit beside each other. */
export function useHasLargeText() {
  const { width, fontScale } = useWindowDimensions();
  return width / fontScale < 260;
}
