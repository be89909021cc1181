import type { UnknownAction } from 'redux';
import { rootReducer, type RootState } from '@/core/store';
import {
  addComment,
  selectCommentsByMaintenanceId,
  selectIsEmergency,
  setIsEmergency,
  setRequests,
} from './maintenanceRequests';
import {
  addRequestsPage,
  clearFilter,
  selectStaffMaintenanceRequests,
  updateAssigneeRequestsData,
  updateFilterProperties,
} from './maintenanceRequestsFilter';

const after = (...actions: UnknownAction[]) =>
  actions.reduce<RootState | undefined>(rootReducer, undefined) as RootState;

test('comments added one after the other can be told apart, the newest first', () => {
  const state = after(
    setRequests([{ id: 7 }, { id: 8 }]),
    addComment(8, 'First', 'Maya Okafor'),
    addComment(8, 'Second', 'Maya Okafor'),
    { type: 'ADD_COMMENT', postId: 7, comment: {} },
  );
  const comments = selectCommentsByMaintenanceId(state);
  expect(comments(8)?.map(({ message }) => message)).toEqual(['Second', 'First']);
  expect(new Set(comments(8)?.map(({ id }) => id)).size).toBe(2);
  expect(comments(7)).toBeUndefined();
});

test.each([
  ['none awaits', [], false],
  ['one awaits', [{ id: 904 }], true],
  ['the answer is no', false, false],
])('emergencies: %s', (_, answer, expected) => {
  expect(selectIsEmergency(after(setIsEmergency(answer)))).toBe(expected);
});

test('work orders: pages, a change meanwhile, an assignee, and a filter that is cleared', () => {
  const page = (...requests: { id: number; status?: string }[]) =>
    addRequestsPage({ maintenanceRequestsPending: requests });
  const assignee = { id: 2, user: { firstName: 'Luis', lastName: 'Herrera' } };
  const state = after(
    updateFilterProperties({ statuses: ['Pending'] }),
    page({ id: 1 }, { id: 2 }),
    page({ id: 2, status: 'On Hold' }, { id: 3 }),
    updateAssigneeRequestsData({ id: 1, status: 'Pending', assignee }),
    clearFilter(),
  );
  expect(selectStaffMaintenanceRequests(state)('Pending')).toEqual([
    { id: 1, assignee, status: 'Pending' },
    { id: 2, status: 'On Hold' },
    { id: 3 },
  ]);
  expect(state.maintenanceRequestsFilter.filter.statuses).toEqual([]);
});
