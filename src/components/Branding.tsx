import {
  Image,
  StyleSheet,
  View,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import platform from '@/Resources/Img/poweredBy.png';
import { Text } from './Text';
import { COLOR_BLACK_400 } from './theme/tokens';

type BrandingProps = {
  style?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  textStyle?: StyleProp<TextStyle>;
};

/** "Powered by" and the platform's logo, under forms. */
export const Branding = ({ style, imageStyle, textStyle }: BrandingProps) => (
  <View style={[styles.row, style]}>
    <Text size="caption" style={[styles.text, textStyle]}>
      Powered by
    </Text>
    <Image
      testID="brandingImage"
      accessibilityLabel="the platform's logo"
      source={platform}
      resizeMode="contain"
      style={[styles.picture, imageStyle]}
    />
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    marginVertical: 20,
  },
  picture: { width: 66, height: 25 },
  text: { color: COLOR_BLACK_400 },
});
