import { XIcon } from 'phosphor-react-native/src/icons/X';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Modal } from '@/components/dialogs/Modal';
import { COLOR_BASE_BLACK, COLOR_BASE_WHITE } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { PageView } from '@/components/viewers/PageView';
import { WebPage, type WebPageProps } from '@/platform/webPage';

type Props = {
  /** The newest one. It may expire, and then each load of the class brings another. */
  address: string;
  isVisible: boolean;
  onClose: () => void;
};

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
          Page={Video}
          what="video"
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

/** Goes on at the address that it began with, as long as that is good: another would start it over. */
function Video({ uri: newest, onError, ...page }: WebPageProps) {
  const [uri, setUri] = useState(newest);
  const fail = () => (uri === newest ? onError?.() : setUri(newest));
  return <WebPage {...page} key={uri} uri={uri} isFile onError={fail} />;
}

const styles = StyleSheet.create({
  layer: { padding: 0, backgroundColor: COLOR_BASE_BLACK },
  close: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  middle: { flex: 1, justifyContent: 'center' },
  video: { height: 211 },
});
