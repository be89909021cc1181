import { Image, StyleSheet, type ImageStyle, type StyleProp } from 'react-native';
import logo from '@/Resources/Img/logo.png';

/** The app's logo, at the head of every sign-in form. */
export const BrandingLogo = ({ imageStyle }: { imageStyle?: StyleProp<ImageStyle> }) => (
  <Image
    accessibilityIgnoresInvertColors
    accessibilityLabel="Logo"
    source={logo}
    resizeMode="contain"
    style={[styles.logo, imageStyle]}
  />
);

const styles = StyleSheet.create({ logo: { width: 230, height: 88 } });
