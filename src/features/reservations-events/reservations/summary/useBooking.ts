import { SCREEN_NAMES } from '@/core/navigation';
import type { CardChoice } from '@/core/payments/cardOptions';
import { createCardToken } from '@/core/payments/createCardToken';
import { forgetPayment } from '@/core/payments/interrupted';
import { usePayment } from '@/core/payments/usePayment';
import { askAgain } from '@/core/requests/askAgain';
import { followUp } from '@/core/requests/followUp';
import { getUserCreditCard } from '@/core/session/actions';
import { selectCreditCardData } from '@/core/session/state';
import { useAppDispatch, useAppSelector } from '@/core/store';
import {
  createReservationRequest,
  isBookingOf,
  type ReservationData,
} from '../../data/reservationRequest';
import {
  addBooking,
  getMyBookingsData,
  selectAmenityZone,
  selectMyBookings,
} from '../../state/reservations';

type Given = {
  total: number;
  card?: CardChoice;
  signature: string;
  promoCode: string;
};

const {
  APP_RESERVATIONS,
  APP_MY_BOOKINGS,
  APP_RESERVATION_CALENDAR,
  APP_RESERVATION_TIMER,
  APP_RESERVATION_QUESTIONS,
  APP_RESERVATION_SUMMARY,
} = SCREEN_NAMES;

type Options = {
  /** Nothing to pay, so there is no card. */
  isFree: boolean;
  onBooked: () => void;
};

/** Sends a booking, paid or free: either is made once, whatever becomes of the answer. */
export function useBooking(data: ReservationData, { isFree, onBooked }: Options) {
  const dispatch = useAppDispatch();
  const zone = useAppSelector(selectAmenityZone);
  const savedCard = useAppSelector(selectCreditCardData);
  const known = useAppSelector(selectMyBookings);

  const tokenOf = ({ card }: Given) => {
    if (isFree) return undefined;
    return card === 'new' ? createCardToken() : savedCard?.id;
  };

  const payment = usePayment({
    send: async (given: Given) => {
      const cardToken = await tokenOf(given);
      // After a restart nobody has to worry about their money.
      if (isFree) void forgetPayment();
      const request = createReservationRequest(data, zone, { ...given, cardToken });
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
    leaving: [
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
    leave() {
      payment.leave();
      // They go there to look whether it was made, but just now the list couldn't be read.
      void askAgain(() => dispatch(getMyBookingsData()));
    },
  };
}
