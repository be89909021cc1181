import {
  Image,
  StyleSheet,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
} from 'react-native';

type Props = { source: ImageSourcePropType; label: string; style?: StyleProp<ImageStyle> };

/**
 * The picture at the head of a form. It takes the room that the form leaves, so the page's content
 * must fill the page (`flexGrow`).
 */
export const FormPicture = ({ source, label, style }: Props) => (
  <Image
    accessibilityIgnoresInvertColors
    accessibilityLabel={label}
    source={source}
    resizeMode="contain"
    style={[styles.picture, style]}
  />
);

const styles = StyleSheet.create({
  picture: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: 300,
    flexGrow: 1,
    flexBasis: 80,
    height: 80,
    maxHeight: 200,
  },
});
