import { akuvox } from './akuvox';
import { brivo } from './brivo';
import { butterflymx } from './butterflymx';
import { dormakaba } from './dormakaba';
import { latch } from './latch';
import { openpath } from './openpath';
import { remoteLock } from './remote-lock';
import { rently } from './rently';
import { saltoKs } from './salto-ks';
import { saltoSpace } from './salto-space';
import { swiftlane } from './swiftlane';
import { twoN } from './twoN';
import type { Vendor } from './vendor';

/*
 * Each vendor of locks is one file or folder beside this one, and one line below. It says how to sign
 * in, restore, sign out and open a door (`Vendor` in vendor.ts; akuvox.ts is a small example), and
 * all the rest is the same for everybody: who comes to see what, messages, the kept login on the
 * server, the login window, points, and that nothing reaches the next person. What the vendor gives is
 * held in `../state`, with its types in `../records`; the server keeps its login under a name that
 * stands in `../api`. Buildings have the vendor by a switch among the BUILDING_SWITCHES.
 *
 * - Put `run.wait(…)` around every answer and `run.pause(…)` in place of timers. They end the run
 *   when its person is gone, so don't catch what they throw unless you throw it on.
 * - Dispatch and show messages with `run.dispatch` and `run.tell` only.
 * - Tokens that expire go through `renewal`, which alone may spend a refresh token.
 * - The messages of success and failure are told for you. Throw `new Refusal('Text')` for one of your
 *   own.
 * - Ask for codes, passwords and consent with `await run.ask({ … })`, in the middle of `login`. Where
 *   the vendor has a sign-in page of its own, `signInPage` shows it.
 */
export const VENDORS = {
  salto: saltoKs,
  openpath,
  akuvox,
  butterflymx,
  latch,
  rently,
  saltoSpace,
  brivo,
  dormakaba,
  swiftlane,
  remotelock: remoteLock,
  twon: twoN,
} satisfies Record<string, Vendor>;

export type VendorKey = keyof typeof VENDORS;

/** All vendors, sorted by one of their places. */
export const vendorsBy = (place: keyof Vendor['places']) =>
  (Object.keys(VENDORS) as VendorKey[]).sort(
    (one, other) => VENDORS[one].places[place] - VENDORS[other].places[place],
  );
