import { XIcon } from 'phosphor-react-native/src/icons/X';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Modal } from '@/components/dialogs/Modal';
import { Text } from '@/components/Text';
import { COLOR_BLACK_800 } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { showMessage } from '@/core/flashMessage';
import type { AppUpdate } from './appVersion';
import { openUpdate } from './openUpdate';

type AppUpdateWindowProps = { data: AppUpdate; onClose: () => void };

/** Asks for an update. One that must be made can't be put off. */
export function AppUpdateWindow({ data, onClose }: AppUpdateWindowProps) {
  const { mustUpdate, appStoreLink } = data;

  const handleRedirect = () => {
    if (openUpdate(appStoreLink)) return;
    showMessage({ type: 'warning', message: 'Cannot redirect to App Store.' });
    onClose();
  };

  return (
    <Modal
      isVisible
      swipeDirection={undefined}
      onBackdropPress={mustUpdate ? undefined : onClose}
      testID="AppUpdateWindow"
    >
      <View style={styles.top}>
        <Text accessibilityRole="header" style={styles.title}>
          {mustUpdate ? 'Update required' : 'Your app is outdated'}
        </Text>
        {!mustUpdate && (
          <Touchable accessibilityLabel="Close" hitSlop={12} onPress={onClose}>
            <XIcon size={20} color={COLOR_BLACK_800} />
          </Touchable>
        )}
      </View>
      <Text style={styles.text}>
        A new version of the app is available. Please update to continue enjoying the latest
        features and improvements.
      </Text>
      <View style={styles.buttons}>
        <Button danger={mustUpdate} style={styles.button} onPress={handleRedirect}>
          Update Now
        </Button>
        {!mustUpdate && (
          <Button style={styles.button} onPress={onClose}>
            Later
          </Button>
        )}
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { color: COLOR_BLACK_800, fontSize: 20, fontWeight: '500', flexShrink: 1 },
  text: { color: COLOR_BLACK_800, fontSize: 16, marginTop: 15, marginBottom: 20 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 10 },
  button: { paddingHorizontal: 16 },
});
