import { StyleSheet, View } from 'react-native';
import { ContactButton } from '@/components/ContactButton';
import { Email } from '@/components/icons/contacts/Email';
import { Message } from '@/components/icons/contacts/Message';
import { Phone } from '@/components/icons/contacts/Phone';
import { TextFile } from '@/components/icons/contacts/TextFile';
import { openContact } from '@/core/links/openContact';
import type { MaintenanceClient } from '@/features/maintenance-requests/records';
import { useResidentCall } from '@/features/messaging-calls';

type Props = {
  resident: MaintenanceClient;
  onNotes?: () => void;
  /** Without it there is no such button. */
  onChat?: () => void;
  isOpeningChat: boolean;
};

/** The ways to reach the resident of a work order, and its notes. */
export function ResidentActions({ resident, onNotes, onChat, isOpeningChat }: Props) {
  const { callResident, callOptions } = useResidentCall();
  return (
    <View style={styles.row}>
      {onNotes && <ContactButton Icon={TextFile} label="Notes" onPress={onNotes} />}
      {onChat && (
        <ContactButton Icon={Message} label="Chat" isBusy={isOpeningChat} onPress={onChat} />
      )}
      <ContactButton
        Icon={Email}
        label="Email"
        onPress={() => openContact('mailto', resident.email)}
      />
      <ContactButton Icon={Phone} label="Call" onPress={() => callResident(resident)} />
      {callOptions}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'flex-end' },
});
