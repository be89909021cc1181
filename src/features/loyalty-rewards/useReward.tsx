import { useState } from 'react';
import { useAppDispatch } from '@/core/store';
import { completeRewardActivity } from './data/completeRewardActivity';
import { useAvailableRewardPoints } from './data/useAvailableRewardPoints';
import { DialogNotification } from './DialogNotification';
import type { ActivityAlias } from './records';

/**
 * What an activity can earn. A screen calls `complete` once it is done, and puts `congratulation`
 * anywhere among what it draws.
 */
export function useReward(alias: ActivityAlias) {
  const dispatch = useAppDispatch();
  const reward = useAvailableRewardPoints(alias);
  const [text, setText] = useState('');
  return {
    ...reward,
    complete: () => void dispatch(completeRewardActivity(reward, setText)),
    congratulation: <DialogNotification text={text} onClose={() => setText('')} />,
  };
}
