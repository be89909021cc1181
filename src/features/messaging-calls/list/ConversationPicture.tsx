import { StyleSheet, View } from 'react-native';
import { Avatar } from '@/components/Avatar';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_600,
  COLOR_GREY_600,
  COLOR_RED_500,
  RADIUS,
} from '@/components/theme/tokens';
import { getAvatarLink } from '@/core/links/fileLinks';
import type { EnrichedConversation } from '../records';

type Props = { conversation: EnrichedConversation; isRead: boolean };

/** An emoji is two characters long. */
const initialsOf = (name: string) =>
  name
    .split(' ')
    .map((word) => Array.from(word)[0]?.toUpperCase())
    .join('');

/** Somebody's picture, or their initials; a dot marks what is unread. */
export function ConversationPicture({ conversation, isRead }: Props) {
  const { avatar, lastMessage, picturedName } = conversation;
  const isSystem = lastMessage.user._id === 'system';
  return (
    <View>
      {avatar || isSystem ? (
        <Avatar uri={avatar || getAvatarLink('avatar.png')} style={styles.picture} />
      ) : (
        <View style={[styles.picture, styles.initials]}>
          <Text style={styles.letters}>{initialsOf(picturedName)}</Text>
        </View>
      )}
      {!isRead && <View role="img" aria-label="Unread" testID="unreadDot" style={styles.dot} />}
    </View>
  );
}

const SIZE = 48;

const styles = StyleSheet.create({
  picture: { width: SIZE, height: SIZE, borderRadius: SIZE / 2, borderWidth: 0 },
  initials: { alignItems: 'center', justifyContent: 'center', backgroundColor: COLOR_GREY_600 },
  letters: { fontWeight: '500', color: COLOR_BLACK_600 },
  dot: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 14,
    height: 14,
    borderRadius: RADIUS.round,
    borderWidth: 2,
    borderColor: COLOR_BASE_WHITE,
    backgroundColor: COLOR_RED_500,
  },
});
