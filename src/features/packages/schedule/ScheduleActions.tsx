import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { ConfirmationModal } from '@/components/dialogs/ConfirmationModal';
import { ScrollViewFooter } from '@/components/forms/ScrollViewFooter';
import { useHasLargeText } from '@/components/useHasLargeText';
import { showMessage } from '@/core/flashMessage';
import { SCREEN_NAMES, type ScreenNavigation } from '@/core/navigation';
import { whenRefused } from '@/core/requests/failures';
import { useSubmit } from '@/core/requests/useSubmit';
import { refuseIfMoved, reschedulePackages, unlessNow } from '../api';
import type { PackageRecord } from '../records';

type Props = { selected: PackageRecord[] };

/** Hands the ticked packages over, or has their resident choose another time. */
export function ScheduleActions({ selected }: Props) {
  const navigation = useNavigation<ScreenNavigation>();
  const [isAsking, setIsAsking] = useState(false);

  const button = [styles.button, useHasLargeText() && styles.wide];
  const { submit: onReschedulePackages, isSubmitting } = useSubmit(async () => {
    await refuseIfMoved(selected).catch((failure) => {
      // The ticks are gone, so nothing is left to ask about.
      setIsAsking(false);
      throw failure;
    });
    await reschedulePackages({ ids: selected.map(({ id }) => id) })
      .catch(unlessNow('Pending', selected))
      .catch(whenRefused('Something went wrong during the rescheduling.'));
    setIsAsking(false);
    showMessage({ type: 'success', message: 'Packages were successfully rescheduled.' });
  });
  const signOut = () =>
    navigation.navigate(SCREEN_NAMES.APP_SIGN_OUT_PACKAGES, { packages: selected });

  const isOff = selected.length === 0 || isSubmitting;
  const count = selected.length > 0 ? ` (${selected.length})` : '';
  return (
    <ScrollViewFooter style={styles.row}>
      <Button
        bordered={!isOff}
        size="large"
        style={button}
        disabled={isOff}
        onPress={() => setIsAsking(true)}
      >
        {`Reschedule${count}`}
      </Button>
      <Button size="large" style={button} disabled={isOff} onPress={signOut}>
        {`Sign out${count}`}
      </Button>
      <ConfirmationModal
        isVisible={isAsking}
        pending={isSubmitting}
        contentText="By rescheduling the delivery, you confirm that the resident was unavailable to receive the package/s and the delivery couldn’t be completed. The resident will receive a notification to reschedule the delivery."
        onConfirm={onReschedulePackages}
        onCancel={() => setIsAsking(false)}
      />
    </ScrollViewFooter>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  button: { flex: 1 },
  wide: { flexBasis: '100%' },
});
