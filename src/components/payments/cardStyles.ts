import { Appearance, StyleSheet } from 'react-native';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_300,
  COLOR_GREY_300,
  COLOR_PRIMARY,
  RADIUS,
} from '../theme/tokens';

/** The look of the vendor's card field. */
export const themedCardStyle = {
  backgroundColor: Appearance.getColorScheme() === 'dark' ? COLOR_GREY_300 : COLOR_BASE_WHITE,
  textColor: COLOR_PRIMARY,
  placeholderColor: COLOR_BLACK_300,
  borderColor: COLOR_BLACK_300,
  borderWidth: 1,
  borderRadius: RADIUS.small,
};

export const CreditCardStyles = StyleSheet.create({
  cardAdditionalStyle: { width: '100%', height: 50, marginVertical: 10 },
});
