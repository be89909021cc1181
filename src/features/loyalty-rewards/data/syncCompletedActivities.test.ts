import { storage } from '@/platform/storage';
import type { LoyaltyActivityRecord } from '../records';
import { markCompleted, readCompleted } from './completedActivities';
import { congratulate } from './congratulations';
import { syncCompletedActivities } from './syncCompletedActivities';

const completed = (...ids: number[]) => ids.map((id) => ({ id }) as LoyaltyActivityRecord);
const sync = async (...given: Parameters<typeof syncCompletedActivities>) =>
  (await syncCompletedActivities(...given)).map(({ id }) => id);

afterEach(() => storage.removeItem('CompletedActivities'));

test('tells of each completed activity until somebody has read its congratulation', async () => {
  await markCompleted(1);
  expect(await sync(completed(1, 2, 3), await readCompleted())).toEqual([2, 3]);
  congratulate({ activityId: 2, text: 'Well done' });
  expect(await sync(completed(1, 2, 3), await readCompleted())).toEqual([3]);
});

test('forgets what the server no longer lists, but not what was marked while it answered', async () => {
  await markCompleted(1);
  const known = await readCompleted();
  await markCompleted(4);
  await sync(completed(2), known);
  expect(await readCompleted()).toEqual({ 4: true });
});
