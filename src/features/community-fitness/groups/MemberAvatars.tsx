import { StyleSheet, View } from 'react-native';
import { Avatar } from '@/components/Avatar';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, COLOR_BLACK_800, RADIUS } from '@/components/theme/tokens';
import { getAvatarLink } from '@/core/links/fileLinks';
import type { GroupRecord } from '../records';

/** More members than that are counted beside the pictures, however many of these there are. */
const COUNTED = 5;

type Props = { members?: GroupRecord['members']; limit: number };

/** The first members of a group, overlapping. */
export const MemberAvatars = ({ members, limit }: Props) => (
  <View accessible accessibilityLabel={`${members?.count ?? 0} neighbors`} style={styles.row}>
    {members?.avatars?.slice(0, limit).map((avatar, index) => (
      <Avatar
        key={index}
        uri={getAvatarLink(avatar || 'avatar.png')}
        style={[styles.avatar, index > 0 && styles.next]}
      />
    ))}
    {members && members.count > COUNTED && (
      <View style={[styles.avatar, styles.next, styles.badge]}>
        <Text size="caption" style={styles.count}>
          +{members.count - COUNTED}
        </Text>
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexShrink: 1 },
  avatar: { width: 34, height: 34, borderRadius: RADIUS.round },
  next: { marginLeft: -12 },
  badge: { alignItems: 'center', justifyContent: 'center', backgroundColor: COLOR_BLACK_800 },
  count: { color: COLOR_BASE_WHITE },
});
