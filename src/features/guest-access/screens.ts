import { page } from '@/components/lazyComponent';

/** The feature's screens, by the names in the shell's table. */
export const guestScreens = {
  // For residents
  Guests: page(() => import('./Guests'), 'Guests'),
  Guest: page(() => import('./Guest'), 'Guest'),
  AmenityPass: page(() => import('./passes/AmenityPass'), 'AmenityPass'),

  // For the desk
  ScanPass: page(() => import('./passes/ScanPass'), 'ScanPass'),
  Checkins: page(() => import('./history/Checkins'), 'Checkins'),
  CheckinsFilter: page(() => import('./history/CheckinsFilter'), 'CheckinsFilter'),
  GuestPassDetails: page(() => import('./passes/GuestPassDetails'), 'GuestPassDetails'),
};
