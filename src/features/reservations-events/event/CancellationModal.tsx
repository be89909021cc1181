import { XCircleIcon } from 'phosphor-react-native/src/icons/XCircle';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { DialogCard } from '@/components/dialogs/DialogCard';
import { Modal } from '@/components/dialogs/Modal';
import { LinkedText } from '@/components/LinkedText';
import { Text } from '@/components/Text';
import { COLOR_RED_500, SPACE } from '@/components/theme/tokens';
import { config } from '@/core/config';
import type { EventRecord } from '../records';
import { EventSummary } from './Fact';

type Props = {
  event: EventRecord;
  isVisible: boolean;
  isBusy: boolean;
  onClose: () => void;
  onConfirm: () => void;
};

/** For a resident who can't come after all. What was paid goes through the support. */
export function CancellationModal({ event, isVisible, isBusy, onClose, onConfirm }: Props) {
  if (event.cost > 0) {
    return (
      <DialogCard title="Cancellation Warning" isVisible={isVisible} onClose={onClose}>
        <Text size="large">
          This event may have a cancellation policy in place. All refunds are subject to event
          cancellation policy. We will manually review your request.
        </Text>
        <Text size="large">Please contact our support:</Text>
        <LinkedText size="large" linkStyle={styles.address}>
          {config.SUPPORT_EMAIL}
        </LinkedText>
      </DialogCard>
    );
  }
  return (
    <Modal
      isVisible={isVisible}
      isBusy={isBusy}
      onBackdropPress={onClose}
      onSwipeComplete={onClose}
      accessibilityLabel="CAN'T MAKE IT?"
      contentContainerStyle={styles.card}
    >
      <View style={styles.head}>
        <XCircleIcon size={28} color={COLOR_RED_500} />
        <Text size="large">CAN&apos;T MAKE IT?</Text>
      </View>
      <Text size="heading" accessibilityRole="header" style={styles.name}>
        {event.name}
      </Text>
      <EventSummary event={event} />
      <Button danger size="medium" loading={isBusy} onPress={onConfirm}>
        Yes, cancel RSVP
      </Button>
      <Button isWayOut transparent size="medium" onPress={onClose}>
        NO
      </Button>
    </Modal>
  );
}

const styles = StyleSheet.create({
  card: { padding: 20, gap: SPACE.medium },
  head: { flexDirection: 'row', alignItems: 'center', gap: SPACE.small },
  name: { fontWeight: '600' },
  address: { textDecorationLine: 'underline' },
});
