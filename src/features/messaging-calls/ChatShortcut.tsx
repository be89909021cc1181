import { StyleSheet, View } from 'react-native';
import { ImageIcon } from '@/components/icons/ImageIcon';
import { Chat } from '@/components/icons/pictures/Chat';
import { sideMenuStyles } from '@/components/sideMenuStyles';
import { COLOR_BASE_WHITE } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { selectBuildingFeedFlags } from '@/core/building/state';
import { isOstrevin } from '@/core/config';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { useAppSelector } from '@/core/store';
import { getChatTypeFromConversation } from './data/conversationNames';
import { selectUnreadConversationIds } from './state';

type Props = {
  screenToRedirect?: 'ChatStartView' | 'ChatRooms';
  iconColor?: string;
  withCircleBackground?: boolean;
};

/** Whether a team that the building offers has written something new. */
function useHasNewMessages() {
  const { chatPM, chatFD, chatMT, customInboxAvailable } = useAppSelector(selectBuildingFeedFlags);
  const teams: Partial<Record<string, boolean>> = {
    PMT: chatPM,
    FDC: chatFD,
    CUST: customInboxAvailable,
    MT: chatMT,
    MTRQ: chatMT,
  };
  const unread = useAppSelector(selectUnreadConversationIds);
  return unread.some((name) => teams[getChatTypeFromConversation(name)]);
}

/** Opens the resident's chats from a screen's header. */
export function ChatShortcut({
  screenToRedirect = SCREEN_NAMES.APP_CHAT_START_VIEW,
  iconColor = COLOR_BASE_WHITE,
  withCircleBackground = false,
}: Props) {
  const hasNewMessages = useHasNewMessages();
  return (
    <Touchable
      testID="notificationChat"
      accessibilityLabel={hasNewMessages ? 'Chat, new messages' : 'Chat'}
      onPress={() => NavigationService.returnTo(screenToRedirect)}
      style={styles.target}
    >
      <View style={[sideMenuStyles.iconButton, withCircleBackground && sideMenuStyles.iconCircle]}>
        {isOstrevin() ? (
          <ImageIcon name="ChatsCircleWhite" size={25} />
        ) : (
          <Chat stroke={iconColor} />
        )}
        {hasNewMessages && (
          <View
            testID="chatShortcutDot"
            style={[
              sideMenuStyles.notificationDot,
              styles.dot,
              withCircleBackground && isOstrevin() && styles.onCircle,
            ]}
          />
        )}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  target: { minHeight: 44, justifyContent: 'center', paddingLeft: 10, marginLeft: -10 },
  /** On the icon's upper right, 4 beyond its edge. */
  dot: { left: 18, top: 0, zIndex: 1 },
  onCircle: { left: 25 },
});
