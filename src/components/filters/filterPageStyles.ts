/*
 * Styles shared by the filter and sort pages, whose content fills the room left above the footer.
 */
import { StyleSheet } from 'react-native';
import { COLOR_BASE_WHITE } from '../theme/tokens';

export const filterPageStyles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLOR_BASE_WHITE },
  content: { flex: 1, paddingHorizontal: 20 },
  title: {
    marginVertical: 20,
    fontWeight: '600',
    textAlign: 'center',
  },
});
