import { useLayoutEffect } from 'react';
import { LoadFailure } from '@/components/LoadFailure';
import { swallowPresses } from '@/components/overlay/layers';
import { useAppDispatch } from '@/core/store';
import { restoreMissing } from '../vendors/logins';
import { namesOf, type Provider } from './useGetProviders';

/** Says of all vendors together that their doors are missing. It stands below those that are there. */
export function MissingDoors({ missing }: { missing: Provider[] }) {
  const dispatch = useAppDispatch();
  // Doors that come take the place of the button.
  useLayoutEffect(() => swallowPresses, []);

  // As long as nobody knows where the person has a login, others may be missing, too.
  const isAnyUnknown = missing.some(({ trouble }) => trouble === 'unknown');
  // Its module fails with an ended pass as it does without an answer.
  const advice = missing.some(({ key }) => key === 'brivo')
    ? ' If this goes on, please log in to Brivo again.'
    : '';
  return (
    <LoadFailure
      error={
        isAnyUnknown
          ? 'Error while checking token and logging in'
          : `The doors of ${namesOf(missing)} couldn't be loaded.${advice}`
      }
      isRetrying={missing.some(({ isLoading }) => isLoading)}
      onRetry={() => void dispatch(restoreMissing())}
    />
  );
}
