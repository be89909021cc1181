import { PATIENCE } from '@/core/requests/patience';
import type { AsyncAction } from '@/core/store';
import { offeredVendors } from './offers';
import { makeReady } from './readyKey';
import { VENDORS, vendorsBy, type VendorKey } from './registry';
import { carryOut, situationOf } from './runs';
import { textOfFailure, type Door, type Run } from './vendor';

const FAILURE = 'The operation failed. Please contact the Administrator.';
const SLOW = 'There is no answer yet. The door may still open.';
const LOST = 'There was no answer. The door may be open all the same.';

/** The newest press for each door. An earlier one that was lost has nothing more to say. */
const newest = new Map<string, object>();

/** Ends when the door has answered, or when its person reads that it is slow and may press again. */
export const openDoor =
  (key: VendorKey, id: Door['id']): AsyncAction =>
  (dispatch) =>
    new Promise((resolve) => {
      const { open, openFailure = FAILURE } = VENDORS[key];
      const press = {};
      newest.set(`${key} ${id}`, press);
      const opening = carryOut(key, {
        async step(run) {
          // The door may still open, so it goes on.
          const patience = setTimeout(() => {
            run.tell('warning', SLOW);
            resolve();
          }, PATIENCE);
          const text = await open?.(run, id).finally(() => clearTimeout(patience));
          run.tell('success', text ?? '');
        },
        onFailure(run, failure) {
          if (newest.get(`${key} ${id}`) !== press) return;
          run.tell('warning', textOfFailure(failure, openFailure, LOST));
        },
      });
      void dispatch(opening).then(() => resolve());
    });

/**
 * Opens a door with the key on the phone, or makes that ready: `onEnd` is told when it no longer is.
 * Tells whether it was done; rejects with what the vendor's module says.
 */
export const unlockByPhone =
  (key: VendorKey, id: Door['id'], onEnd: () => void): AsyncAction<boolean> =>
  async (dispatch) => {
    const { phoneKey } = VENDORS[key];
    const step = async (run: Run) => {
      const unlock = async () => phoneKey?.unlock(run, id);
      await (phoneKey?.takeBack ? makeReady({ vendor: key, id }, unlock, onEnd) : unlock());
    };
    const outcome = await dispatch(carryOut(key, { step }));
    if (outcome.end === 'failed') throw outcome.failure;
    return outcome.end === 'done';
  };

/** Loads the doors anew, wherever somebody is signed in. Ends when every vendor has answered. */
export const refreshDoors = (): AsyncAction => async (dispatch, getState) => {
  const situation = situationOf(getState());
  const vendors = offeredVendors(vendorsBy('doors'), situation).filter(({ vendor }) =>
    vendor.marker(situation),
  );
  await Promise.all(
    vendors.map(({ key, vendor }) =>
      dispatch(
        carryOut(key, {
          step: async (run) => vendor.refresh?.(run),
          onFailure: (run, failure) =>
            run.tell('warning', textOfFailure(failure, vendor.refreshFailure)),
        }),
      ),
    ),
  );
};
