import { NavigationService, SCREEN_NAMES } from '@/core/navigation';

const NEXT = { screen: SCREEN_NAMES.APP_MY_BOOKINGS } as const;

/** What the success screen says, and where it leads. */
export const myReservationsNext = (successText: string) => ({
  successText,
  buttonText: 'My Reservations',
  onButtonClick: () => NavigationService.returnTo(SCREEN_NAMES.APP_RESERVATIONS, NEXT),
  redirectLink: SCREEN_NAMES.APP_RESERVATIONS,
  redirectParams: NEXT,
});
