/** The feature's screens, by the names in the shell's table. `null` is still to come. */
export const maintenanceScreens = {
  Maintenance: null,
  MaintenanceRequest: null,
};
