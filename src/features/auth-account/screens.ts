import { page } from '@/components/lazyComponent';

/** The feature's screens, by the names in the shell's table. */
export const accountScreens = {
  Profile: page(() => import('./account/Profile'), 'Profile'),
  ChangeName: page(() => import('./account/ChangeName'), 'ChangeName'),
  ChangeEmail: page(() => import('./account/ChangeEmail'), 'ChangeEmail'),
  ChangeAddress: page(() => import('./account/ChangeAddress'), 'ChangeAddress'),
  ChangePassword: page(() => import('./account/ChangePassword'), 'ChangePassword'),
  ChangePhone: page(() => import('./account/ChangePhone'), 'ChangePhone'),
  ResendLink: page(() => import('./account/ResendLink'), 'ResendLink'),
  ResetSuccess: page(() => import('./account/Success'), 'Success'),
  Feedback: page(() => import('./account/Feedback'), 'Feedback'),
  NotificationsSettings: page(
    () => import('./account/NotificationsSettings'),
    'NotificationsSettings',
  ),
  HouseholdMembers: page(() => import('./account/HouseholdMembers'), 'HouseholdMembers'),
};
