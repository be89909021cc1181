import { showMessage } from '@/core/flashMessage';
import { newestLoad } from '@/core/requests/newestLoad';
import type { AppDispatch, AsyncAction } from '@/core/store';
import { holdsAll } from '../data/layOver';
import type { InspectionRoom, InternalInspection, WholeInspection } from '../records';
import { inTurn } from '../rooms/inTurn';
import { findUndone } from '../rooms/undone';
import { tryAgain, unlessFound } from '../rooms/unlessFound';
import { INSPECTIONS_ACTION_TYPES as TYPES, selectCurrentlyInCheck } from '../state/inspections';
import { getUpdateRoomsInspection } from './actions';
import { getInspection } from './api';

/* Several people work on one inspection at the same time, each with a connection of their own. */

/** After a lost answer the newest record tells whether it was done, and takes that answer's place. */
export const unlessSeen = (
  dispatch: AppDispatch,
  id: number,
  isDone: (now: WholeInspection) => boolean,
) =>
  unlessFound(async () => {
    const { data } = await getInspection(id);
    if (!isDone(data)) return null;
    dispatch({ type: TYPES.UPDATE_INSPECTION, data });
    return data;
  });

/** Sends rooms that were changed in the newest record. */
export const sendRooms =
  (latest: WholeInspection, rooms: InspectionRoom[]): AsyncAction<WholeInspection> =>
  async (dispatch) => {
    const { id } = latest;
    const isSaved = (now: WholeInspection) => holdsAll(now.rooms, latest.rooms, rooms);
    return dispatch(getUpdateRoomsInspection({ ...latest, rooms })).catch(
      unlessSeen(dispatch, id, isSaved),
    );
  };

const undoneIn = ({ id, status, rooms }: WholeInspection, known: InternalInspection | null) =>
  known?.id === id && status !== 'completed' ? findUndone(rooms, known.rooms ?? []) : [];

/** The inspection as it is now, also in the store. What a slower save has undone is saved again, and said. */
export const readNewest =
  (id: number): AsyncAction<WholeInspection> =>
  async (dispatch, getState) => {
    const { data: latest } = await getInspection(id).catch(tryAgain);
    const undone = undoneIn(latest, selectCurrentlyInCheck(getState()));
    if (undone.length === 0) {
      dispatch({ type: TYPES.UPDATE_INSPECTION, data: latest });
      return latest;
    }
    const rooms = latest.rooms.map((room) => undone.find((one) => one.id === room.id) ?? room);
    const mended = await dispatch(sendRooms(latest, rooms));
    const names = undone.map(({ name }) => `“${name}”`).join(', ');
    const message = `Somebody else's save had overwritten ${names}. It is saved again.`;
    showMessage({ type: 'info', message });
    return mended;
  };

/** Whoever changes it waits for what they have sent before, and sends the newest with their change alone. */
export const inspectionTurn =
  <Result>(id: number, send: (latest: WholeInspection) => Promise<Result>): AsyncAction<Result> =>
  (dispatch) =>
    inTurn({ kind: 'inspection', id }, async () => send(await dispatch(readNewest(id))));

/** Reads it without waiting for what is being sent, unless that makes a difference. */
const readInspection =
  (id: number): AsyncAction<WholeInspection> =>
  async (dispatch, getState) => {
    const held = () => selectCurrentlyInCheck(getState());
    const known = held();
    const { data } = await getInspection(id);
    // What was saved meanwhile may be missing in it.
    const isNewest = held() === known && undoneIn(data, known).length === 0;
    return isNewest ? data : dispatch(inspectionTurn(id, async (latest) => latest));
  };

const loadOpened = newestLoad();

/**
 * Opens an inspection, or shows what has become of the open one. The newest that is asked for counts.
 */
export const getUpdateInspectionLocally =
  (id: number): AsyncAction =>
  async (dispatch) => {
    await loadOpened({
      request: () => dispatch(readInspection(id)),
      onAnswer: (data) => dispatch({ type: TYPES.UPDATE_INSPECTION_LOCALLY, data }),
      question: String(id),
    });
  };
