import { useEffect, useEffectEvent } from 'react';
import { useOnReturn } from '@/core/requests/useOnReturn';
import { useRequest } from '@/core/requests/useRequest';
import { getActivities } from '../api';
import { readCompleted } from '../data/completedActivities';
import { congratulationFor } from '../data/completeRewardActivity';
import { syncCompletedActivities } from '../data/syncCompletedActivities';

/**
 * The resident's activities, loaded anew at each visit. `onNews` gets the congratulations for what the
 * server has credited since the last one: by itself, for an approved proof, or for another phone.
 */
export function useCongratulatedActivities(onNews: (texts: string[]) => void) {
  const { data, error, reload } = useRequest(async () => {
    const known = readCompleted().catch(() => null);
    const answer = await getActivities();
    return { activities: answer.data, known: await known };
  });
  useOnReturn(reload);

  const congratulate = useEffectEvent(onNews);
  useEffect(() => {
    if (!data?.known) return;
    void syncCompletedActivities(data.activities.completed, data.known).then((news) => {
      if (news.length > 0) congratulate(news.map(congratulationFor));
    });
  }, [data]);

  return { activities: data?.activities, error, reload };
}
