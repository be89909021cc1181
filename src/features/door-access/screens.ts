import { page } from '@/components/lazyComponent';

/** The feature's screens, by the names in the shell's table. */
export const doorScreens = {
  KeylessAccess: page(() => import('./keyless/KeylessAccess'), 'KeylessAccess'),
  KeylessVisitorAccess: page(
    () => import('./visitor-keys/KeylessVisitorAccess'),
    'KeylessVisitorAccess',
  ),
  KeylessActivityHistory: page(
    () => import('./history/KeylessActivityHistory'),
    'KeylessActivityHistory',
  ),
  KeylessAccessKeychainDetails: page(
    () => import('./visitor-keys/KeylessAccessKeychainDetails'),
    'KeylessAccessKeychainDetails',
  ),
  KeylessAccessHistoryDetails: page(
    () => import('./history/KeylessAccessHistoryDetails'),
    'KeylessAccessHistoryDetails',
  ),
  KeylessAccessCreateKey: page(
    () => import('./visitor-keys/KeylessAccessCreateKey'),
    'KeylessAccessCreateKey',
  ),
  AirConditionerDetail: page(
    () => import('./smart-home/AirConditionerDetail'),
    'AirConditionerDetail',
  ),
  KeyLessLockStatus: page(() => import('./unlock/KeyLessLockStatus'), 'KeyLessLockStatus'),
  SmartHome: page(() => import('./smart-home/SmartHome'), 'SmartHome'),
};
