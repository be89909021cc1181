import { XIcon } from 'phosphor-react-native/src/icons/X';
import { StyleSheet, View } from 'react-native';
import { Modal } from '@/components/dialogs/Modal';
import { COLOR_BASE_BLACK, COLOR_BASE_WHITE } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { PageView } from '@/components/viewers/PageView';

type Props = { address: string; isVisible: boolean; onClose: () => void };

/** The video of a class over the whole app. From there it goes full screen, or to a television. */
export const Player = ({ address, isVisible, onClose }: Props) => (
  <Modal
    isVisible={isVisible}
    onBackdropPress={onClose}
    swipeDirection={null}
    isFull
    hasScrollableContent
    accessibilityLabel="Class video"
    contentContainerStyle={styles.layer}
  >
    <Touchable accessibilityLabel="Close" onPress={onClose} style={styles.close}>
      <XIcon size={24} weight="bold" color={COLOR_BASE_WHITE} />
    </Touchable>
    <View style={styles.middle}>
      <View style={styles.video}>
        <PageView
          uri={address}
          accessibilityLabel="Class video"
          allowsInlineMedia
          allowsFullScreen
          allowsAirPlay
          allowsSwipes
        />
      </View>
    </View>
  </Modal>
);

const styles = StyleSheet.create({
  layer: { padding: 0, backgroundColor: COLOR_BASE_BLACK },
  close: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  middle: { flex: 1, justifyContent: 'center' },
  video: { height: 211 },
});
