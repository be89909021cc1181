import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { Modal } from '@/components/dialogs/Modal';
import { MultiChoiceList } from '@/components/pickers/MultiChoiceList';
import { Text } from '@/components/Text';
import { SPACE } from '@/components/theme/tokens';
import { capitalize } from '@/core/utils/text';

type Props = {
  isVisible: boolean;
  eventName: string;
  type: 'cancel' | 'delete';
  onSubmit: (refund: boolean) => void;
  onClose: () => void;
};

/** Somebody has paid for the event: do they get their money back? */
export function CancelPaidEventModal({ isVisible, eventName, type, onSubmit, onClose }: Props) {
  const [choice, setChoice] = useState<string>();
  const action = capitalize(type);
  const options = [
    { id: 1, value: 'refund', label: `${action} with refund` },
    { id: 2, value: 'no_refund', label: `${action} without refund` },
  ];
  const whoGetsIt = choice === 'no_refund' ? 'No attendee' : 'All attendees';
  return (
    <Modal
      isVisible={isVisible}
      swipeDirection={null}
      accessibilityLabel={`${action} the Event`}
      contentContainerStyle={styles.card}
    >
      <Text style={styles.text}>
        {`Proceeding with this action will ${type} the ${eventName} event. ${whoGetsIt} will receive a refund. Do you wish to proceed?`}
      </Text>
      <MultiChoiceList
        data={options}
        selectedOptions={options.filter(({ value }) => value === choice)}
        onSelectCallback={([{ value }]) => setChoice(value)}
        styleContainer={styles.options}
        styleOption={styles.option}
      />
      <Button size="medium" disabled={!choice} onPress={() => onSubmit(choice === 'refund')}>
        {`Yes, ${action} the Event`}
      </Button>
      <Button transparent size="medium" onPress={onClose}>
        Close
      </Button>
    </Modal>
  );
}

const styles = StyleSheet.create({
  card: { padding: 20, gap: SPACE.medium },
  text: { fontSize: 17, lineHeight: 24, fontWeight: '500' },
  options: { gap: SPACE.medium },
  option: { minHeight: 44, marginBottom: 0, paddingHorizontal: 0, borderWidth: 0 },
});
