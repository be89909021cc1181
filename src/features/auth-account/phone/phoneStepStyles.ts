import { StyleSheet } from 'react-native';
import { COLOR_BLACK_500, COLOR_BLACK_800, FONT } from '@/components/theme/tokens';

/** What the steps of the phone verification have in common. */
export const phoneStepStyles = StyleSheet.create({
  title: {
    color: COLOR_BLACK_800,
    fontFamily: FONT.bold,
    fontSize: 20,
    lineHeight: 26,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  text: {
    marginTop: 8,
    color: COLOR_BLACK_500,
    fontSize: 15,
    lineHeight: 21,
    textAlign: 'center',
  },
  field: { marginTop: 16, marginBottom: 8 },
});
