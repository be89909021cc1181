import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { COLOR_GREY_100 } from '@/components/theme/tokens';
import { openAddress } from '@/core/links/openAddress';
import { ResultPanel } from './ResultPanel';

export const PaymentSuccess = ({ trackingLink }: { trackingLink?: string }) => (
  <View style={styles.page}>
    <ResultPanel
      isGood
      title="Payment has been successfully processed"
      description="Congratulations! Your order has been successfully paid. Confirmation email has been sent to your email"
    />
    {trackingLink ? (
      <Button size="large" onPress={() => void openAddress(trackingLink)}>
        Track your Order
      </Button>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, gap: 24, padding: 15, backgroundColor: COLOR_GREY_100 },
});
