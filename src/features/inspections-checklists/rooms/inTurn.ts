import { sendInTurn } from '@/core/requests/sendInTurn';
import type { RoomsRecord } from './record';

/**
 * What belongs to one record goes out one after the other: a save with its photos, a signature, a new
 * date, the completion. So each builds on the answers.
 */
export const inTurn = <Result>(
  { kind, id }: Pick<RoomsRecord, 'kind' | 'id'>,
  send: () => Promise<Result>,
) => sendInTurn(`${kind} ${id}`, send);
