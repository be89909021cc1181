import type { LoyaltyActivityRecord } from '../records';
import { changeCompleted, type CompletedMarks } from './completedActivities';
import { isBeingReported } from './completeRewardActivity';
import { isWaiting } from './congratulations';

/**
 * Finds the completed activities for which nobody has congratulated yet, and forgets the marks of
 * those that the server no longer lists. `known` are the marks from before the server was asked: what
 * has been marked since then may be missing in the answer, and stays. It never fails.
 */
export async function syncCompletedActivities(
  completed: LoyaltyActivityRecord[],
  known: CompletedMarks,
) {
  let marked = known;
  const forgetOthers = (marks: CompletedMarks) => {
    marked = marks;
    const isListed = (id: string) => completed.some((one) => String(one.id) === id);
    return Object.fromEntries(
      Object.entries(marks).filter(([id]) => isListed(id) || !known[Number(id)]),
    );
  };
  // Should the device not keep them, the resident is congratulated all the same.
  await changeCompleted(forgetOthers).catch(() => {});
  // The reward step congratulates for what it is just reporting.
  return completed.filter(({ id }) => !marked[id] && !isWaiting(id) && !isBeingReported(id));
}
