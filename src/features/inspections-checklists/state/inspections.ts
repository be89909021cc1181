import { addSlice, type RootState } from '@/core/store';
import type { InternalInspection } from '../records';
import { withItemImages } from './roomImages';

type InternalInspectionsState = {
  upcomingInspections: InternalInspection[];
  completedInspections: InternalInspection[];
  /** The one that is open. */
  currentlyInCheck: InternalInspection | null;
};

export const internalInspectionsInitialState: InternalInspectionsState = {
  upcomingInspections: [],
  completedInspections: [],
  currentlyInCheck: null,
};

export const INSPECTIONS_ACTION_TYPES = {
  SET_UPCOMING_INSPECTIONS: 'SET_UPCOMING_INSPECTIONS',
  SET_COMPLETED_INSPECTIONS: 'SET_COMPLETED_INSPECTIONS',
  SET_INSPECTION_IN_CHECK: 'SET_INSPECTION_IN_CHECK',
  UPDATE_INSPECTION: 'UPDATE_INSPECTION',
  UPDATE_START_INSPECTION: 'UPDATE_START_INSPECTION',
  UPDATE_COMPLETE_INSPECTION: 'UPDATE_COMPLETE_INSPECTION',
  UPDATE_INSPECTION_ROOM_ITEM_IMAGES: 'UPDATE_INSPECTION_ROOM_ITEM_IMAGES',
  UPDATE_INSPECTION_LOCALLY: 'UPDATE_INSPECTION_LOCALLY',
} as const;

const TYPES = INSPECTIONS_ACTION_TYPES;

export const setCurrentlyInCheck = (data: InternalInspection | null) => ({
  type: TYPES.SET_INSPECTION_IN_CHECK,
  data,
});

type InspectionsAction =
  | ReturnType<typeof setCurrentlyInCheck>
  | {
      type: typeof TYPES.SET_UPCOMING_INSPECTIONS | typeof TYPES.SET_COMPLETED_INSPECTIONS;
      data: InternalInspection[];
    }
  | {
      type: typeof TYPES.UPDATE_INSPECTION | typeof TYPES.UPDATE_INSPECTION_LOCALLY;
      data: InternalInspection;
    }
  | {
      type: typeof TYPES.UPDATE_START_INSPECTION;
      data: Partial<InternalInspection> & { id: number };
    }
  | {
      type: typeof TYPES.UPDATE_INSPECTION_ROOM_ITEM_IMAGES;
      inspectionId: number;
      inspectionRoomId: number;
      inspectionRoomItemId: number;
      data: string[];
    };

type Change = (inspection: InternalInspection) => InternalInspection;

const inUpcoming = (state: InternalInspectionsState, id: number, change: Change) =>
  state.upcomingInspections.map((held) => (held.id === id ? change(held) : held));

/** Changes one inspection wherever it is held. Another one may be open by the time of the answer. */
function withInspection(
  state: InternalInspectionsState,
  id: number,
  change: Change,
): InternalInspectionsState {
  const open = state.currentlyInCheck;
  return {
    ...state,
    upcomingInspections: inUpcoming(state, id, change),
    currentlyInCheck: open?.id === id ? change(open) : open,
  };
}

export function internalInspectionsReducer(
  state: InternalInspectionsState = internalInspectionsInitialState,
  action: InspectionsAction,
): InternalInspectionsState {
  switch (action.type) {
    case TYPES.SET_UPCOMING_INSPECTIONS:
      return { ...state, upcomingInspections: action.data };
    case TYPES.SET_COMPLETED_INSPECTIONS:
      return { ...state, completedInspections: action.data };
    case TYPES.SET_INSPECTION_IN_CHECK:
      return { ...state, currentlyInCheck: action.data };
    case TYPES.UPDATE_INSPECTION: {
      const { data } = action;
      const open = state.currentlyInCheck;
      return {
        ...state,
        // Only the list's own records name their building.
        upcomingInspections: inUpcoming(state, data.id, ({ building }) => ({ ...data, building })),
        // The answer may be late, and another one open by now.
        currentlyInCheck: open && open.id !== data.id ? open : data,
      };
    }
    case TYPES.UPDATE_INSPECTION_LOCALLY: {
      const { data } = action;
      return {
        ...state,
        upcomingInspections: inUpcoming(state, data.id, (held) => ({ ...held, rooms: data.rooms })),
        currentlyInCheck: data,
      };
    }
    case TYPES.UPDATE_START_INSPECTION:
      return withInspection(state, action.data.id, (held) => ({ ...held, ...action.data }));
    case TYPES.UPDATE_INSPECTION_ROOM_ITEM_IMAGES: {
      const { inspectionId, inspectionRoomId, inspectionRoomItemId, data } = action;
      return withInspection(state, inspectionId, (held) => ({
        ...held,
        rooms: withItemImages(held.rooms, inspectionRoomId, inspectionRoomItemId, () => data),
      }));
    }
    default:
      return state;
  }
}

declare module '@/core/store/rootReducer' {
  interface RootState {
    inspections: InternalInspectionsState;
  }
}
addSlice('inspections', internalInspectionsReducer);

export const selectInspections = (state: RootState) => state.inspections.upcomingInspections;
export const selectCompletedInspections = (state: RootState) =>
  state.inspections.completedInspections;
export const selectCurrentlyInCheck = (state: RootState) => state.inspections.currentlyInCheck;
