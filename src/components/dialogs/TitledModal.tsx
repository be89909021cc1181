import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Close } from '../icons/controls/Close';
import { Text } from '../Text';
import { Modal } from './Modal';

type Props = {
  title: string;
  isVisible: boolean;
  onClose: () => void;
  /** It rises from the bottom of the screen. */
  isSheet?: boolean;
  children?: ReactNode;
};

/** Something to read, under a title with a cross. */
export const TitledModal = ({ title, isVisible, onClose, isSheet = false, children }: Props) => (
  <Modal
    isVisible={isVisible}
    onBackdropPress={onClose}
    onSwipeComplete={onClose}
    isDocked={isSheet}
    accessibilityLabel={title}
    contentContainerStyle={styles.card}
  >
    <View style={styles.head}>
      <Text accessibilityRole="header" size="heading" style={styles.title}>
        {title}
      </Text>
      <Close onPress={onClose} />
    </View>
    {children}
  </Modal>
);

const styles = StyleSheet.create({
  card: { gap: 16 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1, fontWeight: '600' },
});
