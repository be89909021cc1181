import { CreditCardIcon } from 'phosphor-react-native/src/icons/CreditCard';
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { BusyCover } from '@/components/payments/BusyCover';
import { PaymentDialog } from '@/components/payments/PaymentDialog';
import { MultiChoiceList } from '@/components/pickers/MultiChoiceList';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_600,
  COLOR_GREY_100,
  COLOR_GREY_800,
  RADIUS,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { showMessage } from '@/core/flashMessage';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { cardOptions, type CardChoice } from '@/core/payments/cardOptions';
import { useSubmit } from '@/core/requests/useSubmit';
import { updateUserCreditCardWithToken } from '@/core/session/actions';
import { selectCreditCardData } from '@/core/session/state';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { totalOf } from '../data/foodOrder';
import {
  selectDeliveryOrderId,
  selectFoodDeliveryData,
  selectOrderPriceInfo,
} from '../state/foodDelivery';
import { CancelOrderModal } from './CancelOrderModal';
import { CreditCardModal } from './CreditCardModal';
import { OrderExpired } from './OrderExpired';
import { OrderSummary } from './OrderSummary';
import { OrderTimer } from './OrderTimer';
import { PaymentSuccess } from './PaymentSuccess';
import { useFoodPayment } from './useFoodPayment';

/** An order of food, and five minutes to pay it. */
export function FoodDeliveryCheckout() {
  const dispatch = useAppDispatch();
  const card = useAppSelector(selectCreditCardData);
  // What the resident sees is what they pay, whatever happens to the stored order.
  const [orderId] = useState(useAppSelector(selectDeliveryOrderId));
  const [items] = useState(useAppSelector(selectFoodDeliveryData));
  const [price] = useState(useAppSelector(selectOrderPriceInfo));
  const [choice, setChoice] = useState<CardChoice>();
  // A browser's way forward leads here, too, when there is another order by now, or none.
  const [isExpired, setIsExpired] = useState(!orderId || price.orderPrice === 0);
  const [openDialog, setOpenDialog] = useState<'card' | 'cancel'>();
  const { payment, placed, forget } = useFoodPayment(totalOf(price));

  const saving = useSubmit(
    async (token: string) => {
      setOpenDialog(undefined);
      await dispatch(updateUserCreditCardWithToken(token));
      setChoice('old');
      showMessage({ type: 'success', message: 'The card was successfully added.' });
    },
    { fallback: 'Failed to save credit card' },
  );

  const expire = () => {
    forget();
    setOpenDialog(undefined);
    setIsExpired(true);
  };

  if (placed) return <PaymentSuccess trackingLink={placed.trackingLink} />;
  const options = cardOptions(card);
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <OrderTimer
        isExpired={isExpired}
        handleCancelOrder={() => setOpenDialog('cancel')}
        expireCallback={expire}
        isPaymentProcessing={saving.isSubmitting || payment.isSending || payment.isOver}
      />
      {isExpired || !orderId ? (
        <OrderExpired />
      ) : (
        <>
          <OrderSummary items={items} price={price} />
          <Text accessibilityRole="header" size="heading" style={styles.title}>
            Payment Method
          </Text>
          <MultiChoiceList
            data={options}
            selectedOptions={options.filter(({ value }) => value === choice)}
            onSelectCallback={([{ value }]) => setChoice(value)}
          />
          {choice === 'new' && (
            <Touchable onPress={() => setOpenDialog('card')} style={styles.add}>
              <CreditCardIcon size={24} color={COLOR_BLACK_600} />
              <Text style={styles.addText}>
                {'XXXX XXXX XXXX XXXX - '}
                <Text style={styles.medium}>Click to Add</Text>
              </Text>
            </Touchable>
          )}
          <Button
            size="large"
            disabled={choice !== 'old' || !card || payment.isOver}
            onPress={() => void payment.pay(orderId)}
          >
            Next
          </Button>
        </>
      )}
      <CreditCardModal
        isVisible={openDialog === 'card'}
        onConfirm={saving.submit}
        onCancel={() => setOpenDialog(undefined)}
      />
      <CancelOrderModal
        isVisible={openDialog === 'cancel'}
        onConfirm={() => {
          setOpenDialog(undefined);
          forget();
          NavigationService.returnTo(SCREEN_NAMES.HOME_PAGE);
        }}
        onCancel={() => setOpenDialog(undefined)}
      />
      <BusyCover isVisible={saving.isSubmitting} text="Saving your card" />
      <PaymentDialog payment={payment} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR_GREY_100 },
  content: { gap: 16, padding: 15 },
  title: { fontWeight: '600' },
  add: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 48,
    paddingHorizontal: 15,
    borderWidth: 1,
    borderColor: COLOR_GREY_800,
    borderRadius: RADIUS.small,
    backgroundColor: COLOR_BASE_WHITE,
  },
  addText: { flexShrink: 1 },
  medium: { fontWeight: '500' },
});
