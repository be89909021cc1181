import { page } from '@/components/lazyComponent';

/** The feature's screens, by the names in the shell's table. */
export const parkingScreens = {
  // For residents
  ParkingTabNavigator: page(() => import('./parking/ParkingTabNavigator'), 'ParkingTabNavigator'),
  AddFunds: page(() => import('./parking/AddFunds'), 'AddFunds'),
  GuestParkingInfo: page(() => import('./guests/GuestParkingInfo'), 'GuestParkingInfo'),
  AddVehicle: page(() => import('./guests/AddVehicle'), 'AddVehicle'),

  // For valets; residents see the profile, too
  ValetHomePage: page(() => import('./valet/ValetHomePage'), 'ValetHomePage'),
  ValetRequests: page(() => import('./valet/ValetRequests'), 'ValetRequests'),
  ValetVehicles: page(() => import('./valet/ValetVehicles'), 'ValetVehicles'),
  ValetVehicleProfile: page(() => import('./valet/ValetVehicleProfile'), 'ValetVehicleProfile'),
  ValetEditVehicleProfile: page(
    () => import('./valet/ValetEditVehicleProfile'),
    'ValetEditVehicleProfile',
  ),
  ValetVehicleCondition: page(
    () => import('./condition/ValetVehicleCondition'),
    'ValetVehicleCondition',
  ),
  ValetVehicleCheckIn: page(() => import('./check-in/ValetVehicleCheckIn'), 'ValetVehicleCheckIn'),
  ValetSelectVehicle: page(() => import('./check-in/ValetSelectVehicle'), 'ValetSelectVehicle'),
  ValetAddNewVehicle: page(() => import('./check-in/ValetAddNewVehicle'), 'ValetAddNewVehicle'),
  ValetAddKeyTag: page(() => import('./check-in/ValetAddKeyTag'), 'ValetAddKeyTag'),
};
