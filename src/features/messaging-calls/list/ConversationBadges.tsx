import { StyleSheet } from 'react-native';
import { Text } from '@/components/Text';
import {
  COLOR_BLACK_600,
  COLOR_BLUE_700,
  COLOR_GREEN_600,
  COLOR_GREY_600,
  RADIUS,
} from '@/components/theme/tokens';
import { useAppSelector } from '@/core/store';
import type { EnrichedConversation } from '../records';
import { selectCustomInboxName } from '../state';

const TEAMS: Partial<Record<string, string>> = {
  FDC: 'Front Desk Concierge',
  PMT: 'Management Team',
  MT: 'Maintenance Team',
};

/** The team that the conversation is with, and how its newest message went out. */
export function ConversationBadges({ conversation }: { conversation: EnrichedConversation }) {
  const { teamType, lastMessage } = conversation;
  const customInboxName = useAppSelector(selectCustomInboxName);
  const team = teamType === 'CUST' ? customInboxName : (TEAMS[teamType] ?? 'Maintenance');
  return (
    <>
      {team && (
        <Text size="caption" numberOfLines={1} style={[styles.badge, styles.team]}>
          {team}
        </Text>
      )}
      <Text size="caption" style={[styles.badge, lastMessage.isSMS ? styles.sms : styles.chat]}>
        {lastMessage.isSMS ? 'SMS' : 'CHAT'}
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  badge: { paddingHorizontal: 8, borderRadius: RADIUS.round, borderWidth: 1 },
  team: {
    flexShrink: 1,
    color: COLOR_BLACK_600,
    borderColor: COLOR_GREY_600,
    backgroundColor: COLOR_GREY_600,
  },
  sms: { color: COLOR_GREEN_600, borderColor: COLOR_GREEN_600 },
  chat: { color: COLOR_BLUE_700, borderColor: COLOR_BLUE_700 },
});
