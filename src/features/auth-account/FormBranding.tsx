import { StyleSheet, useWindowDimensions } from 'react-native';
import { Branding } from '@/components/Branding';
import { useKeyboardCover } from '@/components/overlay/keyboardCover';

/** The brand under the buttons of a form. On a low page, as over a keyboard, the fields get its room. */
export function FormBranding() {
  const { height } = useWindowDimensions();
  const isCovered = useKeyboardCover(height) > 0;
  return isCovered || height < 540 ? null : <Branding style={styles.branding} />;
}

const styles = StyleSheet.create({ branding: { marginTop: 16, marginBottom: 4 } });
