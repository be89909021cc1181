import { useEffect, useState } from 'react';
import { useOnReturn } from '@/core/requests/useOnReturn';
import { useRequest } from '@/core/requests/useRequest';
import { getActivities } from '../api';
import { readCompleted } from '../data/completedActivities';
import { congratulationFor } from '../data/completeRewardActivity';
import { syncCompletedActivities } from '../data/syncCompletedActivities';

/**
 * The resident's activities, loaded anew at each visit, and the congratulations for what the server
 * has credited since the last one: by itself, for an approved proof, or for another phone.
 */
export function useCongratulatedActivities() {
  const [congratulations, setCongratulations] = useState<string[]>([]);
  const { data, error, reload } = useRequest(async () => {
    const known = readCompleted().catch(() => null);
    const answer = await getActivities();
    return { activities: answer.data, known: await known };
  });
  useOnReturn(reload);

  useEffect(() => {
    if (!data?.known) return;
    void syncCompletedActivities(data.activities.completed, data.known).then((news) => {
      // Those of the last visit may still be open.
      if (news.length > 0) setCongratulations((open) => [...open, ...news.map(congratulationFor)]);
    });
  }, [data]);

  return {
    activities: data?.activities,
    error,
    reload,
    congratulations,
    endCongratulations: () => setCongratulations([]),
  };
}
