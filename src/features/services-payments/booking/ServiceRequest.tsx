import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormPage } from '@/components/forms/FormPage';
import { SendButton } from '@/components/forms/SendButton';
import { Text } from '@/components/Text';
import { COLOR_BLACK_600 } from '@/components/theme/tokens';
import { usePlaceOfNew } from '@/core/forms/drafts';
import type { Schema } from '@/core/forms/schema';
import { useForm } from '@/core/forms/useForm';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { selectPopulatedBuilding, selectUserData } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { useNow } from '@/core/time/clock';
import { calculateTotalPrice } from '@/core/utils/price';
import { PhoneNumberModal } from '@/features/auth-account';
import { bookService } from '../api';
import {
  isTimeOver,
  isWritten,
  mapPropsToValues,
  withNewestPrices,
  type BookingValues,
} from '../data/answers';
import { createServiceRequest } from '../data/serviceRequest';
import type { ServiceRecord } from '../records';
import { useServiceReward } from '../services/useServiceReward';
import { BookingStore } from '../shop/BookingStore';
import { selectServicesByCategory } from '../state/services';
import { BookingForm } from './BookingForm';
import { BookingTabs, type BookingTab } from './BookingTabs';
import { ServiceHeader } from './ServiceHeader';

type Props = Pick<ScreenProps<'Booking'>, 'navigation'> & { service: ServiceRecord };

const validationSchema = ({ questions }: ServiceRecord, now: number): Schema<BookingValues> =>
  Object.fromEntries(
    questions.map((question) => [
      question.customId,
      [
        ({ answers }) =>
          question.isRequired && answers.length === 0 && 'Please answer this question',
        (value) =>
          isTimeOver(question, value, now) && 'This time is over. Please choose another one.',
      ],
    ]),
  );

export function ServiceRequest({ service, navigation }: Props) {
  const user = useAppSelector(selectUserData);
  const building = useAppSelector(selectPopulatedBuilding);
  const store = useAppSelector(selectServicesByCategory)(service.id);
  const reward = useServiceReward();
  const [tab, setTab] = useState<BookingTab>('form');
  const [isPhoneAsked, setIsPhoneAsked] = useState(false);
  const [isSent, setIsSent] = useState(false);

  const [isCongratulated, setIsCongratulated] = useState(false);

  // The request is on its way: no way back leads to a second one. A notice may have led elsewhere.
  const isOver = useIsFocused() && isCongratulated;
  useEffect(() => {
    if (isOver) navigation.replace(SCREEN_NAMES.APP_BOOKING_SUCCESS, { bookingRequest: true });
  }, [isOver, navigation]);

  const form = useForm<BookingValues>({
    initialValues: mapPropsToValues(service),
    schema: validationSchema(service, useNow()),
    onSubmit: (values) =>
      bookService(createServiceRequest(service, withNewestPrices(service, values))),
    isUnsaved: ({ values }) => isWritten(service, values),
    draft: usePlaceOfNew(`service ${service.id}: request`),
    done: 'Your request has been received',
  });
  const send = async () => {
    if (!(await form.handleSubmit())) return;
    setIsSent(true);
    reward.complete(() => setIsCongratulated(true));
  };

  const request = () => {
    if (building?.verifyPhoneNumber && !user?.phoneVerified) setIsPhoneAsked(true);
    else void send();
  };

  return (
    <>
      <FormPage
        footerStyle={styles.footer}
        footer={
          tab === 'form' && (
            <>
              <Text size="heading" style={styles.price}>
                {service.fixedPrice
                  ? `$${service.fixedPrice}/hr`
                  : `$${calculateTotalPrice(withNewestPrices(service, form.values))}`}
              </Text>
              <SendButton
                form={form}
                style={styles.button}
                loading={form.isSubmitting || isSent}
                onPress={request}
              >
                Request service
              </SendButton>
            </>
          )
        }
        contentStyle={styles.page}
      >
        <ServiceHeader service={service} />
        <View style={styles.content}>
          {store && store.length > 0 && <BookingTabs tab={tab} onChange={setTab} />}
          {service.description ? (
            <Text size="large" style={styles.description}>
              {service.description}
            </Text>
          ) : null}
          {tab === 'form' ? (
            <BookingForm form={form} questions={service.questions} />
          ) : (
            <BookingStore serviceStore={store} service={service} />
          )}
        </View>
      </FormPage>
      <PhoneNumberModal
        phoneNumber={user?.phone}
        isVisible={isPhoneAsked}
        isSkipButtonVisible={false}
        onClose={() => setIsPhoneAsked(false)}
        onSuccess={() => {
          setIsPhoneAsked(false);
          void send();
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: { padding: 0, paddingVertical: 0 },
  content: { gap: 16, padding: 15 },
  description: { color: COLOR_BLACK_600 },
  footer: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  price: { flexShrink: 1, minWidth: '25%', fontWeight: 'bold' },
  button: { flex: 1 },
});
