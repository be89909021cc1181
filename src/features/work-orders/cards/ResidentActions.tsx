import { StyleSheet, View } from 'react-native';
import { Email } from '@/components/icons/contacts/Email';
import { Message } from '@/components/icons/contacts/Message';
import { Phone } from '@/components/icons/contacts/Phone';
import { TextFile } from '@/components/icons/contacts/TextFile';
import { selectUserRole } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { ContactButton } from '@/features/maintenance-requests';
import type { MaintenanceClient } from '@/features/maintenance-requests/records';
import { useResidentCall } from '@/features/messaging-calls';
import { writeMail } from '../writeMail';

type Props = {
  resident: MaintenanceClient;
  onNotes: () => void;
  onChat: () => void;
  isOpeningChat: boolean;
};

/** The ways to reach the resident of a work order, and its notes. */
export function ResidentActions({ resident, onNotes, onChat, isOpeningChat }: Props) {
  const role = useAppSelector(selectUserRole);
  const { callResident, callOptions } = useResidentCall();
  return (
    <View style={styles.row}>
      <ContactButton Icon={TextFile} label="Notes" onPress={onNotes} />
      {role !== 'PropertyManager' && (
        <ContactButton Icon={Message} label="Chat" isBusy={isOpeningChat} onPress={onChat} />
      )}
      <ContactButton Icon={Email} label="Email" onPress={() => writeMail(resident.email)} />
      <ContactButton Icon={Phone} label="Call" onPress={() => callResident(resident)} />
      {callOptions}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'flex-end', paddingHorizontal: 8, paddingBottom: 4 },
});
