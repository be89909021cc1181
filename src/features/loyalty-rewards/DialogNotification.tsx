import { Fragment, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { Modal } from '@/components/dialogs/Modal';
import { Text } from '@/components/Text';
import { COLOR_BLACK_800 } from '@/components/theme/tokens';
import { Confetti } from './Confetti';

type Props = {
  /** Several texts show one after the other. Without a text there is no dialog. */
  text: string | string[];
  onClose: () => void;
};

/** Congratulates on what has earned points. */
export function DialogNotification({ text, onClose }: Props) {
  const [shown, setShown] = useState({ text, position: 0 });
  const position = shown.text === text ? shown.position : 0;
  const isList = Array.isArray(text);
  const shownText = isList ? text[position] : text;

  const close = () => {
    if (!isList || position === text.length - 1) return onClose();
    setShown({ text, position: position + 1 });
  };

  return (
    <Modal
      isVisible={text.length > 0}
      onBackdropPress={close}
      swipeDirection={null}
      accessibilityLabel="Congratulations"
      contentContainerStyle={styles.card}
    >
      {/* Each text has its own burst and button, so that a double tap closes no second one unread. */}
      <Fragment key={isList ? position : text}>
        <Confetti />
        {/* Else its longest word is wider than a small phone. */}
        <Text maxFontSizeMultiplier={1.6} style={styles.text}>
          {shownText}
        </Text>
        <Button size="medium" style={styles.button} onPress={close}>
          Close
        </Button>
      </Fragment>
    </Modal>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 20 },
  text: { color: COLOR_BLACK_800, fontSize: 18, fontWeight: 'bold', textAlign: 'center' },
  button: { alignSelf: 'stretch', borderRadius: 22 },
});
