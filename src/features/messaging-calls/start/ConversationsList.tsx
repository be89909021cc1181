import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { Touchable } from '@/components/Touchable';
import { useAppSelector } from '@/core/store';
import { ChatListItem } from '../list/ChatListItem';
import type { EnrichedConversation } from '../records';
import { selectUnreadConversationIds } from '../state';
import { sectionStyles } from './sectionStyles';

type Props = {
  /** The newest first. */
  sortedConversations: EnrichedConversation[];
  showAllConversations: () => void;
  onClickChatItem: (name: string) => void;
};

const SHOWN = 3;

/** The newest conversations, and the way to all of them. */
export function ConversationsList({
  sortedConversations,
  showAllConversations,
  onClickChatItem,
}: Props) {
  const unread = useAppSelector(selectUnreadConversationIds);
  return (
    <View>
      <View style={sectionStyles.head}>
        {/* A phone's largest text would break the word. */}
        <Text
          size="title"
          accessibilityRole="header"
          maxFontSizeMultiplier={1.7}
          style={sectionStyles.title}
        >
          Conversations
        </Text>
        {sortedConversations.length > SHOWN && (
          <Touchable onPress={showAllConversations} style={styles.all}>
            <Text style={styles.allLabel}>View All</Text>
          </Touchable>
        )}
      </View>
      {sortedConversations.slice(0, SHOWN).map((conversation) => (
        <ChatListItem
          key={conversation.id}
          conversation={conversation}
          isRead={!unread.includes(conversation.id)}
          onPress={() => onClickChatItem(conversation.id)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  all: { minWidth: 44, minHeight: 44, justifyContent: 'center' },
  allLabel: { textDecorationLine: 'underline' },
});
