import { XCircleIcon } from 'phosphor-react-native/src/icons/XCircle';
import { Platform, StyleSheet, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Modal } from '@/components/dialogs/Modal';
import { COLOR_BASE_WHITE, COLOR_TRANSPARENT, SPACE } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import type { ConditionPhoto } from './useTicketPhotos';
import { ZoomedPicture } from './ZoomedPicture';

type Props = { photo: ConditionPhoto | null; onClose: () => void };

/** A photo over the whole screen, to look for a scratch. */
export function PhotoPreview({ photo, onClose }: Props) {
  const { top } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  return (
    <Modal
      isVisible={photo !== null}
      onBackdropPress={onClose}
      swipeDirection={null}
      backdropOpacity={0.95}
      hasScrollableContent
      accessibilityLabel="Photo"
      contentContainerStyle={[styles.screen, { height }]}
    >
      <Touchable aria-hidden tabIndex={-1} style={StyleSheet.absoluteFill} onPress={onClose} />
      {photo && <ZoomedPicture uri={photo.uri} onSwipeDown={onClose} />}
      <Touchable
        accessibilityLabel="Close"
        onPress={onClose}
        style={[styles.close, { top: Platform.OS === 'ios' ? top + SPACE.large : top }]}
      >
        <XCircleIcon size={32} color={COLOR_BASE_WHITE} />
      </Touchable>
    </Modal>
  );
}

const styles = StyleSheet.create({
  screen: {
    marginHorizontal: 0,
    padding: 0,
    borderRadius: 0,
    justifyContent: 'center',
    backgroundColor: COLOR_TRANSPARENT,
  },
  close: {
    position: 'absolute',
    right: SPACE.large - 6,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
