import { ApiService } from '@/core/api/ApiService';
import { withLists } from '@/core/api/lists';
import { path, query } from '@/core/links/paths';
import { changes, outdated } from '@/core/requests/answers';
import { endsWithin } from '@/core/requests/endsWithin';
import { unlessDone, whenLost } from '@/core/requests/failures';
import { LOOK_LIMIT } from '@/core/requests/patience';
import { timeOf } from '@/core/time/zones';
import type {
  ClientPackagesSettings,
  DeliveryAvailability,
  DeliveryRequest,
  PackageRecord,
  PackageRoomAccessCode,
  PackagesSettings,
  ResidentRecord,
} from './records';

type PackagesQuery = {
  buildingId: number;
  skip?: number;
  limit?: number;
  clientId?: number | null;
  deliveryDate?: number;
  location?: string;
  status?: string;
};

/** The building's packages. A resident's app always names its own client. */
export function getPackages({ buildingId, ...wanted }: PackagesQuery) {
  const { skip, limit, clientId, deliveryDate, location, status } = wanted;
  const given = Object.entries({ skip, limit, clientId, deliveryDate, location, status }).filter(
    ([, value]) => value,
  );
  const filters = Object.fromEntries(given);
  return withLists(
    ApiService.get<{ packages: PackageRecord[] }>(`/packages/${query({ buildingId, ...filters })}`),
    'packages',
  );
}

type NewPackage = { clientId?: number; buildingId?: number; trackingNumber?: string };

/**
 * After a lost answer the package is found by its tracking number. One without would be taken in
 * twice: the server can't tell.
 */
export const addNewPackage = (
  body: FormData,
  { clientId, buildingId = 0, trackingNumber }: NewPackage,
) =>
  changes('packages', ApiService.post<PackageRecord>('/packages', body))
    .catch(
      unlessDone(async () => {
        if (!trackingNumber) return null;
        const { data } = await getPackages({ buildingId, clientId });
        return data.packages.some((one) => one.trackingNumber === trackingNumber);
      }),
    )
    .catch(
      whenLost(
        "We don't know whether the package was registered. Look at the resident's packages before you try again.",
      ),
    );

/** Whether one without a number has come for that resident since then. */
export async function hasNewPackage({ clientId, buildingId = 0 }: NewPackage, since: number) {
  const { data } = await getPackages({ buildingId, clientId });
  return data.packages.some((one) => !one.trackingNumber && timeOf(one.checkinAt ?? 0) > since);
}

export const updatePackage = (body: FormData, id: number) =>
  changes('packages', ApiService.put<PackageRecord>(path`/packages/${id}`, body));

export const removePackage = (data: { ids: number[] }) =>
  changes('packages', ApiService.delete('/packages', { data }), { drops: data.ids });

export const signOutPackages = (body: FormData, ids: number[]) =>
  changes('packages', ApiService.put('/packages/sign-out', body), {
    sets: withStatus('Received', ids),
  });

export const reschedulePackages = (body: { ids: number[] }) =>
  changes('packages', ApiService.put('/packages/reschedule', body), {
    sets: withStatus('Pending', body.ids),
  });

export const makePackagesReceived = (body: { ids: number[] }) =>
  changes('packages', ApiService.put('/packages/mark-received', body), {
    sets: withStatus('Received', body.ids),
  });

/**
 * After a lost answer the packages, all of one resident, may have their new status all the same.
 * Deleted ones have none.
 */
export const unlessNow = (status: string | undefined, packages: PackageRecord[]) =>
  unlessDone(async () => {
    const [{ buildingId, clientId }] = packages;
    const { data } = await getPackages({ buildingId, clientId });
    return packages.every(
      ({ id }) => data.packages.find((one) => one.id === id)?.status === status,
    );
  });

/** How a package is to reach its resident. */
const planOf = ({ status, deliveryDate, deliveryHours, deliveryType }: Partial<PackageRecord>) =>
  [status, Number(new Date(deliveryDate ?? 0)), deliveryHours, deliveryType].join();

