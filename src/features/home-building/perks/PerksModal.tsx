import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { DialogCard } from '@/components/dialogs/DialogCard';
import { Text } from '@/components/Text';
import { COLOR_GREY_300, RADIUS } from '@/components/theme/tokens';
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
    <DialogCard title="Promo code" isVisible={isVisible} onClose={onCloseModal}>
      <Text selectable size="title" style={styles.code}>
        {promoCode}
      </Text>
      <Button size="large" onPress={submit}>
        Copy
      </Button>
    </DialogCard>
  );
}

const styles = StyleSheet.create({
  code: {
    padding: 12,
    borderRadius: RADIUS.medium,
    overflow: 'hidden',
    textAlign: 'center',
    backgroundColor: COLOR_GREY_300,
  },
});
