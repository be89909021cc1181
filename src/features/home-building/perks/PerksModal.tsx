import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Close } from '@/components/icons/controls/Close';
import { Modal } from '@/components/Modal';
import { Text } from '@/components/Text';
import { COLOR_GREY_300 } from '@/components/theme/tokens';
import { showMessage } from '@/core/flashMessage';
import { useSubmit } from '@/core/requests/useSubmit';
import { clipboard } from '@/platform/clipboard';

type Props = { isVisible: boolean; promoCode: string; onCloseModal: () => void };

/** Shows a perk's promo code and copies it. */
export function PerksModal({ isVisible, promoCode, onCloseModal }: Props) {
  const { submit } = useSubmit(async () => {
    await clipboard.copy(promoCode);
    onCloseModal();
    showMessage({ type: 'success', message: 'Text has been copied' });
  });

  return (
    <Modal
      isVisible={isVisible}
      onBackdropPress={onCloseModal}
      onSwipeComplete={onCloseModal}
      accessibilityLabel="Promo code"
      contentContainerStyle={styles.card}
    >
      <View style={styles.line}>
        <Text accessibilityRole="header" size="heading" style={styles.title}>
          Promo code
        </Text>
        <Close onPress={onCloseModal} />
      </View>
      <Text selectable size="title" style={styles.code}>
        {promoCode}
      </Text>
      <Button size="large" onPress={submit}>
        Copy
      </Button>
    </Modal>
  );
}

const styles = StyleSheet.create({
  card: { gap: 20 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontWeight: '600' },
  code: {
    padding: 12,
    borderRadius: 8,
    overflow: 'hidden',
    textAlign: 'center',
    backgroundColor: COLOR_GREY_300,
  },
});
