import { COLOR_BASE_WHITE, COLOR_BLACK_200, FONT, INPUT_TEXT_COLOR } from './tokens';

/** What small controls have in common wherever they stand. */
export const componentTheme = {
  Badge: {
    base: {
      alignSelf: 'flex-start',
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: COLOR_BLACK_200,
    },
    text: { color: COLOR_BASE_WHITE, paddingHorizontal: 3, textAlign: 'center' },
  },
  Input: {
    base: { color: INPUT_TEXT_COLOR, fontFamily: FONT.regular, fontSize: 15, paddingHorizontal: 5 },
  },
  Textarea: { base: { textAlignVertical: 'top' } },
} as const;
