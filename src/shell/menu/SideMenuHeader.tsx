import { Image, StyleSheet, View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { Avatar } from '@/components/Avatar';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_BLACK,
  COLOR_BLACK_100,
  COLOR_BLACK_800,
  RADIUS,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { isDevelopment } from '@/core/config';
import { getAvatarLink } from '@/core/links/fileLinks';
import { selectNameAndAvatar } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import logo from '@/Resources/Img/logo.png';
import developmentLogo from '@/Resources/Img/logoDevelopment.png';

/** The signed-in person, who leads to their profile. */
export function AvatarHeader({ onPress }: { onPress: () => void }) {
  const { name, avatar } = useAppSelector(selectNameAndAvatar, shallowEqual);
  return (
    <>
      <Touchable accessibilityLabel={`${name}, profile`} onPress={onPress} style={styles.person}>
        <Avatar
          testID="SideMenuAvatar"
          uri={getAvatarLink(avatar || 'avatar.png')}
          style={styles.avatar}
        />
        <Text testID="SideMenuText" numberOfLines={2} style={styles.name}>
          {name}
        </Text>
      </Touchable>
      <View style={styles.divider} />
    </>
  );
}

type LogoProps = {
  /** Without it the logo is only a picture. */
  onPress?: () => void;
  canBeDevelopment?: boolean;
};

export function LogoHeader({ onPress, canBeDevelopment = false }: LogoProps) {
  const source = canBeDevelopment && isDevelopment() ? developmentLogo : logo;
  return (
    <View testID="SideMenuHeader" style={styles.logoHeader}>
      <Touchable
        testID="SideMenuAvatar"
        accessibilityRole={onPress ? 'button' : 'image'}
        accessibilityLabel={onPress ? 'Home page' : 'Logo'}
        disabled={!onPress}
        onPress={onPress}
        style={styles.logoButton}
      >
        <Image source={source} resizeMode="contain" style={styles.logo} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  person: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingVertical: 16,
    paddingHorizontal: 24,
  },
  avatar: { width: 50, height: 50, borderRadius: RADIUS.round, borderWidth: 0 },
  name: { flex: 1, color: COLOR_BLACK_800, fontSize: 18 },
  divider: { height: 1, backgroundColor: `${COLOR_BASE_BLACK}10` },
  logoHeader: { alignItems: 'center', borderBottomWidth: 1, borderColor: COLOR_BLACK_100 },
  logoButton: { minHeight: 44, justifyContent: 'center', marginVertical: 12 },
  logo: { width: 119, height: 39 },
});
