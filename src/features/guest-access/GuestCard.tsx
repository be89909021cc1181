import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Avatar } from '@/components/Avatar';
import { Badge } from '@/components/Badge';
import { Card } from '@/components/Card';
import { ChevronRight } from '@/components/icons/pictures/ChevronRight';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, RADIUS } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { useZone } from '@/core/building/state';
import { getAvatarLink, getGuestAvatarLink } from '@/core/links/fileLinks';
import { guestPermissionToString } from './data/accessWindow';
import type { GuestRecord } from './records';

type Props = { guest: GuestRecord; onPress?: () => void; style?: StyleProp<ViewStyle> };

/** Who a guest is, and when they may come in. */
export const GuestCard = ({ guest, onPress, style }: Props) => (
  <Touchable onPress={onPress} disabled={!onPress} style={style}>
    <Card style={styles.card}>
      <Avatar
        uri={guest.avatar ? getGuestAvatarLink(guest.avatar) : getAvatarLink('avatar.png')}
        style={styles.picture}
      />
      <View style={styles.facts}>
        <Text size="large" style={styles.name}>
          {guest.name}
        </Text>
        <Fact label="Type:" value={guest.type} />
        <Fact label="Permission:" value={guestPermissionToString(guest, useZone())} />
        <Fact label="Key access/permission to enter:" value={guest.keyAccess ? 'Yes' : 'No'} />
      </View>
      <ChevronRight width={15} height={15} fill={COLOR_BLACK_500} />
      {guest.banned && <Badge style={styles.badge}>Banned</Badge>}
    </Card>
  </Touchable>
);

const Fact = ({ label, value }: { label: string; value?: string | null }) => (
  <View>
    <Text size="caption" style={styles.label}>
      {label}
    </Text>
    <Text size="body">{value}</Text>
  </View>
);

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingVertical: 16 },
  picture: { width: 32, height: 32, borderRadius: RADIUS.round },
  facts: { flex: 1, gap: 8 },
  name: { fontWeight: '600' },
  label: { color: COLOR_BLACK_500 },
  // Beside the last, short line: the others need the width.
  badge: { position: 'absolute', right: 16, bottom: 8, paddingHorizontal: 10 },
});
