import { formatDistanceStrict } from 'date-fns/formatDistanceStrict';
import { WarningIcon } from 'phosphor-react-native/src/icons/Warning';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  COLOR_GREY_500,
  COLOR_ORANGE_500,
  COLOR_RED_500,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { useHasLargeText } from '@/components/useHasLargeText';
import { useRequest } from '@/core/requests/useRequest';
import { selectUserRole } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { useNow } from '@/core/time/clock';
import { formatMoment } from '@/core/time/zones';
import { getTrimmedString } from '@/core/utils/text';
import { CallStatusIcon } from '../CallStatusIcon';
import {
  getClientIdFromConversation,
  getRequestIdFromConversation,
} from '../data/conversationNames';
import { getStaffTitle, usePeople } from '../data/enrichConversation';
import { getCategory } from '../data/getCategory';
import { useUnsentMessages } from '../data/unsent';
import type { EnrichedConversation } from '../records';
import { ConversationBadges } from './ConversationBadges';
import { ConversationPicture } from './ConversationPicture';
import { ConversationSwipes } from './ConversationSwipes';

type Props = { conversation: EnrichedConversation; isRead: boolean; onPress: () => void };

function timeOf({ closedAt, updatedAt }: EnrichedConversation, now: number) {
  if (closedAt) return `Closed ${formatMoment(closedAt, 'MMM dd')}`;
  const updated = new Date(updatedAt).getTime();
  return formatDistanceStrict(updated, Math.max(now, updated));
}

/** Who has written the newest message. */
function useAuthor({ lastMessage, lastMessagePersonName }: EnrichedConversation) {
  const { isUser } = usePeople();
  if (lastMessage.user._id === 'system') return 'System message';
  return isUser(lastMessage.user._id) ? 'You' : lastMessagePersonName || 'Unknown user';
}

/** A conversation in a list. Its staff can also close and assign it there. */
export function ChatListItem({ conversation, isRead, onPress }: Props) {
  const { id, isEmergency, isRough, lastMessage } = conversation;
  const role = useAppSelector(selectUserRole);
  const isStaff = role === 'Staff';
  const author = useAuthor(conversation);
  const unsent = useUnsentMessages(id);
  const now = useNow();
  const hasLargeText = useHasLargeText();
  const requestId = getRequestIdFromConversation(id);
  const { data: category } = useRequest(
    () => getCategory(requestId ?? 0),
    isRough ? null : requestId,
  );

  const isResidents = getClientIdFromConversation(id) === String(lastMessage.user._id);
  // Whoever has answered many residents must see whom: "You" would stand in each row.
  const namesResident =
    isStaff || (role !== 'Client' && !isResidents && conversation.resident !== undefined);
  const othersTitle = author === 'System message' ? 'Autoresponse' : getTrimmedString(author);
  const hasFailed = lastMessage.messageStatus === 'error' && role !== 'Client';
  const text = lastMessage.image ? '[Picture]' : getTrimmedString(lastMessage.text);

  const row = (
    <Touchable testID="ChatListItem" onPress={onPress} style={styles.row}>
      <ConversationPicture conversation={conversation} isRead={isRead} />
      <View style={styles.texts}>
        <View style={[styles.line, hasLargeText && styles.wraps]}>
          <Text size="large" numberOfLines={2} style={[styles.title, hasLargeText && styles.whole]}>
            {namesResident ? getStaffTitle(conversation) : othersTitle}
          </Text>
          <Text size="caption" style={[styles.time, styles.grey]}>
            {timeOf(conversation, now)}
          </Text>
        </View>
        <View style={styles.line}>
          {isStaff && (isEmergency || lastMessage.emergency) ? (
            <View role="img" aria-label="Emergency">
              <WarningIcon size={12} weight="fill" color={COLOR_ORANGE_500} />
            </View>
          ) : (
            <CallStatusIcon status={lastMessage.messageStatus} size={12} />
          )}
          <Text numberOfLines={1} style={styles.summary}>
            {unsent.length > 0 && <Text style={styles.failed}>{unsent.length} not sent · </Text>}
            {hasFailed && <Text style={styles.failed}>Not delivered </Text>}
            {namesResident && `${getTrimmedString(author)}: `}
            {text}
          </Text>
        </View>
        {hasLargeText && category ? (
          <Text size="caption" style={styles.grey}>
            {category}
          </Text>
        ) : null}
        <View style={styles.line}>
          <Text size="caption" numberOfLines={1} style={[styles.summary, styles.grey]}>
            {!hasLargeText && category}
          </Text>
          <ConversationBadges conversation={conversation} />
        </View>
      </View>
    </Touchable>
  );
  return (
    <View style={styles.frame}>
      {isStaff ? <ConversationSwipes conversation={conversation}>{row}</ConversationSwipes> : row}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', borderBottomWidth: 1, borderBottomColor: COLOR_GREY_500 },
  row: {
    flexDirection: 'row',
    gap: 12,
    padding: 12,
    backgroundColor: COLOR_BASE_WHITE,
  },
  texts: { flex: 1, gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  wraps: { flexWrap: 'wrap' },
  title: { flex: 1, minWidth: 0, fontWeight: '500' },
  whole: { flexBasis: '100%' },
  time: { flexShrink: 0 },
  summary: { flex: 1 },
  grey: { color: COLOR_BLACK_500 },
  failed: { color: COLOR_RED_500 },
});
