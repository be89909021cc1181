import type { AsyncAction } from '@/core/store';
import { offeredVendors, textOfFailure } from './offers';
import { VENDORS, type VendorKey } from './registry';
import { carryOut, situationOf } from './runs';
import type { Door } from './vendor';

const FAILURE = 'The operation failed. Please contact the Administrator.';

export const openDoor =
  (key: VendorKey, id: Door['id']): AsyncAction =>
  (dispatch, getState) => {
    const { open, openFailure = FAILURE } = VENDORS[key];
    return carryOut({
      ...{ key, kind: 'use', dispatch, getState },
      step: async (run) => run.tell('success', (await open?.(run, id)) ?? ''),
      onFailure: (run, failure) => run.tell('warning', textOfFailure(failure, openFailure)),
    });
  };

/**
 * Opens a door with the key on the phone, or makes that ready. Tells whether it was done; rejects with
 * what the vendor's module says.
 */
export const unlockByPhone =
  (key: VendorKey, id: Door['id']): AsyncAction<boolean> =>
  async (dispatch, getState) => {
    let isDone = false;
    let said: { failure: unknown } | undefined;
    await carryOut({
      ...{ key, kind: 'use', dispatch, getState },
      async step(run) {
        await run.wait(Promise.resolve(VENDORS[key].phoneKey?.unlock(run, id)));
        isDone = true;
      },
      onFailure: (_, failure) => {
        said = { failure };
      },
    });
    if (said) throw said.failure;
    return isDone;
  };

/** Loads the doors anew, wherever somebody is signed in. Ends when every vendor has answered. */
export const refreshDoors =
  (keys: readonly VendorKey[]): AsyncAction =>
  async (dispatch, getState) => {
    const situation = situationOf(getState());
    const vendors = offeredVendors(keys, situation).filter(({ vendor }) =>
      vendor.marker(situation),
    );
    await Promise.all(
      vendors.map(({ key, vendor }) =>
        carryOut({
          ...{ key, kind: 'use', dispatch, getState },
          step: async (run) => vendor.refresh?.(run),
          onFailure: (run, failure) =>
            run.tell('warning', textOfFailure(failure, vendor.refreshFailure)),
        }),
      ),
    );
  };
