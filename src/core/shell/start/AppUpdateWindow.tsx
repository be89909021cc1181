import { XIcon } from 'phosphor-react-native/src/icons/X';
import { Platform, Pressable, StyleSheet, Text, View } from 'react-native';
import { Button } from '@/components/Button';
import { Modal } from '@/components/Modal';
import { COLOR_BLACK_800 } from '@/components/theme/tokens';
import { showMessage } from '@/core/flashMessage';
import { openAddress } from '@/core/utils/openAddress';
import { device } from '@/platform/device';
import type { AppUpdate } from './appVersion';

export const extractAppleId = (link = '') => /\/id(\d+)/.exec(link)?.[1];

const openPlayStore = async () =>
  (await openAddress(`market://details?id=${device.bundleId}`, { schemes: ['market'] })) ||
  openAddress(`https://play.google.com/store/apps/details?id=${device.bundleId}`);

const openAppStore = async (id: string) =>
  (await openAddress(`itms-apps://apps.apple.com/app/id${id}`, { schemes: ['itms-apps'] })) ||
  openAddress(`https://apps.apple.com/app/id${id}`);

type AppUpdateWindowProps = { data: AppUpdate; onClose: () => void };

/** Asks for an update. One that must be made can't be put off. */
export function AppUpdateWindow({ data, onClose }: AppUpdateWindowProps) {
  const { mustUpdate, appStoreLink } = data;

  const handleRedirect = () => {
    if (Platform.OS !== 'ios') return openPlayStore();
    const id = extractAppleId(appStoreLink);
    if (id) return openAppStore(id);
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
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="Close"
            hitSlop={12}
            onPress={onClose}
          >
            <XIcon size={20} color={COLOR_BLACK_800} />
          </Pressable>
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
