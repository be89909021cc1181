import { Image, StyleSheet, View } from 'react-native';
import { Avatar } from '@/components/Avatar';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_GREY_300, COLOR_GREY_400, RADIUS } from '@/components/theme/tokens';
import { getAvatarLink } from '@/core/links/fileLinks';
import first from '@/Resources/Img/loyalty/leaderboard-rank-1.png';
import second from '@/Resources/Img/loyalty/leaderboard-rank-2.png';
import third from '@/Resources/Img/loyalty/leaderboard-rank-3.png';
import { formatNumberWithCommas } from '../amounts';
import { levelTitle } from '../levels';
import type { LeaderboardEntry } from '../records';

const MEDALS = [first, second, third];

type Props = { entry: LeaderboardEntry; isOwn: boolean };

export function LeaderboardRow({ entry, isOwn }: Props) {
  const { position, avatar, name, levelNumber, levelName, points } = entry;
  const medal = MEDALS[position - 1];
  return (
    <View style={[styles.row, isOwn && styles.own]}>
      {medal ? (
        <Image
          source={medal}
          accessible
          accessibilityLabel={`Position ${position}`}
          style={styles.position}
        />
      ) : (
        <Text style={[styles.position, styles.number]}>{position}</Text>
      )}
      <Avatar uri={getAvatarLink(avatar ?? 'avatar.png')} style={styles.avatar} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <Text size="caption" numberOfLines={1} style={styles.muted}>
          {levelTitle(levelNumber, levelName)}
        </Text>
      </View>
      <Text size="caption">{formatNumberWithCommas(points)} points</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 50,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderColor: COLOR_GREY_400,
  },
  own: { backgroundColor: COLOR_GREY_300 },
  position: { width: 28, height: 28 },
  number: { lineHeight: 28, textAlign: 'center', fontWeight: '600' },
  avatar: { width: 30, height: 30, borderRadius: RADIUS.round },
  texts: { flex: 1 },
  name: { fontWeight: '500' },
  muted: { color: COLOR_BLACK_500 },
});
