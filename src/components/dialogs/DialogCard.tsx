import { use, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Close } from '../icons/controls/Close';
import { HoldContext } from '../overlay/held';
import { Text } from '../Text';
import { COLOR_GREY_300, RADIUS, SPACE } from '../theme/tokens';
import { Modal } from './Modal';

type Props = {
  title: string;
  isVisible: boolean;
  onClose: () => void;
  /** Its action is running: for a while nothing closes it. */
  isBusy?: boolean;
  /** Given as null, it can't be swiped away. */
  swipeDirection?: null;
  /** It rises from the foot of the screen. */
  isSheet?: boolean;
  /** The title stands in the middle. */
  isCentred?: boolean;
  /** How much of the window it takes at least. */
  share?: number;
  /** The content brings its own list. */
  hasScrollableContent?: boolean;
  children?: ReactNode;
};

/** A dialog with a title, a cross, and what is asked or told. */
export function DialogCard({
  title,
  onClose,
  isSheet = false,
  isCentred = false,
  share = 0,
  children,
  ...rest
}: Props) {
  const { height } = useWindowDimensions();
  return (
    <Modal
      {...rest}
      onBackdropPress={onClose}
      onSwipeComplete={onClose}
      isDocked={isSheet}
      accessibilityLabel={title}
      contentContainerStyle={[styles.card, { minHeight: height * share }]}
    >
      <View style={styles.head}>
        <Text
          size="heading"
          accessibilityRole="header"
          maxFontSizeMultiplier={1.7}
          style={[styles.title, isCentred && styles.centred]}
        >
          {title}
        </Text>
        <Cross onPress={onClose} />
      </View>
      {children}
    </Modal>
  );
}

/** Closes a dialog, from its upper right corner. */
export function Cross({ onPress }: { onPress: () => void }) {
  const isHeld = use(HoldContext) === 'held';
  return (
    <Close
      onPress={onPress}
      disabled={isHeld}
      buttonStyles={[styles.close, isHeld && styles.off]}
      viewBox="-4 -4 24 24"
    />
  );
}

const styles = StyleSheet.create({
  card: { padding: 20, gap: SPACE.medium },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: SPACE.medium,
  },
  title: { flexShrink: 1, minWidth: 0, fontWeight: '600' },
  // As far from the left as the cross takes at the right.
  centred: { flexGrow: 1, marginLeft: 44 + SPACE.medium, textAlign: 'center' },
  close: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.round,
    backgroundColor: COLOR_GREY_300,
  },
  off: { opacity: 0.3 },
});
