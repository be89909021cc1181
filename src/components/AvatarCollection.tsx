import { StyleSheet, View } from 'react-native';
import { getAvatarLink } from '@/core/links/fileLinks';
import { Avatar } from './Avatar';
import { Circle } from './Circle';
import { Text } from './Text';
import { COLOR_GREY_600 } from './theme/tokens';

type Props = {
  users?: { id: number | string; user?: { avatar?: string | null } | null }[] | null;
  /** Draws nothing for an empty list. */
  blank?: boolean;
};

const SHOWN = 3;

/** The first people of a list, overlapping, and how many more there are. */
export function AvatarCollection({ users, blank = false }: Props) {
  if (!users?.length) {
    if (blank) return null;
    return <Text testID="avatarCollectionBlank">-</Text>;
  }

  const next = users[SHOWN];
  return (
    <View style={styles.row}>
      {users.slice(0, SHOWN).map(({ id, user }) => (
        <Avatar
          key={id}
          testID="avatarCollectionImage"
          uri={getAvatarLink(user?.avatar || 'avatar.png')}
          style={[styles.item, styles.face]}
        />
      ))}
      {next && (
        <Circle
          key={next.id}
          testID="avatarCollectionCounter"
          placeholder={`+${users.length - SHOWN}`}
          style={styles.item}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  item: { marginLeft: -10 },
  // Until the picture is there.
  face: { backgroundColor: COLOR_GREY_600 },
});
