import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { LongList } from '@/components/lists/LongList';
import { usePeople } from '../data/enrichConversation';
import { MessageRow, type MessageActions } from './MessageRow';
import type { Room } from './useRoomMessages';

/** The messages, the newest at the bottom. */
export function MessageList({ room, actions }: { room: Room; actions: MessageActions }) {
  const { messages, hasEarlier, loadEarlier, isLoadingEarlier } = room;
  const people = usePeople();
  const [newest] = messages;
  const isOwn = people.isUser(newest?.user._id);
  return (
    <LongList
      testID="messages"
      isInverted
      showsFirstAfter={isOwn ? (newest.giftedId ?? newest._id) : undefined}
      data={messages}
      keyExtractor={({ _id }) => _id}
      renderItem={({ item, index }) => (
        <MessageRow
          message={item}
          older={messages[index + 1]}
          newer={messages[index - 1]}
          isNewestOfAuthor={messages.findIndex(({ user }) => user._id === item.user._id) === index}
          people={people}
          actions={actions}
        />
      )}
      ListFooterComponent={
        hasEarlier ? (
          <Button light style={styles.earlier} loading={isLoadingEarlier} onPress={loadEarlier}>
            Load earlier messages
          </Button>
        ) : undefined
      }
      style={styles.list}
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { paddingVertical: 8 },
  earlier: { alignSelf: 'center', minHeight: 44, paddingHorizontal: 20, marginVertical: 8 },
});
