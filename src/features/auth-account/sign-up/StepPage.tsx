import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollViewFooter } from '@/components/ScrollViewFooter';
import { COLOR_TRANSPARENT } from '@/components/theme/tokens';
import { FormBranding } from '../FormBranding';
import { FormTitle } from '../FormTitle';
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
    <FormTitle style={styles.explanation}>{explanation}</FormTitle>
    {children}
  </FormScrollView>
);

const styles = StyleSheet.create({
  explanation: { fontSize: 16, lineHeight: 22, marginBottom: 24 },
  footer: { backgroundColor: COLOR_TRANSPARENT, boxShadow: 'none' },
  buttons: { flexDirection: 'row', gap: 12, marginBottom: 12 },
});
