import { ApiService } from '@/core/api/ApiService';
import { expectRecord } from '@/core/api/expectRecord';
import { withLists } from '@/core/api/lists';
import { path } from '@/core/links/paths';
import { changes } from '@/core/requests/answers';
import type {
  GuestPassDetailsData,
  GuestPassProfile,
  GuestPassVisit,
  GuestRecord,
  Party,
  VisitLogEntry,
} from './records';

/** The guests of the signed-in resident. */
export const getGuestsData = () => withLists(ApiService.get<GuestRecord[]>('/client/guests'));

export const addNewGuest = (body: FormData) =>
  changes('guests', expectRecord(ApiService.post<GuestRecord>('/client/guest', body), 'id'));

export const updateGuestData = (body: FormData, id: number) =>
  changes(
    'guests',
    expectRecord(ApiService.put<GuestRecord>(path`/client/guest/${id}`, body), 'id'),
  );

export const deleteGuestData = (id: number) =>
  changes('guests', ApiService.delete(path`/client/guest/${id}`), { drops: [id] });

/** The pass of the signed-in resident. */
export const getGuestPasses = (userId: number) =>
  ApiService.get<GuestPassProfile>(path`/guest-pass/${userId}`);

export type VisitsQuery = {
  buildingId: number;
  /** Moments in milliseconds, between which somebody checked in. */
  from: number;
  to: number;
  search?: string;
};

export const getVisits = (wanted: VisitsQuery, skip: number, limit: number) =>
  withLists(
    ApiService.get<{ history: GuestPassVisit[]; total: number }>('/guest-pass/checkin/history', {
      params: { ...wanted, skip, limit },
    }),
    'history',
  );

export const getGuestPassDetails = (code: string) =>
  withLists(
    expectRecord(ApiService.get<GuestPassDetailsData>(path`/guest-pass/${code}/details`), 'client'),
    'clients',
  );

export const getGuestPassLogs = (visitId: number) =>
  withLists(ApiService.get<VisitLogEntry[]>(path`/guest-pass/visit/${visitId}/logs`));

export const checkInPasses = (party: Party, clientId: number) =>
  changes('visits', ApiService.post(path`/guest-pass/${clientId}/checkIn`, party));

export const editCheckInPasses = (party: Party, visitId: number) =>
  changes('visits', ApiService.put(path`/guest-pass/visit/${visitId}`, party));
