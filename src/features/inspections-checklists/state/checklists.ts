import { addSlice, type RootState } from '@/core/store';
import type { AssignedChecklist } from '../records';
import { withItemImages } from './roomImages';

type ChecklistsState = {
  allChecklists: AssignedChecklist[];
  /** The one being worked on. */
  currentlyInCheck: AssignedChecklist | null;
};

export const checklistsInitialState: ChecklistsState = {
  allChecklists: [],
  currentlyInCheck: null,
};

export const CHECKLISTS_ACTION_TYPES = {
  SET_CHECKLISTS: 'SET_CHECKLISTS',
  SET_CHECKLIST_IN_CHECK: 'SET_CHECKLIST_IN_CHECK',
  UPDATE_CHECKLIST: 'UPDATE_CHECKLIST',
  UPDATE_CHECKLIST_ROOM_ITEM_IMAGES: 'UPDATE_CHECKLIST_ROOM_ITEM_IMAGES',
} as const;

const TYPES = CHECKLISTS_ACTION_TYPES;

export const setCurrentlyInCheck = (data: AssignedChecklist) => ({
  type: TYPES.SET_CHECKLIST_IN_CHECK,
  data,
});

type ImagesAction = {
  type: typeof TYPES.UPDATE_CHECKLIST_ROOM_ITEM_IMAGES;
  checklistId: number;
  checklistRoomId: number;
  checklistRoomItemId: number;
  data: string[];
};

type ChecklistsAction =
  | ReturnType<typeof setCurrentlyInCheck>
  | { type: typeof TYPES.SET_CHECKLISTS; data: AssignedChecklist[] }
  | { type: typeof TYPES.UPDATE_CHECKLIST; data: AssignedChecklist }
  | ImagesAction;

/** Uploaded images join those that the item has. An answer may come after another was opened. */
function withImages(state: ChecklistsState, action: ImagesAction): ChecklistsState {
  const { checklistId, checklistRoomId, checklistRoomItemId, data } = action;
  const change = (checklist: AssignedChecklist): AssignedChecklist =>
    checklist.id === checklistId
      ? {
          ...checklist,
          rooms: withItemImages(checklist.rooms, checklistRoomId, checklistRoomItemId, (images) => [
            ...images,
            ...data,
          ]),
        }
      : checklist;
  return {
    allChecklists: state.allChecklists.map(change),
    currentlyInCheck: state.currentlyInCheck && change(state.currentlyInCheck),
  };
}

export function checklistsReducer(
  state: ChecklistsState = checklistsInitialState,
  action: ChecklistsAction,
): ChecklistsState {
  switch (action.type) {
    case TYPES.SET_CHECKLISTS:
      return { ...state, allChecklists: action.data };
    case TYPES.SET_CHECKLIST_IN_CHECK:
      return { ...state, currentlyInCheck: action.data };
    case TYPES.UPDATE_CHECKLIST: {
      const { data } = action;
      const { currentlyInCheck: open } = state;
      return {
        allChecklists: state.allChecklists.map((held) => (held.id === data.id ? data : held)),
        // The answer may come after another one was opened.
        currentlyInCheck: open && open.id !== data.id ? open : data,
      };
    }
    case TYPES.UPDATE_CHECKLIST_ROOM_ITEM_IMAGES:
      return withImages(state, action);
    default:
      return state;
  }
}

declare module '@/core/store/rootReducer' {
  interface RootState {
    checklists: ChecklistsState;
  }
}
addSlice('checklists', checklistsReducer);

export const selectChecklists = (state: RootState) => state.checklists.allChecklists;
export const selectCurrentlyInCheck = (state: RootState) => state.checklists.currentlyInCheck;
/** The checklist as the newest answer has left it. */
export const selectChecklist = (state: RootState, id?: number) => {
  const { allChecklists, currentlyInCheck } = state.checklists;
  return currentlyInCheck?.id === id
    ? currentlyInCheck
    : allChecklists.find((one) => one.id === id);
};
