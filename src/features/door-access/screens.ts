import { page } from '@/components/lazyComponent';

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
  AirConditionerDetail: page(
    () => import('./smart-home/AirConditionerDetail'),
    'AirConditionerDetail',
  ),
  KeyLessLockStatus: null,
  SmartHome: page(() => import('./smart-home/SmartHome'), 'SmartHome'),
};
