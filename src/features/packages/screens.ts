/** The feature's screens, by the names in the shell's table. `null` is still to come. */
export const packageScreens = {
  ResidentsList: null,
  DeliverySchedule: null,
  AddPackage: null,
  PreviewPackage: null,
  ScanCode: null,
  ResidentInfo: null,
  PackagesSettings: null,
  SignOutPackages: null,
  PackagesPending: null,
  PackagesReceived: null,
  QuickScanPackage: null,
  RequestPackages: null,
  PackagesTabNavigator: null,
};
