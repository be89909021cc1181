import { TrophyIcon } from 'phosphor-react-native/src/icons/Trophy';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { LongList } from '@/components/lists/LongList';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, COLOR_BLACK_500, COLOR_BLACK_800 } from '@/components/theme/tokens';
import { useRequest } from '@/core/requests/useRequest';
import { selectUserData } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { formatNumberWithCommas } from '../amounts';
import { getClientLoyaltyDetails, getClientLoyaltyLeaderboard, getLoyaltyLevels } from '../api';
import { DEFAULT_LEVEL, levelTitle } from '../levels';
import { LeaderboardRow } from './LeaderboardRow';

const loadStandings = async () => {
  const [details, leaderboard, levels] = await Promise.all([
    getClientLoyaltyDetails(),
    getClientLoyaltyLeaderboard(),
    getLoyaltyLevels(),
  ]);
  return { details: details.data, leaderboard: leaderboard.data, levels: levels.data };
};

/** How far the resident and the neighbors are. */
export function LoyaltyLeaderboard() {
  const userId = useAppSelector(selectUserData)?.id;
  const { data, error, reload } = useRequest(loadStandings, ['loyalty/leaderboard']);

  if (!data) return error ? <LoadFailure error={error} onRetry={reload} /> : <Loading />;
  const { details, leaderboard, levels } = data;
  const { loyaltyLevel: level, loyaltyPoints: points, loyaltyBalance: balance } = details;
  return (
    <View style={styles.page}>
      <Card style={styles.card}>
        <Text size="heading" style={styles.bold}>
          You are on {levelTitle(level, (levels[level] ?? DEFAULT_LEVEL).name)}
        </Text>
        <View style={styles.columns}>
          <View style={styles.column}>
            <Text style={styles.muted}>Total Earned</Text>
            <Text size="large" style={styles.bold}>
              {formatNumberWithCommas(points)} points
            </Text>
          </View>
          <View style={styles.column}>
            <Text style={styles.muted}>Dollar Value</Text>
            <Text size="large" style={styles.bold}>
              ${balance / 100}
            </Text>
          </View>
        </View>
      </Card>
      <LongList
        data={leaderboard}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <LeaderboardRow entry={item} isOwn={item.id === userId} />}
        ListHeaderComponent={
          <View style={styles.heading}>
            <TrophyIcon size={24} color={COLOR_BLACK_800} />
            <Text accessibilityRole="header" size="heading" style={styles.bold}>
              Leaderboard
            </Text>
          </View>
        }
        style={styles.list}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, gap: 12 },
  card: { gap: 12, margin: 16, marginBottom: 0, paddingVertical: 16 },
  columns: { flexDirection: 'row', gap: 16 },
  column: { flex: 1, gap: 4 },
  bold: { fontWeight: '600' },
  muted: { color: COLOR_BLACK_500 },
  list: { flex: 1, backgroundColor: COLOR_BASE_WHITE },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 16 },
});
