import { StyleSheet, View } from 'react-native';
import { NotificationBell } from '@/components/NotificationBell';
import { selectBuildingFeedFlags } from '@/core/building/state';
import { selectUserRole } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { ChatShortcut } from '@/features/messaging-calls/ChatShortcut';
import type { HeaderPartProps } from '../screenLine';

/** Residents find their chats and the building's notices beside the title. */
export function ChatAndBell({ navigation }: HeaderPartProps) {
  const { chatAvailable } = useAppSelector(selectBuildingFeedFlags);
  if (useAppSelector(selectUserRole) !== 'Client') return null;
  return (
    <View style={styles.row}>
      {chatAvailable && <ChatShortcut navigation={navigation} />}
      <NotificationBell navigation={navigation} />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center' } });
