import type { UnknownAction } from 'redux';
import { rootReducer, type RootState } from '@/core/store';
import type { AssignedChecklist, InspectionRoom, InternalInspection } from '../records';
import { CHECKLISTS_ACTION_TYPES, setCurrentlyInCheck as openChecklist } from './checklists';
import { INSPECTIONS_ACTION_TYPES, setCurrentlyInCheck as openInspection } from './inspections';

const roomsWith = (images: string[] | null) =>
  [1, 2].map((id) => ({ id, roomItems: [{ id: 5, images }] })) as InspectionRoom[];
const imagesOf = (record?: { rooms?: InspectionRoom[] } | null) =>
  record?.rooms?.map(({ roomItems }) => roomItems[0].images);

const inspection = (id: number) =>
  ({ id, name: `Unit ${id}`, rooms: roomsWith(['old']) }) as InternalInspection;
const checklist = (id: number, images: string[] | null) =>
  ({ id, rooms: roomsWith(images) }) as AssignedChecklist;

const after = (...actions: UnknownAction[]) =>
  actions.reduce<RootState | undefined>(rootReducer, undefined) as RootState;

test("an upload's answer replaces the images of an inspection's item, also when another is open", () => {
  const { inspections } = after(
    {
      type: INSPECTIONS_ACTION_TYPES.SET_UPCOMING_INSPECTIONS,
      data: [inspection(1), inspection(2)],
    },
    openInspection(inspection(2)),
    {
      type: INSPECTIONS_ACTION_TYPES.UPDATE_INSPECTION_ROOM_ITEM_IMAGES,
      inspectionId: 1,
      inspectionRoomId: 1,
      inspectionRoomItemId: 5,
      data: ['new'],
    },
  );
  expect(inspections.upcomingInspections[0].name).toBe('Unit 1');
  expect(imagesOf(inspections.upcomingInspections[0])).toEqual([['new'], ['old']]);
  expect(inspections.currentlyInCheck).toEqual(inspection(2));
});

test('a late answer about one inspection leaves another open', () => {
  const { inspections } = after(
    { type: INSPECTIONS_ACTION_TYPES.SET_UPCOMING_INSPECTIONS, data: [inspection(1)] },
    openInspection(inspection(2)),
    { type: INSPECTIONS_ACTION_TYPES.UPDATE_INSPECTION, data: { ...inspection(1), name: 'Roof' } },
  );
  expect(inspections.upcomingInspections[0].name).toBe('Roof');
  expect(inspections.currentlyInCheck).toEqual(inspection(2));
});

test.each([
  [null, ['new']],
  [
    ['a', 'b'],
    ['a', 'b', 'new'],
  ],
])("an upload's answer joins the images of a checklist's item: %j", (held, expected) => {
  const { checklists } = after(openChecklist(checklist(1, held)), {
    type: CHECKLISTS_ACTION_TYPES.UPDATE_CHECKLIST_ROOM_ITEM_IMAGES,
    checklistId: 1,
    checklistRoomId: 1,
    checklistRoomItemId: 5,
    data: ['new'],
  });
  expect(imagesOf(checklists.currentlyInCheck)).toEqual([expected, held]);
});
