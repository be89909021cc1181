import { MapPinIcon } from 'phosphor-react-native/src/icons/MapPin';
import { PhoneIcon } from 'phosphor-react-native/src/icons/Phone';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '@/components/Avatar';
import { Text } from '@/components/Text';
import { COLOR_PRIMARY, RADIUS, SPACE } from '@/components/theme/tokens';
import { getAvatarLink } from '@/core/links/fileLinks';
import { nameOf } from '@/core/utils/text';
import type { GuestPassDetailsData } from '../records';

/** Whose pass it is. */
export const ResidentInfo = ({ user, phone, apartment }: GuestPassDetailsData['client']) => (
  <View style={styles.block}>
    <View style={styles.row}>
      <Avatar uri={getAvatarLink(user?.avatar || 'avatar.png')} style={styles.picture} />
      <Text size="heading" style={styles.text}>
        {nameOf(user)}
      </Text>
    </View>
    <View style={styles.row}>
      <PhoneIcon size={24} weight="fill" color={COLOR_PRIMARY} />
      <Text size="large" style={styles.text}>
        {phone}
      </Text>
    </View>
    <View style={styles.row}>
      <MapPinIcon size={24} weight="fill" color={COLOR_PRIMARY} />
      <Text size="large" style={styles.text}>
        {apartment}
      </Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  block: { gap: SPACE.small },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.medium },
  picture: { width: 40, height: 40, borderRadius: RADIUS.round },
  text: { flex: 1 },
});
