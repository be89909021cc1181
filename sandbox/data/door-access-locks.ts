/** A lock that a phone opens by itself, and whose it is. */
export type DemoLock = { vendor: LockVendor; id: string; name: string; emails: string[] };
export type LockVendor = 'Salto KS' | 'dormakaba' | 'Brivo' | 'Latch' | 'RemoteLock';

const RESIDENT = 'resident@example.com';
const NEIGHBOUR = 'neighbour@example.com';
/** In the building where everything is a little different. */
const OTHER = 'yardi@example.com';

const lock = (vendor: LockVendor, id: string, name: string, ...emails: string[]): DemoLock => ({
  vendor,
  id,
  name,
  emails,
});

export const locks = (): DemoLock[] => [
  lock('Salto KS', 'ks-1', 'Bike room', RESIDENT, NEIGHBOUR),
  lock('Salto KS', 'ks-2', 'Roof terrace', RESIDENT),
  lock('dormakaba', '501', 'Apartment 1204', RESIDENT),
  lock('dormakaba', '502', 'Apartment 1206', NEIGHBOUR),
  lock('dormakaba', '503', 'Apartment 5C', OTHER),
  lock('Brivo', '71', 'Main entrance', RESIDENT, NEIGHBOUR),
  lock('Brivo', '72', 'Parking garage, level 2', RESIDENT),
  lock('Brivo', '73', 'Courtyard gate', OTHER),
  lock('Latch', 'latch-1', 'Package room', RESIDENT),
  lock('Latch', 'latch-2', 'Storage 14', NEIGHBOUR),
  lock('RemoteLock', 'RL-0041', 'Gym', RESIDENT, NEIGHBOUR),
  lock('RemoteLock', 'RL-0042', 'Sauna', RESIDENT),
  lock('RemoteLock', 'RL-0077', 'Laundry', OTHER),
];

/** Buildings with Brivo credentials of their own: there the server hands out the pass codes. */
export const BRIVO_BUILDINGS = [7];
