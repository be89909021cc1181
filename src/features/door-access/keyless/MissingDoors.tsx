import { useLayoutEffect } from 'react';
import { StyleSheet } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { swallowPresses } from '@/components/overlay/layers';
import { Text } from '@/components/Text';
import { SPACE } from '@/components/theme/tokens';
import { useAppDispatch } from '@/core/store';
import { restoreMissing } from '../vendors/logins';
import type { Trouble } from '../vendors/runs';
import type { Provider } from './useGetProviders';

const listed = (names: string[]) => names.join(', ').replace(/, ([^,]*)$/, ' and $1');

/** Says of all vendors together whose doors are missing, and why. It stands below those that are there. */
export function MissingDoors({ missing }: { missing: Provider[] }) {
  const dispatch = useAppDispatch();
  const those = (trouble: Trouble) => missing.filter((one) => one.trouble === trouble);
  const namesOf = (trouble: Trouble) => listed(those(trouble).map(({ vendor }) => vendor.name));

  const ended = namesOf('ended');
  const missed = namesOf('missed');
  const waiting = [...those('unknown'), ...those('missed')];
  const error = missed
    ? `The doors of ${missed} couldn't be loaded.`
    : 'Error while checking token and logging in';

  // Doors that come take the place of the button.
  const isWaiting = waiting.length > 0;
  useLayoutEffect(() => (isWaiting ? swallowPresses : undefined), [isWaiting]);
  return (
    <>
      {ended && (
        <Text size="large" accessibilityRole="alert" style={styles.note}>
          {`Please log in again to ${ended}.`}
        </Text>
      )}
      {isWaiting && (
        <LoadFailure
          error={error}
          isRetrying={waiting.some(({ isLoading }) => isLoading)}
          onRetry={() => void dispatch(restoreMissing())}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ note: { padding: SPACE.large, textAlign: 'center' } });
