import { showMessage } from '@/core/flashMessage';
import { endsWithin } from '@/core/requests/endsWithin';
import { useRequest } from '@/core/requests/useRequest';
import {
  onSessionEnd,
  useAppDispatch,
  useAppSelector,
  watchSession,
  type AppDispatch,
  type RootState,
} from '@/core/store';
import type { CoolAutomationUnit as Unit } from '../records';
import {
  selectCoolAutomationAccessToken,
  selectCoolAutomationDevices,
  selectCoolAutomationLogged,
} from '../state/smartHome';
import { textOfFailure } from '../vendors/vendor';
import { CONTROLS, type Setting } from './controls';
import { leaveExpired, loadUnits, readUnits } from './units';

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
/** How many have begun. */
let count = 0;

/** Tells later whether nothing has been changed here since this moment. */
const watchChanges = () => {
  const before = count;
  const isSettled = changes.size === 0;
  return () => isSettled && count === before;
};

/** Others at home change the units, too: they load anew whenever somebody comes to see them. */
export function useUnits() {
  const dispatch = useAppDispatch();
  const isSignedIn = useAppSelector(selectCoolAutomationLogged);
  useRequest(() => dispatch(loadUnits(watchChanges())), isSignedIn ? ['thermostats'] : null);
  return { isSignedIn, units: useAppSelector(selectCoolAutomationDevices) };
}

/** A write that gets no answer holds up the next one no longer than this. */
const PATIENCE = 5000;
const FAILURE = 'Something went wrong';
const LOST = "We don't know whether this was done. Please look before you try again.";

/**
 * Changes a setting of a unit: on the screen at once, in the cloud when the presses have ended, also
 * if the screen has been left by then. After a failure the screen shows what the unit really does.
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
    count += 1;
    dispatch(show(value, index));

    const send = async () => {
      const isLast = () => change.timer === timer && isSameSession();
      const settle = (now: Unit[Name]) => {
        changes.delete(place);
        if (now !== value) dispatch(show(now, index));
      };
      try {
        await write(encode(value), accessToken, unit.id);
        change.taken = value;
        if (isLast()) settle(value);
      } catch (failure) {
        if (!isLast()) return;
        const hasExpired = await dispatch(leaveExpired(failure));
        const units = hasExpired ? [] : await dispatch(readUnits()).catch(() => []);
        const found = units.find(({ id }) => id === unit.id);
        // Somebody may have pressed again.
        if (!isLast()) return;
        settle(found ? found[name] : (change.taken as Unit[Name]));
        if (hasExpired || found?.[name] === value) return;
        const message = found ? FAILURE : textOfFailure(failure, FAILURE, LOST);
        showMessage({ type: 'warning', message });
      }
    };

    clearTimeout(change.timer);
    const timer = setTimeout(() => {
      change.writing = endsWithin(PATIENCE, change.writing).then(send, send);
    }, delay);
    change.timer = timer;
  };
