import { StyleSheet, View } from 'react-native';
import { Avatar } from '@/components/Avatar';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_GREY_400, RADIUS } from '@/components/theme/tokens';
import { getAvatarLink } from '@/core/links/fileLinks';

type Props = {
  avatar: string | null | undefined;
  name: string | null | undefined;
  apartment: string | null | undefined;
};

/** Whose packages these are. */
export const ResidentHeader = ({ avatar, name, apartment }: Props) => (
  <View testID="residentInfoContainer" style={styles.row}>
    <Avatar uri={getAvatarLink(avatar || 'avatar.png')} style={styles.avatar} />
    <View style={styles.texts}>
      <Text size="heading" style={styles.name}>
        {name}
      </Text>
      <Text style={styles.apartment}>{apartment}</Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  avatar: { width: 56, height: 56, borderRadius: RADIUS.round, backgroundColor: COLOR_GREY_400 },
  texts: { flex: 1 },
  name: { fontWeight: 'bold' },
  apartment: { color: COLOR_BLACK_500 },
});
