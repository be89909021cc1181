import { ArrowsClockwiseIcon } from 'phosphor-react-native/src/icons/ArrowsClockwise';
import { BluetoothSlashIcon } from 'phosphor-react-native/src/icons/BluetoothSlash';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { QuestionCard } from '@/components/dialogs/QuestionCard';
import { COLOR_BASE_WHITE, COLOR_RED_500, SPACE } from '@/components/theme/tokens';
import { useOnForeground } from '@/core/requests/useOnForeground';
import { links } from '@/platform/links';
import { isBluetoothRefused } from './bluetooth';

type Props = { isVisible: boolean; onRetry: () => void; onCancel: () => void };

/** Bluetooth is off, or the app may not use it. */
export function BluetoothModal({ isVisible, onRetry, onCancel }: Props) {
  const [isPermissionDenied, setIsPermissionDenied] = useState(false);
  const look = () => void isBluetoothRefused().then(setIsPermissionDenied, () => {});
  useEffect(() => {
    if (isVisible) look();
  }, [isVisible]);
  // The person may come back from the settings.
  useOnForeground(look);

  const openSettings = () =>
    links
      .openSettings()
      .catch((error: unknown) => console.warn('Failed to open device settings:', error));

  return (
    <QuestionCard
      isVisible={isVisible}
      isImportant
      onClose={onCancel}
      picture={<BluetoothSlashIcon size={56} color={COLOR_RED_500} />}
      title={isPermissionDenied ? 'Bluetooth Permission Denied' : 'Bluetooth is Off'}
      text={
        isPermissionDenied
          ? 'This app does not have permission to use Bluetooth. Please allow access in Settings.'
          : 'It looks like your Bluetooth is turned off. Please enable Bluetooth to use your key and try again.'
      }
    >
      {isPermissionDenied ? (
        <Button size="medium" onPress={openSettings}>
          Go to Settings
        </Button>
      ) : (
        <Button size="medium" style={styles.button} onPress={onRetry}>
          <ArrowsClockwiseIcon size={20} color={COLOR_BASE_WHITE} />
          Try Again
        </Button>
      )}
    </QuestionCard>
  );
}

const styles = StyleSheet.create({ button: { gap: SPACE.small } });
