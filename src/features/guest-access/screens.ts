import { page } from '@/components/lazyComponent';

/** The feature's screens, by the names in the shell's table. `null` is still to come. */
export const guestScreens = {
  // For residents
  Guests: page(() => import('./Guests'), 'Guests'),
  Guest: page(() => import('./Guest'), 'Guest'),
  AmenityPass: null,

  // For the desk
  ScanPass: null,
  Checkins: null,
  CheckinsFilter: null,
  GuestPassDetails: null,
};
