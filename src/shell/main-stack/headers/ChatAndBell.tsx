import { StyleSheet, View } from 'react-native';
import { NotificationBell } from '@/components/NotificationBell';
import { selectBuildingFeedFlags } from '@/core/building/state';
import { useAppSelector } from '@/core/store';
import { ChatShortcut } from '@/features/messaging-calls/ChatShortcut';
import type { RightPart } from '../screenLine';

function ChatAndBell() {
  const { chatAvailable } = useAppSelector(selectBuildingFeedFlags);
  return (
    <View style={styles.row}>
      {chatAvailable && <ChatShortcut />}
      <NotificationBell />
    </View>
  );
}

/** Residents find their chats beside the title. */
export const chat: RightPart = {
  Part: () => <ChatShortcut />,
  width: ({ canChat }) => (canChat ? 45 : 0),
};

/** Their chats and the building's notices. */
export const chatAndBell: RightPart = {
  Part: ChatAndBell,
  width: ({ role, canChat }) => (role === 'Client' ? 50 + (canChat ? 45 : 0) : 0),
};

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center' } });
