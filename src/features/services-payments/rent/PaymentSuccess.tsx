import { Image, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { ScrollViewFooter } from '@/components/forms/ScrollViewFooter';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, COLOR_BLACK_600 } from '@/components/theme/tokens';
import { NavigationService, SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import picture from '@/Resources/Img/payment-success.png';

/** The good end of a payment of rent. */
export const PaymentSuccess = ({ navigation }: ScreenProps<'PAYMENTS_SUCCESS_PAYMENT'>) => (
  <View style={styles.page}>
    <View style={styles.content}>
      <Image source={picture} resizeMode="contain" style={styles.picture} />
      <Text accessibilityRole="header" size="title" style={styles.title}>
        Thank you for submitting your payment
      </Text>
      <Text size="large" style={styles.text}>
        Please allow up to 24 hours for your payment to be processed. A receipt will be emailed to
        you when processing is complete
      </Text>
    </View>
    <ScrollViewFooter style={styles.footer}>
      <Button size="large" onPress={() => NavigationService.returnTo(SCREEN_NAMES.PAYMENTS)}>
        Pay another bill
      </Button>
      <Button size="large" onPress={() => navigation.navigate(SCREEN_NAMES.APP_CALENDAR)}>
        Done
      </Button>
    </ScrollViewFooter>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR_BASE_WHITE },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 24 },
  picture: { flexShrink: 1, width: 280, height: 210 },
  title: { fontWeight: 'bold', textAlign: 'center' },
  text: { textAlign: 'center', color: COLOR_BLACK_600 },
  footer: { gap: 12 },
});
