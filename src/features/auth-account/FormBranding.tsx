import { useWindowDimensions } from 'react-native';
import { Branding } from '@/components/Branding';
import { useKeyboardCover } from '@/components/overlay/keyboardCover';

/** The brand under the buttons of a form. While the keyboard is up, its room belongs to the fields. */
export function FormBranding() {
  const { height } = useWindowDimensions();
  return useKeyboardCover(height) > 0 ? null : <Branding />;
}
