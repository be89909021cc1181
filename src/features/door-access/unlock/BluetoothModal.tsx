import { ArrowsClockwiseIcon } from 'phosphor-react-native/src/icons/ArrowsClockwise';
import { BluetoothSlashIcon } from 'phosphor-react-native/src/icons/BluetoothSlash';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { Modal } from '@/components/dialogs/Modal';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, COLOR_BLACK_500, COLOR_RED_500, SPACE } from '@/components/theme/tokens';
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
    <Modal
      isVisible={isVisible}
      swipeDirection={null}
      onBackButtonPress={onCancel}
      accessibilityLabel="Bluetooth"
      contentContainerStyle={styles.card}
    >
      <BluetoothSlashIcon size={56} color={COLOR_RED_500} />
      <Text size="heading" accessibilityRole="header" style={[styles.text, styles.title]}>
        {isPermissionDenied ? 'Bluetooth Permission Denied' : 'Bluetooth is Off'}
      </Text>
      <Text size="large" style={styles.text}>
        {isPermissionDenied
          ? 'This app does not have permission to use Bluetooth. Please allow access in Settings.'
          : 'It looks like your Bluetooth is turned off. Please enable Bluetooth to use your key and try again.'}
      </Text>
      {isPermissionDenied ? (
        <Button size="medium" style={styles.button} onPress={openSettings}>
          Go to Settings
        </Button>
      ) : (
        <Button size="medium" style={styles.button} onPress={onRetry}>
          <ArrowsClockwiseIcon size={20} color={COLOR_BASE_WHITE} />
          Try Again
        </Button>
      )}
      <Button
        size="medium"
        transparent
        style={styles.button}
        placeholderStyle={styles.cancel}
        onPress={onCancel}
      >
        Cancel
      </Button>
    </Modal>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: SPACE.medium, padding: SPACE.huge },
  text: { color: COLOR_RED_500, textAlign: 'center' },
  title: { fontWeight: '600' },
  button: { alignSelf: 'stretch', gap: SPACE.small },
  cancel: { color: COLOR_BLACK_500 },
});
