import { ApiService } from '@/core/api/ApiService';
import { withLists } from '@/core/api/lists';
import { path } from '@/core/links/paths';
import { unlessDone } from '@/core/requests/failures';
import { getUserData } from '@/core/session/api';
import { setUserOpenpathId } from '@/core/session/state';
import logo from '@/Resources/Img/openpath-logo.png';
import type { AccessPoint } from '../records';
import { disconnectOpenpath, setOpenpathEntries } from '../state/keylessAccess';
import { DOORS_LIMIT } from './cloud';
import { Refusal, whenTurnedDown, type Run, type Vendor } from './vendor';

const openpathLoginUser = () =>
  ApiService.post<{ openpathId?: string | number | null }>('/keyless/openpath/init', {});
const openpathGetUserEntries = () =>
  withLists(
    ApiService.get<{ data: AccessPoint[] }>('/keyless/openpath/entry', { timeout: DOORS_LIMIT }),
    'data',
  );
const openpathOpenEntry = (id: string | number) =>
  ApiService.post<string>(path`/keyless/openpath/entry/${id}/open`, {}, { timeout: DOORS_LIMIT });
const openpathUserLogout = () => ApiService.delete('/keyless/openpath/init');

/** After a lost answer the person's record tells whether they are linked. */
async function readLink(run: Run) {
  const { data } = await getUserData(run.situation().user?.user.role ?? 'Client');
  run.dispatch(setUserOpenpathId(data.openpathId ?? null));
  return { data };
}

async function loadEntries(run: Run) {
  const { data } = await run.wait(openpathGetUserEntries());
  run.dispatch(setOpenpathEntries(data.data));
}
const ENTRIES_FAILURE = 'Failed to get Openpath entries.';

/** The platform's server talks to this vendor: whoever is linked there is signed in. */
export const openpath: Vendor = {
  name: 'Openpath',
  logo,
  places: { logo: 5, login: 7, doors: 6 },
  isOffered: ({ building }) => Boolean(building.openpathAvailable),
  marker: ({ user }) => user?.openpathId,
  doors: ({ keyless }) => keyless.openpathEntries,
  button: 'OPEN',

  async login(run) {
    const email = run.situation().user?.user?.email ?? '';
    const text = `No user found for ${email}. Please contact your Property Manager to setup your account.`;
    const isLinked = async () => {
      const answer = await readLink(run);
      return Boolean(answer.data.openpathId) && answer;
    };
    const linking = openpathLoginUser().catch(unlessDone(isLinked)).catch(whenTurnedDown(text));
    run.dispatch(setUserOpenpathId((await run.wait(linking)).data.openpathId ?? null));
    await loadEntries(run).catch((cause) => {
      throw new Refusal(ENTRIES_FAILURE, { cause });
    });
  },
  async resume(run) {
    if (!run.situation().user?.openpathId) return;
    await loadEntries(run).catch((cause) => {
      throw new Refusal(ENTRIES_FAILURE, { cause });
    });
  },
  async logout(run) {
    const isLeft = async () => !(await readLink(run)).data.openpathId;
    await run.wait<unknown>(openpathUserLogout().catch(unlessDone(isLeft)));
    run.dispatch(setUserOpenpathId(null));
    run.dispatch(disconnectOpenpath());
  },

  async open(run, id) {
    const { data, status } = await run.wait(openpathOpenEntry(id));
    if (data !== 'OK' || status !== 200) throw new Error('The entry stays closed.');
    return 'Entry is opened';
  },
  openFailure: 'Operation failed, please try again.',
  refresh: loadEntries,
  refreshFailure: ENTRIES_FAILURE,
};
