import { ApiService } from '@/core/api/ApiService';
import { expectRecord } from '@/core/api/expectRecord';
import { complete, withFields, withLists } from '@/core/api/lists';
import { path } from '@/core/links/paths';
import { changes } from '@/core/requests/answers';
import { unlessDone } from '@/core/requests/failures';
import { serverNow } from '@/core/time/clock';
import type {
  GuestPassDetailsData,
  GuestPassProfile,
  GuestPassVisit,
  GuestRecord,
  Party,
  VisitLogEntry,
} from './records';

/** The guests of the signed-in resident. */
export const getGuestsData = () =>
  withFields(withLists(ApiService.get<GuestRecord[]>('/client/guests')), {
    name: '',
    mode: 'daily',
    periodicity: [],
  });

export const addNewGuest = (body: FormData) =>
  changes('guests', expectRecord(ApiService.post<GuestRecord>('/client/guest', body), 'id'));

export const updateGuestData = (body: FormData, id: number) =>
  changes(
    'guests',
    expectRecord(ApiService.put<GuestRecord>(path`/client/guest/${id}`, body), 'id'),
  );

export const deleteGuestData = (id: number) =>
  changes(
    'guests',
    ApiService.delete(path`/client/guest/${id}`).catch(
      unlessDone(async () => {
        const { data } = await getGuestsData();
        return !data.some((guest) => guest.id === id) && { data: null };
      }),
    ),
  );

/** A household that has never had or used any may have no numbers. */
const NO_PASSES = { totalPasses: 0, usedPasses: 0 };

/** The pass of the signed-in resident. */
export const getGuestPasses = (userId: number) =>
  withFields(ApiService.get<GuestPassProfile>(path`/guest-pass/${userId}`), NO_PASSES);

export type VisitsQuery = {
  buildingId: number;
  /** Moments in milliseconds, between which somebody checked in. */
  from: number;
  to: number;
  search?: string;
};

export async function getVisits(wanted: VisitsQuery, skip: number, limit: number) {
  const answer = await withLists(
    ApiService.get<{ history: GuestPassVisit[]; total: number }>('/guest-pass/checkin/history', {
      params: { ...wanted, skip, limit },
    }),
    'history',
  );
  const history = answer.data.history.map((visit) => complete(visit, { guestCount: 0 }));
  return { ...answer, data: { ...answer.data, history } };
}

/** The server hands visits out by their time only. */
const getVisitsAround = async (time: number, distance: number, buildingId: number) =>
  (await getVisits({ buildingId, from: time - distance, to: time + distance }, 0, 100)).data
    .history;

/** A visit as it is by now. */
export async function getVisit(visit: GuestPassVisit, buildingId: number) {
  const visits = await getVisitsAround(Date.parse(visit.createdAt), 1000, buildingId);
  return visits.find(({ id }) => id === visit.id) ?? visit;
}

/** The server's clock may differ from the phone's by this much. */
const RECENT = 10 * 60_000;

/** Who has come with this pass around a time that is just over. */
export async function getNewVisits(code: string, buildingId: number, time: number) {
  // Whoever comes later comes anew.
  if (serverNow() > time + RECENT) return [];
  const visits = await getVisitsAround(time, RECENT, buildingId);
  return visits.filter(({ userCode }) => String(userCode) === code);
}

export const getGuestPassDetails = (code: string) =>
  withFields(
    expectRecord(ApiService.get<GuestPassDetailsData>(path`/guest-pass/${code}/details`), 'client'),
    { ...NO_PASSES, clients: [] },
  );

export const getGuestPassLogs = (visitId: number) =>
  withLists(ApiService.get<VisitLogEntry[]>(path`/guest-pass/visit/${visitId}/logs`));

export const checkInPasses = (party: Party, clientId: number) =>
  changes('visits', ApiService.post(path`/guest-pass/${clientId}/checkIn`, party));

export const editCheckInPasses = (party: Party, visitId: number) =>
  changes('visits', ApiService.put(path`/guest-pass/visit/${visitId}`, party));
