import { BuildingsIcon } from 'phosphor-react-native/src/icons/Buildings';
import { CallBellIcon } from 'phosphor-react-native/src/icons/CallBell';
import { CoffeeIcon } from 'phosphor-react-native/src/icons/Coffee';
import { NoteIcon } from 'phosphor-react-native/src/icons/Note';
import { WrenchIcon } from 'phosphor-react-native/src/icons/Wrench';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import {
  COLOR_BLACK_500,
  COLOR_BLACK_800,
  COLOR_ORANGE_300,
  COLOR_RED_500,
  RADIUS,
} from '@/components/theme/tokens';
import { useAppSelector } from '@/core/store';
import { getChatTypeFromConversation } from '../data/conversationNames';
import { getInboxValue, getProperTeamNameByType, isInInbox } from '../data/teams';
import { selectCustomInboxName, selectUnreadConversationIds } from '../state';

const ICONS: Partial<Record<string, typeof NoteIcon>> = {
  'Unified Inbox': NoteIcon,
  'Property Manager': BuildingsIcon,
  'Front Desk Concierge': CallBellIcon,
  Maintenance: WrenchIcon,
};

function useUnreadCount(inboxName: string) {
  const customInboxName = useAppSelector(selectCustomInboxName);
  return useAppSelector(selectUnreadConversationIds).filter((name) => {
    const team = getProperTeamNameByType(getChatTypeFromConversation(name), customInboxName);
    return isInInbox(getInboxValue(inboxName), team);
  }).length;
}

type Props = { inboxName: string; number: string };

/** An inbox of the building: its name, its phone number, and how much in it is unread. */
export function Inbox({ inboxName, number }: Props) {
  const customInboxName = useAppSelector(selectCustomInboxName);
  const Icon = ICONS[inboxName] ?? (inboxName === customInboxName ? CoffeeIcon : null);
  const unread = useUnreadCount(inboxName);
  return (
    <View style={styles.row}>
      {Icon && <Icon size={24} color={COLOR_BLACK_800} />}
      <View style={styles.texts}>
        <Text size="large" numberOfLines={1} style={styles.name}>
          {inboxName}
        </Text>
        <Text size="caption" style={number === 'No Number' ? styles.missing : styles.number}>
          {number}
        </Text>
      </View>
      {unread > 0 && (
        <Text size="caption" aria-label={`${unread} unread`} style={styles.badge}>
          {unread}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 1, flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flexShrink: 1 },
  name: { fontWeight: '500' },
  number: { color: COLOR_BLACK_500 },
  missing: { color: COLOR_RED_500 },
  badge: {
    minWidth: 20,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: RADIUS.round,
    textAlign: 'center',
    fontWeight: '600',
    backgroundColor: COLOR_ORANGE_300,
  },
});
