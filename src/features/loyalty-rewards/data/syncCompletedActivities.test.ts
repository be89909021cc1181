import { storage } from '@/platform/storage';
import type { LoyaltyActivityRecord } from '../records';
import { markCompleted, readCompleted } from './completedActivities';
import { syncCompletedActivities } from './syncCompletedActivities';

const completed = (...ids: number[]) => ids.map((id) => ({ id }) as LoyaltyActivityRecord);
const sync = async (...given: Parameters<typeof syncCompletedActivities>) =>
  (await syncCompletedActivities(...given)).map(({ id }) => id);

afterEach(() => storage.removeItem('CompletedActivities'));

it('tells of each completed activity once, also when two visits overlap', async () => {
  await markCompleted(1);
  const known = await readCompleted();
  const visits = [sync(completed(1, 2, 3), known), sync(completed(1, 2, 3), known)];
  expect(await Promise.all(visits)).toEqual([[2, 3], []]);
});

it('forgets what the server no longer lists, but not what was marked while it answered', async () => {
  await markCompleted(1);
  const known = await readCompleted();
  await markCompleted(4);
  expect(await sync(completed(2), known)).toEqual([2]);
  expect(await readCompleted()).toEqual({ 2: true, 4: true });
  expect(await sync(completed(2, 4), await readCompleted())).toEqual([]);
});
