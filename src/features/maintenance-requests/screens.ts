import { page } from '@/components/lazyComponent';

/** The feature's screens, by the names in the shell's table. */
export const maintenanceScreens = {
  Maintenance: page(() => import('./Maintenance'), 'Maintenance'),
  MaintenanceRequest: page(() => import('./MaintenanceRequest'), 'MaintenanceRequest'),
};
