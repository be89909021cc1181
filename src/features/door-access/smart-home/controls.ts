import type { CoolAutomationUnit } from '../records';
import {
  setCoolAutomationAirFlow,
  setCoolAutomationFanSpeed,
  setCoolAutomationMode,
  setCoolAutomationStatus,
  setCoolAutomationTemperature,
} from '../state/smartHome';
import {
  setAirFlowCA,
  setFanSpeedCA,
  setModeRequestCA,
  setStatusRequestCA,
  setTemperatureRequestCA,
} from './cloud';
import {
  codeOf,
  fanModeDecoded,
  operationModeDecoded,
  operationStatusDecoded,
  swingModeDecoded,
} from './codes';

type Unit = CoolAutomationUnit;
export type Setting = 'status' | 'temperature' | 'mode' | 'airFlow' | 'fanSpeed';

type Control<Value> = {
  /** On the screen. */
  show: (value: Value, index: number) => { type: string };
  write: (code: number, accessToken: string, unitId: string) => Promise<unknown>;
  encode: (value: Value) => number;
  /** So long after the last press it is written. */
  delay: number;
};

export const CONTROLS: { [Name in Setting]: Control<Unit[Name]> } = {
  status: {
    show: setCoolAutomationStatus,
    write: setStatusRequestCA,
    encode: (value) => codeOf(operationStatusDecoded, value),
    delay: 700,
  },
  temperature: {
    show: setCoolAutomationTemperature,
    write: setTemperatureRequestCA,
    encode: (value = NaN) => value,
    delay: 500,
  },
  mode: {
    show: setCoolAutomationMode,
    write: setModeRequestCA,
    encode: (value) => codeOf(operationModeDecoded, value),
    delay: 700,
  },
  airFlow: {
    show: setCoolAutomationAirFlow,
    write: setAirFlowCA,
    encode: (value) => codeOf(swingModeDecoded, value),
    delay: 700,
  },
  fanSpeed: {
    show: setCoolAutomationFanSpeed,
    write: setFanSpeedCA,
    encode: (value) => codeOf(fanModeDecoded, value),
    delay: 700,
  },
};
