import {
  Image,
  StyleSheet,
  useWindowDimensions,
  type ImageSourcePropType,
  type StyleProp,
  type ImageStyle,
} from 'react-native';
import { useKeyboardCover } from '@/components/overlay/keyboardCover';

type Props = { source: ImageSourcePropType; label: string; style?: StyleProp<ImageStyle> };

const HEIGHT = 200;
const SMALL = 80;
/** What the header, the fields and the buttons take. */
const FORM_HEIGHT = 455;

/** The picture at the head of a form. It makes room on a small phone and for the keyboard. */
export function FormPicture({ source, label, style }: Props) {
  const { height } = useWindowDimensions();
  const isKeyboardOpen = useKeyboardCover(height) > 0;
  const room = isKeyboardOpen ? SMALL : Math.max(height - FORM_HEIGHT, SMALL);
  return (
    <Image
      accessibilityIgnoresInvertColors
      accessibilityLabel={label}
      source={source}
      resizeMode="contain"
      style={[styles.picture, { height: Math.min(room, HEIGHT) }, style]}
    />
  );
}

const styles = StyleSheet.create({
  picture: { alignSelf: 'center', width: '100%', maxWidth: 300 },
});
