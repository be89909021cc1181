import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { EmptyNote } from '@/components/EmptyNote';
import { Fab } from '@/components/Fab';
import { ListEnd } from '@/components/lists/ListEnd';
import { LongList } from '@/components/lists/LongList';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { COLOR_BASE_WHITE } from '@/components/theme/tokens';
import { selectBuildingFeedFlags } from '@/core/building/state';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { useOnForeground } from '@/core/requests/useOnForeground';
import { useOnReturn } from '@/core/requests/useOnReturn';
import { selectUserRole } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { createOrJoinConv } from '../data/conversations';
import type { StatusFilter } from '../data/filters';
import { getInboxName } from '../data/teams';
import { useFilteredConversations } from '../data/useFilteredConversations';
import { ChatListItem } from '../list/ChatListItem';
import { selectIsMtPhoneAvailable } from '../state';
import { InboxBottomSheet } from './InboxBottomSheet';
import { InboxSelection } from './InboxSelection';
import { SearchBar } from './SearchBar';
import { useInboxes } from './useInboxes';

/** All conversations of a resident, or those of the teams that somebody answers for. */
export function ChatRooms() {
  const { inboxes, selectedInboxValue, setSelectedInboxValue } = useInboxes();
  const [isChoosingInbox, setIsChoosingInbox] = useState(false);
  const [search, setSearch] = useState('');
  const [status, setStatus] = useState<StatusFilter>();
  const { filteredConversations, loading, error, onEndReached, retry, update, loadTop } =
    useFilteredConversations({ search, selectedInboxValue, selectedFilterValue: status });
  const inboxName = selectedInboxValue && getInboxName(selectedInboxValue);

  const opened = useRef('');
  useOnForeground(loadTop);
  useOnReturn(() => {
    if (opened.current) void update(opened.current);
    loadTop();
  });
  const openRoom = (conversationUniqueName: string) => {
    opened.current = conversationUniqueName;
    createOrJoinConv(conversationUniqueName);
    NavigationService.push(SCREEN_NAMES.APP_CHAT_ROOM, { conversationUniqueName });
  };

  return (
    <View style={styles.page}>
      {inboxName && (
        <InboxSelection
          inboxName={inboxName}
          number={inboxes.numberOf(inboxName)}
          onPress={() => setIsChoosingInbox(true)}
        />
      )}
      <SearchBar onSearch={setSearch} onFilter={setStatus} />
      {filteredConversations.length > 0 ? (
        <LongList
          data={filteredConversations}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => (
            <ChatListItem
              conversation={item}
              isRead={item.lastMessage.isRead}
              onPress={() => openRoom(item.id)}
            />
          )}
          onEndReached={onEndReached}
          ListFooterComponent={
            <ListEnd isLoading={loading !== null} error={error} onRetry={retry} />
          }
          style={styles.list}
          contentContainerStyle={styles.content}
        />
      ) : error ? (
        <LoadFailure error={error} onRetry={retry} />
      ) : loading ? (
        <Loading />
      ) : (
        <EmptyNote title="No Chats Created" />
      )}
      <CallButton />
      {inboxName && (
        <InboxBottomSheet
          isVisible={isChoosingInbox}
          onClose={() => setIsChoosingInbox(false)}
          inboxes={inboxes}
          selectedInbox={inboxName}
          setSelectedInbox={setSelectedInboxValue}
        />
      )}
    </View>
  );
}

/** The staff calls residents over the building's maintenance line, where there is one. */
function CallButton() {
  const { bottom } = useSafeAreaInsets();
  const isStaff = useAppSelector(selectUserRole) === 'Staff';
  const { maintenanceCallAvailable } = useAppSelector(selectBuildingFeedFlags);
  const hasLine = useAppSelector(selectIsMtPhoneAvailable);
  if (!isStaff || !maintenanceCallAvailable || !hasLine) return null;
  return (
    <Fab
      icon="call"
      text="Call"
      styles={{ bottom: bottom + 12 }}
      onPress={() => NavigationService.push(SCREEN_NAMES.APP_STAFF_RESIDENTS_LIST)}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR_BASE_WHITE },
  list: { flex: 1 },
  // The last row can be scrolled out from under the button.
  content: { paddingBottom: 90 },
});
