import { isSameDay } from 'date-fns/isSameDay';
import { mayBeThereSince } from '@/core/forms/drafts';
import { whenLost } from '@/core/requests/failures';
import { sendIfMissing } from '@/core/requests/sendIfMissing';
import type { AsyncAction } from '@/core/store';
import { toZone } from '@/core/time/zones';
import type { IntercomDoor, IntercomKeychain } from '../records';
import { selectButterflymxKeychains } from '../state/keylessAccess';
import { createButterflyMXKeychain, getButterflyMXKeychains } from '../vendors/butterflymx/api';
import { askIntercom } from '../vendors/butterflymx/askIntercom';
import { attributesOf, KEYCHAIN_DRAFT, type KeychainValues } from './keychainForm';

const REFUSED = 'The key creation operation failed. Please contact the Administrator.';
const LOST =
  "We don't know whether the key was made. Please look at your keys before you try again.";

/** Makes a keychain at the intercom, which can't take one back: after a lost answer it looks first. */
export const makeKeychain =
  (values: KeychainValues, doors: IntercomDoor[], zone: string): AsyncAction<IntercomKeychain> =>
  async (dispatch, getState) => {
    const { preset, name } = values;
    const attributes = attributesOf(values, zone);
    // The last try may have made it, and the list may have it by now.
    const mayBeThere = mayBeThereSince(KEYCHAIN_DRAFT) !== undefined;
    const known = mayBeThere ? [] : selectButterflymxKeychains(getState()).map(({ id }) => id);

    const find = async () => {
      const keychains = await dispatch(askIntercom(getButterflyMXKeychains, REFUSED));
      const isIt = (one: IntercomKeychain) =>
        !known.includes(one.id) &&
        one.attributes.name === name &&
        one.attributes.kind === preset &&
        isSameDay(toZone(one.attributes.ends_at, zone), values.endDate ?? NaN);
      return keychains.find(isIt) ?? null;
    };
    const create = async (token: string) =>
      (await createButterflyMXKeychain(token, preset, attributes, doors)).data.data;
    const make = () => dispatch(askIntercom(create, REFUSED));
    return sendIfMissing(KEYCHAIN_DRAFT, make, find).catch(whenLost(LOST));
  };
