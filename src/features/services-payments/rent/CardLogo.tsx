import { CreditCardIcon } from 'phosphor-react-native/src/icons/CreditCard';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_600,
  COLOR_GREY_800,
  RADIUS,
} from '@/components/theme/tokens';

/** The mark of a card's brand, or any card. */
export function CardLogo({ brand }: { brand: string }) {
  switch (brand) {
    case 'Visa':
      return (
        <View style={styles.logo}>
          <Text allowFontScaling={false} style={[styles.word, styles.visa]}>
            VISA
          </Text>
        </View>
      );
    case 'American Express':
      return (
        <View style={[styles.logo, styles.amex]}>
          <Text allowFontScaling={false} style={styles.word}>
            AMEX
          </Text>
        </View>
      );
    case 'Mastercard':
      return (
        <View style={styles.logo}>
          <View style={styles.disc} />
          <View style={[styles.disc, styles.second]} />
        </View>
      );
    default:
      return <CreditCardIcon size={36} color={COLOR_BLACK_600} />;
  }
}

const styles = StyleSheet.create({
  logo: {
    width: 36,
    height: 24,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: COLOR_GREY_800,
    borderRadius: RADIUS.small,
    backgroundColor: COLOR_BASE_WHITE,
  },
  amex: { borderColor: '#2E77BC', backgroundColor: '#2E77BC' },
  word: { fontSize: 10, lineHeight: 14, fontWeight: 'bold', color: COLOR_BASE_WHITE },
  visa: { fontSize: 11, fontStyle: 'italic', color: '#1A1F71' },
  disc: { width: 14, height: 14, borderRadius: RADIUS.round, backgroundColor: '#EB001B' },
  second: { marginLeft: -5, backgroundColor: '#F79E1B', opacity: 0.85 },
});