/** A look before the step: those that have changed since they were shown. */
async function findChanged(
  packages: PackageRecord[],
  hasChanged: (now: PackageRecord, shown: PackageRecord) => boolean,
) {
  const [{ buildingId, clientId }] = packages;
  const answer = await endsWithin(LOOK_LIMIT, getPackages({ buildingId, clientId })).catch(
    () => null,
  );
  const changed = packages.filter((shown) => {
    const now = answer?.data.packages.find(({ id }) => id === shown.id);
    return now && hasChanged(now, shown);
  });
  if (changed.length > 0) outdated('packages');
  return changed;
}

/** A second hand-over would put another signature in the place of the first. */
export const findReceived = (packages: PackageRecord[]) =>
  findChanged(packages, ({ status }) => status === 'Received');

/** The proof of a hand-over would be deleted with them. */
export async function refuseIfReceived(packages: PackageRecord[]) {
  const received = await findChanged(
    packages,
    (now, shown) => now.status === 'Received' && shown.status !== 'Received',
  );
  if (received.length > 0) throw new Error('Received meanwhile. Nothing was deleted.');
}

/** Somebody waits for the delivery that was planned meanwhile, or has the package already. */
export async function refuseIfMoved(packages: PackageRecord[]) {
  const moved = await findChanged(packages, (now, shown) => planOf(now) !== planOf(shown));
  if (moved.length > 0) throw new Error('This delivery has been changed meanwhile.');
}

const withStatus = (status: string, ids: number[]) => ids.map((id) => ({ id, status }));

export const requestPackages = (body: DeliveryRequest) =>
  changes('packages', ApiService.put<PackageRecord[]>('/packages/request', body));

/** After a lost answer the delivery may have been planned all the same. */
export const unlessRequested = (wanted: DeliveryRequest, packages: PackageRecord[]) =>
  unlessDone(async () => {
    const [{ buildingId, clientId }] = packages;
    const status = 'Requested';
    const { data } = await getPackages({ buildingId, clientId, status });
    const plan = planOf({ ...wanted, status });
    const planned = data.packages.filter((one) => planOf(one) === plan);
    return packages.every(({ id }) => planned.some((one) => one.id === id));
  });

export const getPackagesSettings = (buildingId: number) =>
  withLists(
    ApiService.get<PackagesSettings>(`/packages/settings${query({ buildingId })}`),
    'locations',
    'businessHours',
    'packageRooms',
  );

export const getClientPackagesSettings = () =>
  ApiService.get<ClientPackagesSettings>('/packages/client-settings');

export const updateSettings = (body: ClientPackagesSettings) =>
  changes(null, ApiService.put('/packages/client-settings', body));

export const getPackagesDeliveryAvailability = (buildingId: number, deliveryDate: number) =>
  withLists(
    ApiService.get<DeliveryAvailability>(
      `/packages/delivery-availability${query({ buildingId, deliveryDate })}`,
    ),
  );

/** Opens the package room once. */
export const getPackageRoomAccessCode = () =>
  ApiService.post<PackageRoomAccessCode>('/package-room/code', {});

/** Stays the same. */
export const getPackageRoomAccessCodeStaff = (buildingId: number) =>
  ApiService.post<PackageRoomAccessCode>('/package-room/code-by-employee', { buildingId });

/** The building's residents, page by page. Nobody uses `a` and `b`: they are 0. */
export const getResidents = (skip: number, limit: number, a: number, b: number, search = '') => {
  const page = path`/client/${skip}/${limit}/${a}/${b}`;
  return withLists(ApiService.get<ResidentRecord[]>(search ? page + path`/${search}` : page));
};

/** Those of the names that residents of the building have. */
export const getRealResident = (body: { buildingId: number; possibleNames: string[] }) =>
  withLists(ApiService.post<string[]>('/client/match-names', body));

export const sendUpsellingMessage = (buildingId: number, body: { type: string }) =>
  changes(null, ApiService.post(path`/building/${buildingId}/upsell/email`, body)).catch(
    whenLost("We don't know whether your request was sent. Sending it again does no harm."),
  );
