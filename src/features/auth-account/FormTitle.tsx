import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BLACK_800, FONT } from '@/components/theme/tokens';
import { BrandingLogo } from './sign-in/BrandingLogo';

type Props = { children: string; testID?: string; style?: StyleProp<TextStyle> };

/** The head of a form: the app's logo, and below it what to do. */
export const FormTitle = ({ children, testID, style }: Props) => (
  <>
    <BrandingLogo imageStyle={styles.logo} />
    <Text testID={testID} accessibilityRole="header" style={[styles.title, style]}>
      {children}
    </Text>
  </>
);

const styles = StyleSheet.create({
  logo: { alignSelf: 'center', marginBottom: 24 },
  title: {
    color: COLOR_BLACK_800,
    fontFamily: FONT.bold,
    fontSize: 18,
    fontWeight: 'bold',
    textAlign: 'center',
    marginBottom: 16,
  },
});
