import { StyleSheet } from 'react-native';
import { COLOR_GREY_500 } from '@/components/theme/tokens';

/** What the blocks of the chats' first page have in common. */
export const sectionStyles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 56,
    paddingHorizontal: 12,
    borderBottomWidth: 1,
    borderBottomColor: COLOR_GREY_500,
  },
  title: { flexShrink: 1, minWidth: 0, fontWeight: '600' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 68,
    padding: 12,
    borderBottomWidth: 1,
    borderBottomColor: COLOR_GREY_500,
  },
});
