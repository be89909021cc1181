import { StyleSheet } from 'react-native';
import { CheckmarkNote } from '@/components/CheckmarkNote';
import { DialogCard } from '@/components/dialogs/DialogCard';
import { LongList } from '@/components/lists/LongList';
import { Text } from '@/components/Text';
import type { EventRecord } from '../records';

type Props = { event: EventRecord; isVisible: boolean; onClose: () => void };

/** The residents who come to an event. */
export function MemberModal({ event: { clients, capacity, taken }, isVisible, onClose }: Props) {
  return (
    <DialogCard
      title="ALL RESERVATIONS"
      isVisible={isVisible}
      onClose={onClose}
      hasScrollableContent
    >
      <LongList
        data={clients}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item: { user } }) => <CheckmarkNote {...user} />}
        style={styles.list}
      />
      {capacity && clients.length > 0 ? (
        <Text>{`${Math.max(capacity - taken, 0)} spots left...`}</Text>
      ) : null}
    </DialogCard>
  );
}

const styles = StyleSheet.create({ list: { flexGrow: 0, maxHeight: 200 } });
