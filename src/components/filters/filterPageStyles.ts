import { StyleSheet } from 'react-native';
import { COLOR_BASE_WHITE, COLOR_BLACK_800 } from '../theme/tokens';

export const filterPageStyles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLOR_BASE_WHITE },
  content: { flex: 1, paddingHorizontal: 20 },
  title: {
    marginVertical: 20,
    color: COLOR_BLACK_800,
    fontSize: 24,
    fontWeight: '600',
    textAlign: 'center',
  },
  footer: { paddingHorizontal: 40 },
});
