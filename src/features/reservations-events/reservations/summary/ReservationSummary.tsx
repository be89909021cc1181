import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { ConfirmationModal } from '@/components/dialogs/ConfirmationModal';
import { LeaveQuestion } from '@/components/dialogs/LeaveQuestion';
import { FormPage } from '@/components/forms/FormPage';
import { Text } from '@/components/Text';
import { COLOR_GREY_800, RADIUS, SPACE } from '@/components/theme/tokens';
import { UriImage } from '@/components/UriImage';
import { showMessage } from '@/core/flashMessage';
import { getBuildingFileLink } from '@/core/links/fileLinks';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import type { CardChoice } from '@/core/payments/cardOptions';
import { useAppSelector } from '@/core/store';
import { RewardPoints } from '@/features/loyalty-rewards';
import { splitPrice } from '../../data/amenityPrices';
import {
  priceOf,
  toCalendarEntry,
  withNewest,
  type ReservationData,
} from '../../data/reservationRequest';
import { useAddToCalendar } from '../../device-calendar/useAddToCalendar';
import { selectAmenities, selectAmenityZone } from '../../state/reservations';
import { myReservationsNext } from '../myReservationsNext';
import { BookingDialog } from './BookingDialog';
import { PaymentMethod } from './PaymentMethod';
import { PromoCodeField } from './PromoCodeField';
import { ReservationFacts } from './ReservationFacts';
import { SignatureConsent } from './SignatureConsent';
import { useBooking } from './useBooking';
import { PROMO_ERRORS, usePromoCode } from './usePromoCode';
import { useReservationReward } from './useReservationReward';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    ReservationSummary: { reservationData: ReservationData };
  }
}

const LOOK = 'Please look at your promo code and the total, then reserve.';

/** What is about to be booked, and the booking itself. */
export function ReservationSummary({ navigation, route }: ScreenProps<'ReservationSummary'>) {
  const data = withNewest(route.params.reservationData, useAppSelector(selectAmenities));
  const { amenity } = data;
  const zone = useAppSelector(selectAmenityZone);
  const [card, setCard] = useState<CardChoice>();
  const [isCardComplete, setIsCardComplete] = useState(false);
  const [signature, setSignature] = useState('');
  const [isConfirming, setIsConfirming] = useState(false);
  const promo = usePromoCode();

  const fullPrice = priceOf(data, zone);
  const price = splitPrice(fullPrice, amenity.extraFee, promo.discount);
  const isFreeByDefault = fullPrice <= 0;
  const isFree = isFreeByDefault || price.isFree;
  const reward = useReservationReward(isFree);

  const phoneCalendar = useAddToCalendar({
    getEntry: () => toCalendarEntry(data, zone),
    onSaved: () => showMessage({ type: 'success', message: 'Reservation successfully added' }),
    onEnd: () =>
      booking.moveOn(
        SCREEN_NAMES.APP_CONFIRM_SUCCESS,
        myReservationsNext('Reservation Request Completed'),
      ),
  });
  const booking = useBooking(data, {
    total: price.total,
    isFree,
    card,
    promo,
    onBooked: () => reward.complete(phoneCalendar.offer),
  });

  const book = () => {
    setIsConfirming(false);
    void booking.pay(signature);
  };
  const reserve = async () => {
    if (promo.isWaiting) {
      // Whoever has typed a code wants it to count, and has to see what is left to pay.
      const problem = PROMO_ERRORS[await promo.apply()];
      if (!navigation.isFocused()) return;
      showMessage({ type: problem ? 'warning' : 'info', message: problem ?? LOOK });
    } else if (isFree) book();
    else setIsConfirming(true);
  };
  const canPay = isFree || card === 'old' || (card === 'new' && isCardComplete);
  const isSigned = !amenity.isSignatureRequired || signature !== '';

  return (
    <FormPage
      contentStyle={styles.content}
      footer={
        <Button
          size="large"
          disabled={!canPay || !isSigned}
          loading={promo.isChecking || booking.isSending || booking.isOver}
          onPress={() => void reserve()}
        >
          Reserve
        </Button>
      }
    >
      <View style={styles.header}>
        <UriImage uri={getBuildingFileLink(amenity.image)} style={styles.picture} />
        <Text size="heading" numberOfLines={1} accessibilityRole="header" style={styles.name}>
          {amenity.name}
        </Text>
        {reward.isAvailableRewardPoints && (
          <RewardPoints {...reward.isAvailableRewardPoints.activity} />
        )}
      </View>
      <ReservationFacts data={data} price={price} discount={promo.discount} />
      {!isFree && <PaymentMethod choice={card} onChoose={setCard} onEntry={setIsCardComplete} />}
      {!isFreeByDefault && <PromoCodeField promo={promo} />}
      {amenity.isSignatureRequired && (
        <SignatureConsent amenity={amenity} signature={signature} onSign={setSignature} />
      )}
      <ConfirmationModal
        isVisible={isConfirming}
        headerText="Confirm Your Reservation"
        contentText="This charge will appear as “CorvanOS” on your card statement."
        confirmButtonText="Confirm and Pay"
        onConfirm={book}
        onCancel={() => setIsConfirming(false)}
      />
      <LeaveQuestion isUnsaved={signature !== '' && !booking.isSending && !booking.isOver} />
      <BookingDialog booking={booking} isFree={isFree} />
      {phoneCalendar.dialogs}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  content: { gap: SPACE.large },
  header: { flexDirection: 'row', alignItems: 'center', gap: SPACE.medium },
  picture: { width: 60, height: 60, borderRadius: RADIUS.medium, backgroundColor: COLOR_GREY_800 },
  name: { flex: 1, fontWeight: '600' },
});
