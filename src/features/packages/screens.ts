import { page } from '@/components/lazyComponent';

/** The feature's screens, by the names in the shell's table. */
export const packageScreens = {
  // For residents
  PackagesTabNavigator: page(
    () => import('./resident/PackagesTabNavigator'),
    'PackagesTabNavigator',
  ),
  RequestPackages: page(() => import('./resident/RequestPackages'), 'RequestPackages'),
  PackagesSettings: page(() => import('./resident/PackagesSettings'), 'PackagesSettings'),
  PreviewPackage: page(() => import('./preview/PreviewPackage'), 'PreviewPackage'),

  // For staff
  ResidentsList: page(() => import('./front-desk/ResidentsList'), 'ResidentsList'),
  ResidentInfo: page(() => import('./front-desk/ResidentInfo'), 'ResidentInfo'),
  SignOutPackages: page(() => import('./front-desk/SignOutPackages'), 'SignOutPackages'),
  DeliverySchedule: page(() => import('./schedule/DeliverySchedule'), 'DeliverySchedule'),
  AddPackage: page(() => import('./intake/AddPackage'), 'AddPackage'),
  QuickScanPackage: page(() => import('./quick-scan/QuickScanPackage'), 'QuickScanPackage'),
  ScanCode: page(() => import('./intake/ScanCode'), 'ScanCode'),
};
