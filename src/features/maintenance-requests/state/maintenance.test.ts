import type { UnknownAction } from 'redux';
import { rootReducer, type RootState } from '@/core/store';
import {
  addComment,
  selectCommentsByMaintenanceId,
  selectIsEmergency,
  setIsEmergency,
  setRequests,
} from './maintenanceRequests';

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
