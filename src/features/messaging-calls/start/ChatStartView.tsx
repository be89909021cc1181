import { StyleSheet } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { ScrollView } from '@/components/ScrollView';
import { COLOR_BASE_WHITE } from '@/components/theme/tokens';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { useSubmit } from '@/core/requests/useSubmit';
import { selectUniqUserId } from '@/core/session/state';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { joinConversation } from '../data/joinConversation';
import { useFilteredConversations } from '../data/useFilteredConversations';
import type { TeamType } from '../records';
import { ChatHelpSection } from './ChatHelpSection';
import { ConversationsList } from './ConversationsList';
import { useChatOptions } from './useChatOptions';

/** Where residents begin: their newest conversations, and the teams that they can write to. */
export function ChatStartView({ navigation }: ScreenProps<'ChatStartView'>) {
  const dispatch = useAppDispatch();
  const accountId = useAppSelector(selectUniqUserId);
  const chatOptions = useChatOptions();
  const { filteredConversations, loading, error, retry } = useFilteredConversations();

  const openRoom = (conversationUniqueName: string) =>
    navigation.navigate(SCREEN_NAMES.APP_CHAT_ROOM, { conversationUniqueName });
  const { submit, isSubmitting } = useSubmit(async (teamType: TeamType) => {
    if (accountId === null) return;
    const name = await dispatch(joinConversation({ teamType, conversationUserId: accountId }));
    // Whoever has gone elsewhere meanwhile stays there.
    if (navigation.isFocused()) openRoom(name);
  });

  // The teams would move down under a finger when the conversations arrive.
  if (loading === 'first' && filteredConversations.length === 0) {
    return <Loading style={styles.page} />;
  }
  return (
    <ScrollView ignoreContentSize style={styles.page}>
      {filteredConversations.length > 0 ? (
        <ConversationsList
          sortedConversations={filteredConversations}
          showAllConversations={() => navigation.navigate(SCREEN_NAMES.APP_CHAT_ROOMS)}
          onClickChatItem={openRoom}
        />
      ) : (
        error && <LoadFailure error={error} onRetry={retry} />
      )}
      <ChatHelpSection
        chatOptions={chatOptions}
        onCreateOrJoinChat={submit}
        isOpening={isSubmitting}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: COLOR_BASE_WHITE } });
