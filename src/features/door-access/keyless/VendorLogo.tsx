import { Image, StyleSheet, type ImageSourcePropType } from 'react-native';
import { BORDER, COLOR_BASE_WHITE } from '@/components/theme/tokens';

type Props = { logo: ImageSourcePropType; size: number; name?: string };

/** Without a name it stands beside one, and a screen reader passes over it. */
export const VendorLogo = ({ logo, size, name }: Props) => (
  <Image
    source={logo}
    accessibilityLabel={name}
    accessible={Boolean(name)}
    style={[styles.logo, { width: size, height: size, borderRadius: size / 2 }]}
  />
);

const styles = StyleSheet.create({ logo: { ...BORDER, backgroundColor: COLOR_BASE_WHITE } });
