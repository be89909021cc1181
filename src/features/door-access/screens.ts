/** The feature's screens, by the names in the shell's table. `null` is still to come. */
export const doorScreens = {
  KeylessAccess: null,
  KeylessVisitorAccess: null,
  KeylessActivityHistory: null,
  KeylessAccessKeychainDetails: null,
  KeylessAccessHistoryDetails: null,
  KeylessAccessCreateKey: null,
  KeylessButterflyActiveKeys: null,
  KeylessButterflyExpiredKeys: null,
  Calls: null,
  Access: null,
  AirConditionerDetail: null,
  KeyLessLockStatus: null,
  SmartHome: null,
};
