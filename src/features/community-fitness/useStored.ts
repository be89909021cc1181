import type { Load } from '@/core/requests/answers';
import type { Question } from '@/core/requests/records';
import { useAnswer } from '@/core/requests/useAnswer';
import { useAppDispatch, type AsyncAction } from '@/core/store';

type LoadStored = (isWanted: () => boolean) => AsyncAction<unknown>;

/**
 * Loads what the store keeps. The action is told whether its answer still counts when that has come: one
 * that was asked for before a like doesn't know of it, and would take it back.
 */
export function useStored(load: LoadStored, key: Question) {
  const dispatch = useAppDispatch();
  const loadBy =
    (action: LoadStored): Load<void> =>
    async (_known, { isWanted }) => {
      await dispatch(action(isWanted));
    };
  const { answer, error, isLoading } = useAnswer(key, loadBy(load));
  return {
    error: isLoading ? '' : error,
    isLoading,
    reload: () => answer.ask(),
    /** Once with another action, such as one that loads more. */
    reloadBy: (action: LoadStored) => answer.ask({ load: loadBy(action) }),
  };
}
