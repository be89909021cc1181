import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { ConfirmationModal } from '@/components/dialogs/ConfirmationModal';
import { ScrollViewFooter } from '@/components/forms/ScrollViewFooter';
import { showMessage } from '@/core/flashMessage';
import { SCREEN_NAMES, type ScreenNavigation } from '@/core/navigation';
import { useSubmit } from '@/core/requests/useSubmit';
import { reschedulePackages } from '../api';
import type { PackageRecord } from '../records';

type Props = { chosen: PackageRecord[]; onRescheduled: () => Promise<void> };

/** Hands the ticked packages over, or has their resident choose another time. */
export function ScheduleActions({ chosen, onRescheduled }: Props) {
  const navigation = useNavigation<ScreenNavigation>();
  const [isAsking, setIsAsking] = useState(false);

  const { submit: onReschedulePackages, isSubmitting } = useSubmit(async () => {
    await reschedulePackages({ ids: chosen.map(({ id }) => id) }).catch(() => {
      throw new Error('Something went wrong during the rescheduling.');
    });
    await onRescheduled();
    setIsAsking(false);
    showMessage({ type: 'success', message: 'Packages were successfully rescheduled.' });
  });
  const signOut = () =>
    navigation.navigate(SCREEN_NAMES.APP_SIGN_OUT_PACKAGES, { packages: chosen });

  const isNone = chosen.length === 0;
  const count = isNone ? '' : ` (${chosen.length})`;
  return (
    <ScrollViewFooter style={styles.row}>
      <Button
        bordered
        size="large"
        style={styles.button}
        disabled={isNone}
        onPress={() => setIsAsking(true)}
      >
        {`Reschedule${count}`}
      </Button>
      <Button size="large" style={styles.button} disabled={isNone} onPress={signOut}>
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
  row: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
