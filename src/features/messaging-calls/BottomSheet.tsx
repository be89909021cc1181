import { XCircleIcon } from 'phosphor-react-native/src/icons/XCircle';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Modal } from '@/components/dialogs/Modal';
import { Text } from '@/components/Text';
import { COLOR_BLACK_800 } from '@/components/theme/tokens';

type Props = {
  isVisible: boolean;
  onClose: () => void;
  title: string;
  /** How much of the window it takes at least. */
  share: number;
  /** The content scrolls by itself. */
  hasScrollableContent?: boolean;
  children: ReactNode;
};

/** Rises from the bottom edge. The cross, the backdrop and a swipe close it. */
export function BottomSheet({
  isVisible,
  onClose,
  title,
  share,
  hasScrollableContent,
  children,
}: Props) {
  const { height } = useWindowDimensions();
  return (
    <Modal
      isVisible={isVisible}
      onBackdropPress={onClose}
      onSwipeComplete={onClose}
      isDocked
      hasScrollableContent={hasScrollableContent}
      accessibilityLabel={title}
      contentContainerStyle={[styles.sheet, { minHeight: height * share }]}
    >
      <View style={styles.head}>
        <Text size="heading" accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Close"
          onPress={onClose}
          style={styles.close}
        >
          <XCircleIcon size={24} color={COLOR_BLACK_800} />
        </Pressable>
      </View>
      {children}
    </Modal>
  );
}

const styles = StyleSheet.create({
  sheet: { paddingHorizontal: 20, paddingVertical: 12 },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingBottom: 8,
  },
  title: { flexShrink: 1, fontWeight: '600' },
  close: {
    width: 44,
    height: 44,
    marginRight: -10,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
