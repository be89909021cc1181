import { SCREEN_NAMES } from '@/core/navigation';
import type { CardChoice } from '@/core/payments/cardOptions';
import { createCardToken } from '@/core/payments/createCardToken';
import { usePayment } from '@/core/payments/usePayment';
import { askAgain } from '@/core/requests/askAgain';
import { followUp } from '@/core/requests/followUp';
import { getUserCreditCard } from '@/core/session/actions';
import { selectCreditCardData } from '@/core/session/state';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { serverNow } from '@/core/time/clock';
import { splitPrice } from '../../data/amenityPrices';
import {
  createReservationRequest,
  getBookingProblem,
  isBookingOf,
  priceOf,
  withNewest,
  type ReservationData,
} from '../../data/reservationRequest';
import {
  addBooking,
  getAmenitiesData,
  getMyBookingsData,
  selectAmenityZone,
  selectMyBookings,
} from '../../state/reservations';
import type { PromoCode } from './usePromoCode';

const {
  APP_RESERVATIONS,
  APP_MY_BOOKINGS,
  APP_RESERVATION_CALENDAR,
  APP_RESERVATION_TIMER,
  APP_RESERVATION_QUESTIONS,
  APP_RESERVATION_SUMMARY,
} = SCREEN_NAMES;

type Options = {
  total: number;
  /** Nothing to pay, so there is no card. */
  isFree: boolean;
  card?: CardChoice;
  promo: PromoCode;
  onBooked: () => void;
};

/** Sends a booking, paid or free: either is made once, whatever becomes of the answer. */
export function useBooking(data: ReservationData, options: Options) {
  const { total, isFree, card, promo, onBooked } = options;
  const dispatch = useAppDispatch();
  const zone = useAppSelector(selectAmenityZone);
  const savedCard = useAppSelector(selectCreditCardData);
  const known = useAppSelector(selectMyBookings);
  const usedCard = isFree || card === 'new' ? undefined : savedCard?.id;

  const totalOf = (booked: ReservationData, discount: number) =>
    splitPrice(priceOf(booked, zone), booked.amenity.extraFee, discount).total;
  const lookAtAmenity = async () => {
    const newest = withNewest(data, await dispatch(getAmenitiesData()));
    const problem = getBookingProblem(newest, zone, serverNow());
    return { price: totalOf(newest, promo.discount), problem };
  };
  const lookAtPromo = async () => ({ price: totalOf(data, await promo.lookAgain()) });

  const payment = usePayment({
    shown: { price: total, card: usedCard },
    look: () => [lookAtAmenity(), lookAtPromo()],
    send: async (signature: string) => {
      const cardToken = !isFree && card === 'new' ? await createCardToken() : usedCard;
      const given = { total, signature, promoCode: promo.code, cardToken };
      const request = createReservationRequest(data, zone, given);
      return dispatch(addBooking(data.amenity, request));
    },
    findLost: async () => {
      const isIt = isBookingOf(data, zone);
      const isNew = ({ id }: { id: number }) => !known.some((booking) => booking.id === id);
      const bookings = await dispatch(getMyBookingsData());
      return bookings.find((booking) => isIt(booking) && isNew(booking));
    },
    onAccepted: () => {
      void followUp('The saved card could not be read back', () => dispatch(getUserCreditCard()));
      onBooked();
    },
    offlineText: isFree ? 'You are offline. Nothing was booked.' : undefined,
    closing: [
      APP_RESERVATION_CALENDAR,
      APP_RESERVATION_TIMER,
      APP_RESERVATION_QUESTIONS,
      APP_RESERVATION_SUMMARY,
    ],
    wayOut: APP_RESERVATIONS,
    wayOutParams: { screen: APP_MY_BOOKINGS },
  });

  return {
    ...payment,
    close() {
      payment.close();
      // They go there to look whether it was made, but just now the list couldn't be read.
      void askAgain(() => dispatch(getMyBookingsData()));
    },
  };
}
