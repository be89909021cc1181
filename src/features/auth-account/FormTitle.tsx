import { StyleSheet, useWindowDimensions } from 'react-native';
import { Text, type TextProps } from '@/components/Text';
import { BrandingLogo } from './sign-in/BrandingLogo';

/** The app's logo above a form. On a small phone it leaves the room to the fields. */
export function FormLogo() {
  const isLow = useWindowDimensions().height < 640;
  return <BrandingLogo imageStyle={[styles.logo, isLow && styles.smallLogo]} />;
}

/** What to do here. Its lines break where they are told to, unless the phone is too narrow. */
export function FormTitle({ children, style, ...rest }: TextProps & { children: string }) {
  const isNarrow = useWindowDimensions().width < 360;
  return (
    <Text accessibilityRole="header" size="heading" {...rest} style={[styles.title, style]}>
      {isNarrow ? children.replace(/\s*\n\s*/g, ' ') : children}
    </Text>
  );
}

const styles = StyleSheet.create({
  logo: { alignSelf: 'center', marginBottom: 16 },
  smallLogo: { height: 56, marginBottom: 8 },
  title: { fontWeight: 'bold', textAlign: 'center', marginBottom: 16 },
});
