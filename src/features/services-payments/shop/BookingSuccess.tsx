import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import { ScrollViewFooter } from '@/components/forms/ScrollViewFooter';
import { SuccessAnimation } from '@/components/icons/SuccessAnimation';
import { LinkedText } from '@/components/LinkedText';
import { Text } from '@/components/Text';
import { COLOR_GREY_500 } from '@/components/theme/tokens';
import { config } from '@/core/config';
import { NavigationService, SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { useOnReturn } from '@/core/requests/useOnReturn';
import { selectCreditCardData } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { useBackButtonOff } from '../cards/useBackButtonOff';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    /** Without parameters, a package was bought. */
    BookingSuccess: { bookingRequest: boolean } | undefined;
  }
}

/** The end of a service request or of a purchase. */
export function BookingSuccess({ navigation, route }: ScreenProps<'BookingSuccess'>) {
  const card = useAppSelector(selectCreditCardData);
  const isRequest = route.params?.bookingRequest;
  const [isLeaving, setIsLeaving] = useState(false);
  useBackButtonOff();
  useOnReturn(() => setIsLeaving(false));

  // Whoever has no card yet is asked for one before the service takes place.
  const leave = () => {
    setIsLeaving(true);
    if (card) NavigationService.returnTo(SCREEN_NAMES.APP_SERVICES);
    else navigation.navigate(SCREEN_NAMES.APP_BOOKING_PAYMENT);
  };

  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        <Card style={styles.card}>
          <SuccessAnimation />
          <Text accessibilityRole="header" size="heading" style={styles.title}>
            {isRequest ? 'Your request has been received' : 'Your purchase is complete. Thank you!'}
          </Text>
          <Text size="large" style={styles.text}>
            {isRequest
              ? 'Our services concierge will contact you soon. All questions may be emailed to'
              : 'For any questions please email'}
          </Text>
          <LinkedText size="large" style={styles.text}>
            {config.SUPPORT_EMAIL}
          </LinkedText>
        </Card>
      </ScrollView>
      <ScrollViewFooter>
        <Button size="large" loading={isLeaving} onPress={leave}>
          Back to services
        </Button>
      </ScrollViewFooter>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR_GREY_500 },
  content: { padding: 20 },
  card: { alignItems: 'center', gap: 12 },
  title: { fontWeight: 'bold', textAlign: 'center' },
  text: { textAlign: 'center' },
});
