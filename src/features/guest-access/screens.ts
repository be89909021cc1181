/** The feature's screens, by the names in the shell's table. `null` is still to come. */
export const guestScreens = {
  Guests: null,
  Guest: null,
  AmenityPass: null,
  ScanPass: null,
  Checkins: null,
  CheckinsFilter: null,
  GuestPassDetails: null,
};
