import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '../Button';
import { Text } from '../Text';
import { COLOR_BASE_BLACK, COLOR_BASE_WHITE, RADIUS } from '../theme/tokens';
import { useHasLargeText } from '../useHasLargeText';
import { Modal } from './Modal';

type Props = {
  headerText?: string;
  contentText?: string;
  cancelButtonText?: string;
  confirmButtonText?: string;
  isVisible: boolean;
  /** The confirmed action is running. */
  pending?: boolean;
  onConfirm: () => void;
  onCancel: () => void;
  /** Runs once when the dialog has gone. */
  onClosed?: () => void;
};

export function ConfirmationModal({
  headerText,
  contentText,
  cancelButtonText,
  confirmButtonText,
  isVisible,
  pending = false,
  onConfirm,
  onCancel,
  onClosed,
}: Props) {
  const heading = headerText || 'Confirmation';
  const gap = useHasLargeText() ? 8 : 20;

  return (
    <Modal
      isVisible={isVisible}
      isBusy={pending}
      onBackdropPress={onCancel}
      onSwipeComplete={onCancel}
      onClosed={onClosed}
      accessibilityLabel={heading}
      isLifted
      hasScrollableContent
      contentContainerStyle={styles.card}
    >
      <Text accessibilityRole="header" style={styles.heading}>
        {heading}
      </Text>
      {/* However long it is, both answers stay in sight. */}
      <ScrollView style={styles.content} alwaysBounceVertical={false}>
        <Text style={styles.text}>{contentText}</Text>
      </ScrollView>
      <View style={[styles.buttons, { gap }]}>
        <Button
          isWayOut
          transparent
          onPress={onCancel}
          hitSlop={5}
          style={[styles.button, styles.cancel]}
          placeholderStyle={[styles.label, styles.cancelLabel]}
        >
          {cancelButtonText || 'Cancel'}
        </Button>
        <Button
          loading={pending}
          onPress={onConfirm}
          hitSlop={5}
          style={styles.button}
          placeholderStyle={styles.label}
        >
          {confirmButtonText || 'Confirm'}
        </Button>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center' },
  heading: {
    fontSize: 22,
    fontWeight: 'bold',
    textAlign: 'center',
    textTransform: 'capitalize',
    color: COLOR_BASE_BLACK,
  },
  content: { width: '100%', marginTop: 12, marginBottom: 20 },
  text: {
    fontSize: 15,
    lineHeight: 21,
    textAlign: 'center',
    color: COLOR_BASE_BLACK,
  },
  buttons: { alignSelf: 'stretch', flexDirection: 'row', justifyContent: 'center' },
  button: {
    // Two of them are wider than the card of a very small phone.
    flexShrink: 1,
    width: 120,
    minHeight: 35,
    paddingHorizontal: 4,
    paddingVertical: 6,
    borderRadius: RADIUS.medium,
    borderWidth: 1,
    borderColor: 'transparent',
  },
  cancel: { borderColor: COLOR_BASE_BLACK },
  label: { fontSize: 14, color: COLOR_BASE_WHITE },
  cancelLabel: { color: COLOR_BASE_BLACK },
});
