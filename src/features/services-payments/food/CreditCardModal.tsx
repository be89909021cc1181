import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Modal } from '@/components/dialogs/Modal';
import { CardField } from '@/components/payments/CardField';
import { Text } from '@/components/Text';
import { COLOR_RED_500 } from '@/components/theme/tokens';
import { selectCreditCardData } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { useNewCard } from '../cards/useNewCard';

type Props = {
  isVisible: boolean;
  onConfirm: (token: string) => void;
  onCancel: () => void;
};

/** Asks for a new card. */
export function CreditCardModal({ isVisible, ...form }: Props) {
  const [isBusy, setIsBusy] = useState(false);
  return (
    <Modal
      isVisible={isVisible}
      isBusy={isBusy}
      onBackdropPress={form.onCancel}
      onSwipeComplete={form.onCancel}
      isLifted
      accessibilityLabel="Credit card"
      contentContainerStyle={styles.card}
    >
      <CardForm {...form} onBusy={setIsBusy} />
    </Modal>
  );
}

type FormProps = Omit<Props, 'isVisible'> & { onBusy: (isBusy: boolean) => void };

function CardForm({ onConfirm, onCancel, onBusy }: FormProps) {
  const card = useNewCard(onConfirm, 3000);
  const savedCard = useAppSelector(selectCreditCardData);
  useEffect(() => {
    onBusy(card.isSubmitting);
    return () => onBusy(false);
  }, [card.isSubmitting, onBusy]);
  return (
    <>
      <Text accessibilityRole="header" size="large" style={styles.title}>
        Please fill credit card information
      </Text>
      <CardField onChange={card.change} isDisabled={card.isSubmitting} />
      {savedCard && (
        <Text>This card will replace the one on your account, even if you cancel this order.</Text>
      )}
      {card.error ? (
        <Text accessibilityRole="alert" style={styles.error}>
          {card.error}
        </Text>
      ) : null}
      <View style={styles.buttons}>
        <Button isWayOut bordered size="medium" style={styles.button} onPress={onCancel}>
          Cancel
        </Button>
        <Button
          size="medium"
          style={styles.button}
          loading={card.isSubmitting}
          disabled={!card.canAdd}
          onPress={card.add}
        >
          Confirm
        </Button>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8, padding: 20 },
  title: { fontWeight: '600' },
  error: { textAlign: 'center', color: COLOR_RED_500 },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 8 },
  button: { flex: 1 },
});
