import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { Modal } from '@/components/dialogs/Modal';
import { MultiChoiceList } from '@/components/pickers/MultiChoiceList';
import { Text } from '@/components/Text';
import { SPACE } from '@/components/theme/tokens';
import type { Refund } from '../api/events';
import type { DoorPerson } from './useAttendeeActions';

type Props = {
  isVisible: boolean;
  isBusy: boolean;
  attendee?: DoorPerson;
  isPaid: boolean;
  onConfirm: (refund: Refund) => void;
  onClose: () => void;
};

const OPTIONS = [
  { id: 1, value: true, label: 'Remove with refund' },
  { id: 2, value: false, label: 'Remove without refund' },
];

/** Somebody leaves the list: for a paid event, with or without their money. */
export function AttendeeRemovalModal({ isBusy, attendee, isPaid, onConfirm, ...modal }: Props) {
  const [refund, setRefund] = useState<Refund>(null);
  const others = attendee?.hasGuests ? ' and all guests attached to the resident' : '';
  return (
    <Modal
      isVisible={modal.isVisible}
      isBusy={isBusy}
      onBackdropPress={modal.onClose}
      onSwipeComplete={modal.onClose}
      accessibilityLabel="Remove an attendee"
      contentContainerStyle={styles.card}
    >
      <Text size="large">
        {`Proceeding with this action will cancel the event sign-up for the attendee ${attendee?.name}${others}. Do you wish to proceed?`}
      </Text>
      {isPaid && (
        <MultiChoiceList
          data={OPTIONS}
          selectedOptions={OPTIONS.filter(({ value }) => value === refund)}
          onSelectCallback={([{ value }]) => setRefund(value)}
          isDisabled={isBusy}
        />
      )}
      <Button
        size="medium"
        loading={isBusy}
        disabled={isPaid && refund === null}
        onPress={() => onConfirm(isPaid ? refund : null)}
      >
        Yes, Remove
      </Button>
      <Button isWayOut transparent size="medium" onPress={modal.onClose}>
        Cancel
      </Button>
    </Modal>
  );
}

const styles = StyleSheet.create({ card: { padding: 20, gap: SPACE.medium } });
