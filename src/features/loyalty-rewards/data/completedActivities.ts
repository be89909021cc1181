import { DeviceStorageKeys } from '@/core/session/sessionKeys';
import { watchSession } from '@/core/store';
import { storage } from '@/platform/storage';

/** What the resident was already congratulated for on this device, by the activities' ids. */
export type CompletedMarks = Record<string, true>;

export const readCompleted = async (): Promise<CompletedMarks> =>
  JSON.parse((await storage.getItem(DeviceStorageKeys.COMPLETED_ACTIVITIES)) || '{}');

let lastChange: Promise<unknown> = Promise.resolve();

/** The only way to write the marks: one change at a time, so that none loses those of another. */
export function changeCompleted(change: (marks: CompletedMarks) => CompletedMarks) {
  const isCurrent = watchSession();
  const done = lastChange.then(async () => {
    const marks = await readCompleted();
    if (!isCurrent()) return;
    await storage.setItem(DeviceStorageKeys.COMPLETED_ACTIVITIES, JSON.stringify(change(marks)));
  });
  lastChange = done.catch(() => {});
  return done;
}

/** Never fails: at worst the resident is congratulated twice, and the points are theirs all the same. */
export const markCompleted = (id: number) =>
  changeCompleted((marks) => ({ ...marks, [id]: true })).catch(() => {});
