import { format } from 'date-fns/format';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '@/components/Avatar';
import { useKeepClear } from '@/components/overlay/keepClear';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500 } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { getAvatarLink } from '@/core/links/fileLinks';
import type { People } from '../data/enrichConversation';
import type { ChatMessage } from '../records';
import { Bubble } from './Bubble';
import { MessageFooter } from './MessageFooter';

export type MessageActions = {
  onResend: (message: ChatMessage) => Promise<unknown>;
  onNewRequest: (messageId: string) => void;
  onDeescalation: (messageId: string) => void;
  onImagePress: (address: string) => void;
  onAvatarPress: (accountId: string) => void;
};

type Props = {
  message: ChatMessage;
  /** The next one above and below. */
  older?: ChatMessage;
  newer?: ChatMessage;
  isNewestOfAuthor: boolean;
  people: People;
  actions: MessageActions;
};

const dayOf = ({ createdAt }: ChatMessage) => format(new Date(createdAt), 'MMMM d, yyyy');

/** A message with its author's picture; where a day begins, its date stands above. */
export function MessageRow(props: Props) {
  const { message, older, newer, isNewestOfAuthor, people, actions } = props;
  const { isUser, getNameById, getAvatarById } = people;
  const author = message.user._id;
  const isOwn = isUser(author);
  const isSystem = author === 'system';
  const name = isSystem ? 'System message' : getNameById(author) || 'Unknown user';
  const day = dayOf(message);
  // Each footer tells how the whole run went out, if it has.
  const runOf = ({ user, isSMS, isPending, messageStatus }: ChatMessage) =>
    [user._id, Boolean(isSMS), Boolean(isPending), messageStatus === 'error'].join();
  const endsRun = !newer || runOf(newer) !== runOf(message);
  const keepClear = useKeepClear();

  return (
    // A notice may ask to look whether the newest one has gone out.
    <View ref={newer ? undefined : keepClear}>
      {(!older || dayOf(older) !== day) && (
        <Text size="caption" style={styles.day}>
          {day}
        </Text>
      )}
      <View style={[styles.row, isOwn && styles.own]}>
        {newer?.user._id === author ? (
          <View style={styles.noPicture} />
        ) : (
          <Touchable
            accessibilityLabel={`Profile of ${isOwn ? 'you' : name}`}
            disabled={isSystem}
            // Whoever writes with a keyboard reaches the field soon, and everybody's profile once.
            tabIndex={isSystem || isOwn || !isNewestOfAuthor ? -1 : 0}
            hitSlop={4}
            onPress={() => actions.onAvatarPress(author)}
          >
            <Avatar
              uri={getAvatarById(author) || getAvatarLink('avatar.png')}
              style={styles.picture}
            />
          </Touchable>
        )}
        <View style={[styles.content, isOwn && styles.ownContent]}>
          <Bubble message={message} isOwn={isOwn} actions={actions} />
          <MessageFooter
            message={message}
            isOwn={isOwn}
            name={name}
            endsRun={endsRun}
            actions={actions}
          />
        </View>
      </View>
    </View>
  );
}

const SIZE = 36;

const styles = StyleSheet.create({
  day: { alignSelf: 'center', marginVertical: 12, color: COLOR_BLACK_500 },
  row: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: 8,
    paddingHorizontal: 12,
    marginBottom: 6,
  },
  own: { flexDirection: 'row-reverse' },
  picture: { width: SIZE, height: SIZE, borderRadius: SIZE / 2 },
  noPicture: { width: SIZE },
  content: { flex: 1, alignItems: 'flex-start' },
  ownContent: { alignItems: 'flex-end' },
});
