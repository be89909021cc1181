import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Cross } from '@/components/dialogs/DialogCard';
import { Modal } from '@/components/dialogs/Modal';
import { Loading } from '@/components/Loading';
import { Text } from '@/components/Text';
import { COLOR_GREY_800, RADIUS } from '@/components/theme/tokens';
import { useAccessCode } from './useAccessCode';

type Props = {
  isOpen: boolean;
  onClose: () => void;
  /** What the code is good for. */
  text: string;
};

/** Asks for a code of the package room each time it opens. */
export function RequestAccessCodePopup({ isOpen, onClose, text }: Props) {
  const { code, loading, requestAccessCode } = useAccessCode();
  const ask = useEffectEvent(requestAccessCode);
  useEffect(() => {
    if (isOpen) void ask();
  }, [isOpen]);

  return (
    <Modal
      isVisible={isOpen}
      onBackButtonPress={onClose}
      swipeDirection={null}
      accessibilityLabel="Your Package Room Access Code"
      contentContainerStyle={styles.card}
    >
      <View style={styles.close}>
        <Cross onPress={onClose} />
      </View>
      <Text size="title" accessibilityRole="header" style={styles.title}>
        {'🔑 Your Package Room \nAccess Code'}
      </Text>
      <Text size="large" style={styles.text}>
        {text}
      </Text>
      <View style={styles.frame}>
        {loading && <Loading isSmall />}
        {!loading && code !== '' && (
          <Text
            selectable
            accessibilityRole="alert"
            numberOfLines={1}
            adjustsFontSizeToFit
            style={styles.code}
          >
            {code}
          </Text>
        )}
        {!loading && code === '' && (
          <Button transparent size="medium" style={styles.retry} onPress={requestAccessCode}>
            Try again
          </Button>
        )}
      </View>
      <Button size="medium" onPress={onClose}>
        Close
      </Button>
    </Modal>
  );
}

const styles = StyleSheet.create({
  card: { gap: 16 },
  close: { alignSelf: 'flex-end' },
  title: { fontWeight: 'bold', textAlign: 'center' },
  text: { textAlign: 'center' },
  frame: {
    minHeight: 72,
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: COLOR_GREY_800,
    borderRadius: RADIUS.medium,
  },
  code: { fontSize: 32, lineHeight: 40, fontWeight: 'bold', textAlign: 'center' },
  retry: { alignSelf: 'center', paddingHorizontal: 16 },
});
