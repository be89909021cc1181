/** A unit as the thermostat cloud keeps it: each setting is a number. */
export type DemoThermostat = {
  id: string;
  /** Whose account it is in. */
  email: string;
  name: string;
  ambientTemperature: number;
  activeOperationStatus: number;
  activeSetpoint: number;
  activeOperationMode: number;
  activeSwingMode: number;
  activeFanMode: number;
};

const thermostat = (
  email: string,
  id: string,
  name: string,
  settings: Partial<DemoThermostat> = {},
): DemoThermostat => ({
  email: `${email}@example.com`,
  id,
  name,
  ambientTemperature: 74,
  activeOperationStatus: 1,
  activeSetpoint: 71,
  activeOperationMode: 0,
  activeSwingMode: 4,
  activeFanMode: 1,
  ...settings,
});

/** In every mode, at both ends of the scale, and one with codes that the app doesn't know. */
export const thermostats = (): DemoThermostat[] => [
  thermostat('resident', 'unit-1', 'Living room'),
  thermostat('resident', 'unit-2', 'Bedroom', {
    activeOperationStatus: 2,
    activeOperationMode: 1,
    activeSetpoint: 88,
    activeSwingMode: 6,
  }),
  thermostat('resident', 'unit-3', 'Study with the balcony above the courtyard', {
    activeOperationMode: 5,
    activeFanMode: 2,
  }),
  thermostat('resident', 'unit-4', 'Guest room', {
    activeOperationStatus: 3,
    activeOperationMode: 2,
    activeSetpoint: 51,
    activeSwingMode: 9,
    activeFanMode: 9,
  }),
  thermostat('neighbour', 'unit-5', 'Loft'),
];
