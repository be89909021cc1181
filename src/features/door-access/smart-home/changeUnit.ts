import { showMessage } from '@/core/flashMessage';
import { onSessionEnd, watchSession, type AppDispatch, type RootState } from '@/core/store';
import type { CoolAutomationUnit } from '../records';
import {
  selectCoolAutomationAccessToken,
  selectCoolAutomationDevices,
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

const CONTROLS: { [Name in Setting]: Control<Unit[Name]> } = {
  status: {
    show: setCoolAutomationStatus,
    write: setStatusRequestCA,
    encode: (value) => codeOf(operationStatusDecoded, value),
    delay: 700,
  },
  temperature: {
    show: setCoolAutomationTemperature,
    write: setTemperatureRequestCA,
    encode: (value) => value,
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

/** What was changed on the screen and isn't settled with the cloud. */
type Change = {
  /** The last value that the cloud took. */
  taken: unknown;
  timer?: ReturnType<typeof setTimeout>;
  /** The writes go out one after the other, so that the last one counts. */
  writing: Promise<unknown>;
};
const changes = new Map<string, Change>();
onSessionEnd(() => changes.clear());

/**
 * Changes a setting of a unit: on the screen at once, in the cloud when the presses have ended, also
 * if the screen has been left by then. What the cloud doesn't take returns to what it was.
 */
export const changeUnit =
  <Name extends Setting>(index: number, name: Name, value: Unit[Name]) =>
  (dispatch: AppDispatch, getState: () => RootState) => {
    const { show, write, encode, delay } = CONTROLS[name];
    const unit = selectCoolAutomationDevices(getState())[index];
    const accessToken = selectCoolAutomationAccessToken(getState()) ?? '';
    const isSameSession = watchSession();

    const place = `${unit.id}/${name}`;
    const change = changes.get(place) ?? { taken: unit[name], writing: Promise.resolve() };
    changes.set(place, change);
    dispatch(show(value, index));

    const send = async () => {
      let hasFailed = false;
      try {
        await write(encode(value), accessToken, unit.id);
        change.taken = value;
      } catch {
        hasFailed = true;
      }
      const isLast = change.timer === timer;
      if (!isLast || !isSameSession()) return;
      changes.delete(place);
      if (!hasFailed) return;
      dispatch(show(change.taken as Unit[Name], index));
      showMessage({ type: 'warning', message: 'Something went wrong' });
    };

    clearTimeout(change.timer);
    const timer = setTimeout(() => {
      change.writing = change.writing.then(send);
    }, delay);
    change.timer = timer;
  };
