import type { LoyaltyActivityRecord } from '../records';
import { changeCompleted, type CompletedMarks } from './completedActivities';
import { isBeingReported } from './completeRewardActivity';

/**
 * Puts the server's completed activities in the place of the marks, and returns those for which
 * nobody has congratulated yet. `known` are the marks from before the server was asked: what the
 * reward step has marked since then may be missing in the answer, and stays. It never fails.
 */
export async function syncCompletedActivities(
  completed: LoyaltyActivityRecord[],
  known: CompletedMarks,
) {
  let news: LoyaltyActivityRecord[] = [];
  const replace = (marks: CompletedMarks) => {
    // The reward step congratulates for what it is just reporting.
    const counted = completed.filter(({ id }) => marks[id] || !isBeingReported(id));
    news = counted.filter(({ id }) => !marks[id]);
    const since = Object.keys(marks).filter((id) => !known[id]);
    return Object.fromEntries(
      [...counted.map(({ id }) => id), ...since].map((id) => [id, true as const]),
    );
  };
  // Should the device not keep them, the resident is congratulated all the same.
  await changeCompleted(replace).catch(() => {});
  return news;
}
