import { UserPlusIcon } from 'phosphor-react-native/src/icons/UserPlus';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '@/components/Avatar';
import { COLOR_BLACK_500, COLOR_GREY_600, RADIUS } from '@/components/theme/tokens';
import { getAvatarLink } from '@/core/links/fileLinks';

type Props = { person: { isGuest: boolean; avatar?: string | null } };

/** A resident's face; guests have none. */
export const PersonPicture = ({ person: { isGuest, avatar } }: Props) =>
  isGuest ? (
    <View style={styles.guest}>
      <UserPlusIcon testID="addPersonIcon" size={20} color={COLOR_BLACK_500} />
    </View>
  ) : (
    <Avatar
      testID="checkInAvatar"
      uri={getAvatarLink(avatar || 'avatar.png')}
      style={styles.picture}
    />
  );

const styles = StyleSheet.create({
  guest: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
  picture: {
    width: 32,
    height: 32,
    borderRadius: RADIUS.round,
    borderWidth: 0,
    backgroundColor: COLOR_GREY_600,
  },
});
