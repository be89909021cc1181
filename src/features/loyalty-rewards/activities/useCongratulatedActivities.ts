import { useEffect } from 'react';
import { forgetDraft } from '@/core/forms/drafts';
import { useRequest } from '@/core/requests/useRequest';
import { getActivities } from '../api';
import { readCompleted } from '../data/completedActivities';
import { congratulationFor } from '../data/completeRewardActivity';
import { congratulate } from '../data/congratulations';
import { syncCompletedActivities } from '../data/syncCompletedActivities';
import { proofDraft } from './submitProof';

/**
 * The resident's activities, loaded anew at each visit. It congratulates for what the server has
 * credited since the last one: by itself, for an approved proof, or for another phone.
 */
export function useCongratulatedActivities() {
  const { data, error, reload } = useRequest(async () => {
    const known = readCompleted().catch(() => null);
    const answer = await getActivities();
    return { activities: answer.data, known: await known };
  }, ['loyalty/activities', 'news']);

  useEffect(() => {
    if (!data) return;
    // A proof that got no answer has arrived all the same.
    const { active, pending, completed } = data.activities;
    const isOpen = (id: number) => active.some((one) => one.id === id);
    [...pending, ...completed].forEach(({ id }) => isOpen(id) || forgetDraft(proofDraft(id)));
  }, [data]);

  useEffect(() => {
    if (!data?.known) return;
    void syncCompletedActivities(data.activities.completed, data.known).then((news) => {
      congratulate(...news.map((one) => ({ activityId: one.id, text: congratulationFor(one) })));
    });
  }, [data]);

  return { activities: data?.activities, error, reload };
}
