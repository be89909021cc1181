import { addSlice, type RootState } from '@/core/store';
import type { CoolAutomationUnit } from '../records';

type SmartHomeState = {
  coolAutomation: {
    /** Of the thermostat account. */
    accessToken: string | null;
    logged: boolean;
    /** In the order of the account; a unit is addressed by its place in the list. */
    units: CoolAutomationUnit[];
  };
};

export const smartHomeInitialState: SmartHomeState = {
  coolAutomation: { accessToken: null, logged: false, units: [] },
};

export const SMART_HOME_ACTION_TYPES = {
  COOLAUTOMATION_GET_ACCESS_TOKEN_SUCCESS: 'COOLAUTOMATION_GET_ACCESS_TOKEN_SUCCESS',
  COOLAUTOMATION_SET_LOGGED: 'COOLAUTOMATION_SET_LOGGED',
  COOLAUTOMATION_SET_STATUS: 'COOLAUTOMATION_SET_STATUS',
  COOLAUTOMATION_SET_MODE: 'COOLAUTOMATION_SET_MODE',
  COOLAUTOMATION_SET_AIR_FLOW: 'COOLAUTOMATION_SET_AIR_FLOW',
  COOLAUTOMATION_SET_FAN_SPEED: 'COOLAUTOMATION_SET_FAN_SPEED',
  COOLAUTOMATION_SET_TEMPERATURE: 'COOLAUTOMATION_SET_TEMPERATURE',
  COOLAUTOMATION_SET_UNITS: 'COOLAUTOMATION_SET_UNITS',
  COOLAUTOMATION_LOGOUT: 'COOLAUTOMATION_LOGOUT',
} as const;

const TYPES = SMART_HOME_ACTION_TYPES;

export const setCoolAutomationAccessToken = (accessToken: string) => ({
  type: TYPES.COOLAUTOMATION_GET_ACCESS_TOKEN_SUCCESS,
  data: { accessToken },
});
export const setCoolAutomationLogged = (logged: boolean) => ({
  type: TYPES.COOLAUTOMATION_SET_LOGGED,
  data: { logged },
});
export const setCoolAutomationUnits = (units: CoolAutomationUnit[]) => ({
  type: TYPES.COOLAUTOMATION_SET_UNITS,
  data: { units },
});
export const clearCoolAutomation = () => ({ type: TYPES.COOLAUTOMATION_LOGOUT });

type Unit = CoolAutomationUnit;
export const setCoolAutomationStatus = (status: Unit['status'], index: number) => ({
  type: TYPES.COOLAUTOMATION_SET_STATUS,
  data: { status, index },
});
export const setCoolAutomationMode = (mode: Unit['mode'], index: number) => ({
  type: TYPES.COOLAUTOMATION_SET_MODE,
  data: { mode, index },
});
export const setCoolAutomationAirFlow = (airFlow: Unit['airFlow'], index: number) => ({
  type: TYPES.COOLAUTOMATION_SET_AIR_FLOW,
  data: { airFlow, index },
});
export const setCoolAutomationFanSpeed = (fanSpeed: Unit['fanSpeed'], index: number) => ({
  type: TYPES.COOLAUTOMATION_SET_FAN_SPEED,
  data: { fanSpeed, index },
});
export const setCoolAutomationTemperature = (temperature: Unit['temperature'], index: number) => ({
  type: TYPES.COOLAUTOMATION_SET_TEMPERATURE,
  data: { temperature, index },
});

type SmartHomeAction = ReturnType<
  | typeof setCoolAutomationAccessToken
  | typeof setCoolAutomationLogged
  | typeof setCoolAutomationUnits
  | typeof clearCoolAutomation
  | typeof setCoolAutomationStatus
  | typeof setCoolAutomationMode
  | typeof setCoolAutomationAirFlow
  | typeof setCoolAutomationFanSpeed
  | typeof setCoolAutomationTemperature
>;

export function smartHomeReducer(
  state: SmartHomeState = smartHomeInitialState,
  action: SmartHomeAction,
): SmartHomeState {
  const { coolAutomation } = state;
  switch (action.type) {
    case TYPES.COOLAUTOMATION_GET_ACCESS_TOKEN_SUCCESS:
    case TYPES.COOLAUTOMATION_SET_LOGGED:
    case TYPES.COOLAUTOMATION_SET_UNITS:
      return { ...state, coolAutomation: { ...coolAutomation, ...action.data } };
    case TYPES.COOLAUTOMATION_SET_STATUS:
    case TYPES.COOLAUTOMATION_SET_MODE:
    case TYPES.COOLAUTOMATION_SET_AIR_FLOW:
    case TYPES.COOLAUTOMATION_SET_FAN_SPEED:
    case TYPES.COOLAUTOMATION_SET_TEMPERATURE: {
      const { index, ...setting } = action.data;
      const units = coolAutomation.units.map((unit, place) =>
        place === index ? { ...unit, ...setting } : unit,
      );
      return { ...state, coolAutomation: { ...coolAutomation, units } };
    }
    case TYPES.COOLAUTOMATION_LOGOUT:
      return smartHomeInitialState;
    default:
      return state;
  }
}

declare module '@/core/store/rootReducer' {
  interface RootState {
    smartHome: SmartHomeState;
  }
}
addSlice('smartHome', smartHomeReducer);

export const selectCoolAutomationLogged = (state: RootState) =>
  state.smartHome.coolAutomation.logged;
export const selectCoolAutomationAccessToken = (state: RootState) =>
  state.smartHome.coolAutomation.accessToken;
export const selectCoolAutomationDevices = (state: RootState) =>
  state.smartHome.coolAutomation.units;

const ofUnit =
  <Field extends keyof Unit>(field: Field) =>
  (index: number) =>
  (state: RootState): Unit[Field] | undefined =>
    state.smartHome.coolAutomation.units[index]?.[field];

export const selectCoolAutomationUnitId = ofUnit('id');
export const selectCoolAutomationStatus = ofUnit('status');
export const selectCoolAutomationMode = ofUnit('mode');
export const selectCoolAutomationAirFlow = ofUnit('airFlow');
export const selectCoolAutomationFanSpeed = ofUnit('fanSpeed');
export const selectCoolAutomationTemperature = ofUnit('temperature');
