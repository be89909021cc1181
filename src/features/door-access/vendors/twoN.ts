import { ApiService } from '@/core/api/ApiService';
import { withLists } from '@/core/api/lists';
import { path } from '@/core/links/paths';
import { storage } from '@/platform/storage';
import logo from '@/Resources/Img/2N-logo-img.png';
import { setTwoNLocks, setTwoNLogin, setTwoNLogout } from '../state/keylessAccess';
import { DOORS_LIMIT } from './cloud';
import { isTurnedDown, toDoors, type Run, type Situation, type Vendor } from './vendor';

/** The intercom knows no accounts: its doors are switched on and off for this phone. */
const SWITCH = 'twoNLoggedIn';
/** Who has done it: for somebody else on the same phone they stay off. */
const SWITCHED_BY = 'twoNPerson';
const personIn = ({ user }: Situation) => String(user?.user?.id ?? '');

const getTwoNDoors = async (buildingId: number) => {
  const address = path`/building/${buildingId}/2n-integration/doors`;
  type Answer = { doors: { doorId: string; doorName: string }[] };
  const { data } = await withLists(
    ApiService.get<Answer>(address, { timeout: DOORS_LIMIT }),
    'doors',
  );
  return data.doors.map(({ doorId, doorName }) => ({ uuid: doorId, name: doorName }));
};

const unlockTwoNDoor = (buildingId: number | null, doorId: string, doorName: string) =>
  ApiService.post(
    path`/building/${buildingId}/2n-integration/unlock-door`,
    { doorId, doorName },
    { timeout: DOORS_LIMIT },
  );

async function loadDoors(run: Run) {
  const { buildingId } = run.situation();
  const loading = buildingId ? getTwoNDoors(buildingId) : Promise.resolve([]);
  const doors = await run.wait(loading).catch((failure) => {
    // Without an answer nobody knows, and the doors that are listed still open.
    if (!isTurnedDown(failure)) throw failure;
    return [];
  });
  run.dispatch(setTwoNLogin());
  run.dispatch(setTwoNLocks(doors));
}

export const twoN: Vendor = {
  name: '2N',
  logo,
  places: { logo: 12, login: 12, doors: 12 },
  isOffered: ({ building }) => Boolean(building.twoNAvailable),
  marker: ({ keyless }) => keyless.twoN.isLoggedIn,
  doors: ({ keyless }) => toDoors(keyless.twoNLocks),
  button: 'OPEN',
  emptyText:
    'No doors available for keyless access. If the issue persists, contact your property manager',

  async login(run) {
    await loadDoors(run);
    await run.wait(storage.setItem(SWITCHED_BY, personIn(run.situation())));
    await run.wait(storage.setItem(SWITCH, 'true'));
  },
  async resume(run) {
    if ((await run.wait(storage.getItem(SWITCH))) !== 'true') return;
    const person = await run.wait(storage.getItem(SWITCHED_BY));
    if (person && person !== personIn(run.situation())) return;
    await loadDoors(run);
  },
  async logout(run) {
    await run.wait(storage.setItem(SWITCH, 'false'));
    run.dispatch(setTwoNLogout());
  },

  async open(run, id) {
    const { buildingId, keyless } = run.situation();
    const door = keyless.twoNLocks.find(({ uuid }) => uuid === id);
    if (!door) throw new Error('This door is gone.');
    await run.wait(unlockTwoNDoor(buildingId, door.uuid, door.name));
    return 'Door unlocked successfully';
  },
  openFailure: 'Failed to unlock door',
  refresh: loadDoors,
};
