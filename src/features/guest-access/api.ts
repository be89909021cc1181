import { ApiService } from '@/core/api/ApiService';
import { expectRecord } from '@/core/api/expectRecord';
import { withLists } from '@/core/api/lists';
import { path } from '@/core/links/paths';
import { changes } from '@/core/requests/answers';
import type { GuestRecord } from './records';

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
