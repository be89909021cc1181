import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Close } from '../icons/controls/Close';
import { Text } from '../Text';
import { COLOR_GREY_300 } from '../theme/tokens';
import { Modal } from './Modal';

type Props = {
  title: string;
  isVisible: boolean;
  onClose: () => void;
  /** The content brings its own list. */
  hasScrollableContent?: boolean;
  children: ReactNode;
};

/** A dialog with a title, a cross, and what is asked. */
export const DialogCard = ({
  title,
  isVisible,
  onClose,
  hasScrollableContent,
  children,
}: Props) => (
  <Modal
    isVisible={isVisible}
    onBackdropPress={onClose}
    swipeDirection={null}
    hasScrollableContent={hasScrollableContent}
    accessibilityLabel={title}
    contentContainerStyle={styles.card}
  >
    <View style={styles.head}>
      <Text size="heading" accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      <Close onPress={onClose} buttonStyles={styles.close} viewBox="-4 -4 24 24" />
    </View>
    {children}
  </Modal>
);

const styles = StyleSheet.create({
  card: { padding: 20 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontWeight: '600' },
  close: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: COLOR_GREY_300,
  },
});
