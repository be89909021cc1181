import { StyleSheet } from 'react-native';
import { Button } from '../Button';
import { Text } from '../Text';
import { COLOR_BASE_BLACK, COLOR_BLACK_600 } from '../theme/tokens';
import { Modal } from './Modal';

type Props = {
  bodyText: string;
  description?: string;
  buttonText?: string;
  isVisible: boolean;
  /** Only its button closes it: a tap beside it, or a way back, would do so unread. */
  isImportant?: boolean;
  /** The button and, unless it is important, a tap on the backdrop, a swipe and the way back. */
  onPress: () => void;
  /** Runs once when the message has gone. */
  onClosed?: () => void;
};

export function InfoModal({
  bodyText,
  description,
  buttonText,
  isVisible,
  isImportant = false,
  onPress,
  onClosed,
}: Props) {
  return (
    <Modal
      isVisible={isVisible}
      onBackdropPress={isImportant ? undefined : onPress}
      onSwipeComplete={isImportant ? undefined : onPress}
      swipeDirection={isImportant ? null : 'down'}
      onClosed={onClosed}
      accessibilityLabel={bodyText}
      isLifted
    >
      <Text size="heading" style={styles.body}>
        {bodyText}
      </Text>
      {description ? (
        <Text size="caption" style={styles.description}>
          {description}
        </Text>
      ) : null}
      <Button onPress={onPress} style={styles.button}>
        {buttonText || 'Close'}
      </Button>
    </Modal>
  );
}

const styles = StyleSheet.create({
  body: { width: '100%', color: COLOR_BASE_BLACK },
  description: { marginTop: 8, color: COLOR_BLACK_600 },
  button: { marginTop: 20 },
});
