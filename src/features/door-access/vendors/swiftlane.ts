import { ApiService } from '@/core/api/ApiService';
import { withLists } from '@/core/api/lists';
import { path } from '@/core/links/paths';
import { unlessDone } from '@/core/requests/failures';
import logo from '@/Resources/Img/swiftlane-logo.png';
import { getKeylessAuthSessions, getRefreshTokenByProvider } from '../api';
import type { SwiftlaneAccessPoint } from '../records';
import {
  disconnectSwiftlane,
  setSwiftlaneAccessPoints,
  setSwiftlaneLoggedIn,
} from '../state/keylessAccess';
import { DOORS_LIMIT } from './cloud';
import { isTurnedDown, type Run, type Vendor } from './vendor';

/** Signs the resident in at the vendor for the first time. */
const getSwiftlaneLogin = () =>
  withLists(ApiService.post<SwiftlaneAccessPoint[]>('/swiftlane/resident'));
const getSwiftlaneAccessPoints = () =>
  withLists(
    ApiService.get<SwiftlaneAccessPoint[]>('/swiftlane/resident/access-point', {
      timeout: DOORS_LIMIT,
    }),
  );
const openSwiftlaneAccessPoint = (id: string | number) =>
  ApiService.post(path`/swiftlane/resident/access-point/${id}/open`, {}, { timeout: DOORS_LIMIT });

const loadAccessPoints = async (run: Run) =>
  run.dispatch(setSwiftlaneAccessPoints((await run.wait(getSwiftlaneAccessPoints())).data));

/** The platform's server talks to this vendor, and keeps the login by itself. */
export const swiftlane: Vendor = {
  name: 'Swiftlane',
  logo,
  places: { logo: 10, login: 11, doors: 11 },
  isOffered: ({ building }) => Boolean(building.swiftlaneAvailable),
  marker: ({ keyless }) => keyless.swiftlane.isLoggedIn,
  doors: ({ keyless }) =>
    keyless.swiftlane.accessPoints.map((point) => ({
      id: point.id_str ?? point.id ?? '',
      name: point.short_name,
    })),
  button: 'OPEN',

  keptAs: 'swiftlane',
  staysKept: (after, { keyless }) => after === 'logout' && keyless.swiftlane.isLoggedIn,
  async login(run) {
    const sessions = await run.wait(getKeylessAuthSessions());
    if (getRefreshTokenByProvider(sessions, 'swiftlane')) {
      try {
        return await loadAccessPoints(run);
      } catch (failure) {
        // The vendor no longer knows the login that the server keeps.
        if (!isTurnedDown(failure)) throw failure;
      }
    }
    const registering = getSwiftlaneLogin().catch(unlessDone(getSwiftlaneAccessPoints));
    run.dispatch(setSwiftlaneLoggedIn((await run.wait(registering)).data));
  },
  loginFailure: 'Your account was not found.',
  restore: loadAccessPoints,
  logout: ({ dispatch }) => dispatch(disconnectSwiftlane()),

  async open(run, id) {
    await run.wait(openSwiftlaneAccessPoint(id));
    return 'Entry is opened.';
  },
  openFailure: 'Failed to open the entry.',
  refresh: loadAccessPoints,
  refreshFailure: "Couldn't fetch swiftlane access points.",
};
