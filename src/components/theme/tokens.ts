import { Platform } from 'react-native';
import { config } from '@/core/config';

/** The colours and faces of the app. In every palette a higher step is darker. */

export const COLOR_TRANSPARENT = 'transparent';
export const COLOR_BASE_WHITE = '#ffffff';
export const COLOR_BASE_BLACK = '#000000';

export const COLOR_BLACK_100 = '#BAB9B9';
export const COLOR_BLACK_200 = '#9F9F9F';
export const COLOR_BLACK_300 = '#8D8C8C';
export const COLOR_BLACK_400 = '#797878';
export const COLOR_BLACK_500 = '#646464';
export const COLOR_BLACK_600 = '#505050';
export const COLOR_BLACK_700 = '#3C3C3C';
export const COLOR_BLACK_800 = '#282828';

export const COLOR_GREY_100 = '#F9F8F8';
export const COLOR_GREY_200 = '#F6F5F5';
export const COLOR_GREY_300 = '#F0EFEF';
export const COLOR_GREY_400 = '#EAE9E9';
export const COLOR_GREY_500 = '#E4E3E3';
export const COLOR_GREY_600 = '#E1E0E0';
export const COLOR_GREY_700 = '#dedddd';
export const COLOR_GREY_800 = '#C9C8C8';

export const COLOR_GREEN_100 = '#f3f6f5';
export const COLOR_GREEN_200 = '#dce6e2';
export const COLOR_GREEN_300 = '#BACEC6';
export const COLOR_GREEN_400 = '#769E8D';
export const COLOR_GREEN_500 = '#548671';
export const COLOR_GREEN_600 = '#436B5A';
export const COLOR_GREEN_700 = '#325043';
export const COLOR_GREEN_800 = '#21352d';

export const COLOR_RED_100 = '#FBF0F0';
export const COLOR_RED_200 = '#f5d4d2';
export const COLOR_RED_300 = '#ebaaa6';
export const COLOR_RED_400 = '#D7564D';
export const COLOR_RED_500 = '#CE2C21';
export const COLOR_RED_600 = '#a4231a';
export const COLOR_RED_700 = '#7b1a13';
export const COLOR_RED_800 = '#52110D';

export const COLOR_ORANGE_100 = '#fdf7ee';
export const COLOR_ORANGE_200 = '#fbe8cc';
export const COLOR_ORANGE_300 = '#f8d199';
export const COLOR_ORANGE_400 = '#F1A433';
export const COLOR_ORANGE_500 = '#EE8E00';
export const COLOR_ORANGE_600 = '#be7100';
export const COLOR_ORANGE_700 = '#8e5500';
export const COLOR_ORANGE_800 = '#5f3800';

export const COLOR_BLUE_100 = '#f3f3fd';
export const COLOR_BLUE_200 = '#ddddfa';
export const COLOR_BLUE_300 = '#bcbbf5';
export const COLOR_BLUE_400 = '#7978eb';
export const COLOR_BLUE_500 = '#5857e7';
export const COLOR_BLUE_600 = '#4645b8';
export const COLOR_BLUE_700 = '#34348a';
export const COLOR_BLUE_800 = '#23225c';

export const COLOR_PURPLE_100 = '#F9F1FC';
export const COLOR_PURPLE_200 = '#EED6F8';
export const COLOR_PURPLE_500 = '#AA32DE';

export const LINK_COLOR = COLOR_BLACK_100;
export const LABEL_COLOR = COLOR_BLACK_800;
export const INPUT_COLOR = COLOR_BLACK_100;
export const INPUT_TEXT_COLOR = COLOR_BLACK_800;
export const INPUT_PLACEHOLDER_COLOR = COLOR_BLACK_100;
export const ERROR_COLOR = COLOR_RED_500;

/** The brand's colour must be "#" and six digits: its tints append an opacity to it. */
export const COLOR_PRIMARY = config.colors.PRIMARY;
export const COLOR_BACKGROUND = config.colors.BACKGROUND;
export const COLOR_MEDIUM_PRIMARY = `${COLOR_PRIMARY}99`;
export const COLOR_LIGHT_PRIMARY = `${COLOR_PRIMARY}30`;
export const COLOR_SUPER_LIGHT_PRIMARY = `${COLOR_PRIMARY}10`;

export const BUTTON_DISABLED_BACKGROUND = COLOR_GREY_300;
export const BUTTON_DISABLED_TEXT_COLOR = COLOR_BLACK_500;
export const COLOR_ACTIVE_TINT = COLOR_BLUE_300;

/** Room between things, in steps of 4, and around what stands in a page, a card or a dialog. */
export const SPACE = { tiny: 4, small: 8, medium: 12, large: 16, huge: 24 };
/** The corners of fields, buttons and photos; of cards; and of what is round at its ends. */
export const RADIUS = { small: 4, medium: 8, large: 16, round: 999 };
/** The line around cards and fields, and between rows. */
export const BORDER_COLOR = COLOR_GREY_600;
export const BORDER = { borderWidth: 1, borderColor: BORDER_COLOR };
export const ROW_LINE = { borderBottomWidth: 1, borderBottomColor: BORDER_COLOR };
/** A row of a list: its parts side by side, and the line to the next one. */
export const LIST_ROW = {
  ...ROW_LINE,
  flexDirection: 'row',
  alignItems: 'center',
  gap: SPACE.medium,
} as const;

/** A browser shows its own face until ours has loaded. */
const family = (ios: string, android: string) =>
  Platform.select({ ios, web: `${android}, System`, default: android });

export const FONT = {
  handwriting: family('Adobe Handwriting Ernie', 'AdobeHandwriting-Ernie'),
  thin: family('SF Pro Display Thin', 'SFProDisplayThin'),
  light: family('SF Pro Display Light', 'SFProDisplayLight'),
  regular: family('SF Pro Display Regular', 'SFProDisplayRegular'),
  medium: family('SF Pro Display Medium', 'SFProDisplayMedium'),
  semibold: family('SF Pro Display Semibold', 'SFProDisplaySemibold'),
  bold: family('SF Pro Display Bold', 'SFProDisplayBold'),
  heavy: family('SF Pro Display Heavy', 'SFProDisplayHeavy'),
};
