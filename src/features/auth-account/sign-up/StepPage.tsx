import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ScrollViewFooter } from '@/components/ScrollViewFooter';
import { COLOR_BLACK_800, COLOR_TRANSPARENT, FONT } from '@/components/theme/tokens';
import { FormBranding } from '../FormBranding';
import { BrandingLogo } from '../sign-in/BrandingLogo';
import { FormScrollView } from '../sign-in/FormScrollView';

type Props = { explanation: string; buttons: ReactNode; children: ReactNode };

/** The frame of each sign-up step. */
export const StepPage = ({ explanation, buttons, children }: Props) => (
  <FormScrollView
    footer={
      <ScrollViewFooter style={styles.footer}>
        <View style={styles.buttons}>{buttons}</View>
        <FormBranding />
      </ScrollViewFooter>
    }
  >
    <BrandingLogo imageStyle={styles.logo} />
    <Text accessibilityRole="header" style={styles.explanation}>
      {explanation}
    </Text>
    {children}
  </FormScrollView>
);

const styles = StyleSheet.create({
  logo: { alignSelf: 'center', marginBottom: 24 },
  explanation: {
    color: COLOR_BLACK_800,
    fontFamily: FONT.bold,
    fontSize: 16,
    lineHeight: 22,
    fontWeight: 'bold',
    textAlign: 'center',
    marginBottom: 24,
  },
  footer: { backgroundColor: COLOR_TRANSPARENT, boxShadow: 'none' },
  buttons: { flexDirection: 'row', gap: 12, marginBottom: 12 },
});
