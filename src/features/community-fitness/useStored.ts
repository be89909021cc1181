import type { Question } from '@/core/requests/records';
import { useAnswer } from '@/core/requests/useAnswer';
import { useAppDispatch, type AsyncAction } from '@/core/store';

type LoadStored = (isWanted: () => boolean) => AsyncAction<unknown>;

/**
 * Loads what the store keeps. The action is told whether its answer still counts when that has come, or a
 * newer one was asked for.
 */
export function useStored(load: LoadStored, key: Question) {
  const dispatch = useAppDispatch();
  const { answer, error, isLoading } = useAnswer<void>(key, async (_known, { isWanted }) => {
    await dispatch(load(isWanted));
  });
  return {
    error: isLoading ? '' : error,
    isLoading,
    reload: () => answer.ask(),
  };
}
