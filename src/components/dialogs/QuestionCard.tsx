import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../Button';
import { Text } from '../Text';
import { SPACE } from '../theme/tokens';
import { Modal } from './Modal';

type Props = {
  /** Above the title. */
  picture?: ReactNode;
  title: string;
  text?: string;
  isVisible: boolean;
  /** A tap beside it would close it unanswered. */
  isImportant?: boolean;
  /** The last answer, which leaves all as it is. */
  closeText?: string;
  onClose: () => void;
  /** Runs once when the dialog has gone. */
  onClosed?: () => void;
  /** The buttons of the other answers. */
  children: ReactNode;
};

/** A question, what there is to know about it, and the answers below one another. */
export const QuestionCard = ({
  picture,
  title,
  text,
  isVisible,
  isImportant = false,
  closeText = 'Cancel',
  onClose,
  onClosed,
  children,
}: Props) => (
  <Modal
    isVisible={isVisible}
    onBackdropPress={isImportant ? undefined : onClose}
    onBackButtonPress={onClose}
    onSwipeComplete={isImportant ? undefined : onClose}
    swipeDirection={isImportant ? null : 'down'}
    onClosed={onClosed}
    accessibilityLabel={title}
    contentContainerStyle={styles.card}
  >
    {picture && <View style={styles.picture}>{picture}</View>}
    <Text size="heading" accessibilityRole="header" style={styles.title}>
      {title}
    </Text>
    {text && (
      <Text size="large" style={styles.text}>
        {text}
      </Text>
    )}
    {children}
    <Button transparent size="medium" onPress={onClose}>
      {closeText}
    </Button>
  </Modal>
);

const styles = StyleSheet.create({
  card: { gap: SPACE.medium, padding: 20 },
  picture: { alignSelf: 'center' },
  title: { fontWeight: '600', textAlign: 'center' },
  text: { textAlign: 'center' },
});
