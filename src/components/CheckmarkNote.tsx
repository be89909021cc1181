import { StyleSheet, View, type ViewProps } from 'react-native';
import { getAvatarLink } from '@/core/links/fileLinks';
import { Avatar } from './Avatar';
import { Checkmark } from './icons/pictures/Checkmark';
import { Text } from './Text';
import { COLOR_BASE_WHITE, COLOR_GREEN_400, COLOR_GREY_600, RADIUS } from './theme/tokens';

type Props = ViewProps & {
  avatar?: string | null;
  firstName?: string | null;
  lastName?: string | null;
  /** The whole last name instead of its first letter. */
  fullName?: boolean;
};

/** A person who has said yes. */
export const CheckmarkNote = ({
  avatar,
  firstName,
  lastName,
  fullName = false,
  ...rest
}: Props) => (
  <View style={styles.row} {...rest}>
    <View>
      <Avatar uri={getAvatarLink(avatar || 'avatar.png')} style={styles.picture} />
      <View style={styles.badge}>
        <Checkmark width={10} height={10} fill={COLOR_BASE_WHITE} />
      </View>
    </View>
    <Text style={styles.name}>
      {firstName} {fullName || !lastName ? lastName : `${lastName.charAt(0)}.`}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginTop: 10 },
  picture: {
    width: 32,
    height: 32,
    borderRadius: RADIUS.round,
    borderWidth: 0,
    // Until the picture is there.
    backgroundColor: COLOR_GREY_600,
  },
  badge: {
    position: 'absolute',
    left: 20,
    bottom: 0,
    width: 13,
    height: 13,
    borderRadius: 6.5,
    borderWidth: 1,
    borderColor: COLOR_BASE_WHITE,
    backgroundColor: COLOR_GREEN_400,
    alignItems: 'center',
    justifyContent: 'center',
  },
  name: { flexShrink: 1, marginLeft: 20 },
});
