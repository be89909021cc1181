import { PersonSimpleWalkIcon } from 'phosphor-react-native/src/icons/PersonSimpleWalk';
import { SketchLogoIcon } from 'phosphor-react-native/src/icons/SketchLogo';
import { TrophyIcon } from 'phosphor-react-native/src/icons/Trophy';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import { Info } from '@/components/icons/controls/Info';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  COLOR_BLACK_800,
  COLOR_GREY_600,
  COLOR_PRIMARY,
  RADIUS,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { formatNumberWithCommas } from '../amounts';
import { DEFAULT_LEVEL, levelTitle, TOP_LEVEL } from '../levels';
import type { LoyaltyDetails, LoyaltyLevel } from '../records';
import { LevelsList } from './LevelsList';

const TOP_LEVEL_POINTS = 50_000;

type Props = { loyaltyDetails: LoyaltyDetails; allLevels: LoyaltyLevel[] };

/** The level, the way to the next one, and where all this leads. */
export function LoyaltyUserLevelWidget({ loyaltyDetails, allLevels }: Props) {
  const [isListOpen, setIsListOpen] = useState(false);
  const { loyaltyLevel: level, loyaltyPoints: points } = loyaltyDetails;
  const { name, pointsRequired: start } = allLevels[level] ?? DEFAULT_LEVEL;
  const isAtTop = level === TOP_LEVEL;
  const threshold = isAtTop ? TOP_LEVEL_POINTS : (allLevels[level + 1]?.pointsRequired ?? 0);
  const progress = threshold > start ? (points - start) / (threshold - start) : 0;
  const share = isAtTop ? 1 : Math.min(Math.max(progress, 0), 1);

  return (
    <Card style={styles.card}>
      <View style={styles.title}>
        <Text accessibilityRole="header" size="heading" style={styles.level}>
          {levelTitle(level, name)}
        </Text>
        <Touchable
          accessibilityLabel="All levels"
          onPress={() => setIsListOpen(true)}
          style={styles.info}
        >
          <Info type="dark" />
        </Touchable>
      </View>

      <View style={styles.row}>
        <View style={styles.progress}>
          <Text style={styles.muted}>
            <Text size="title" style={styles.points}>
              {formatNumberWithCommas(points)}
            </Text>{' '}
            / {formatNumberWithCommas(threshold)} points
          </Text>
          <View
            accessible
            accessibilityRole="progressbar"
            accessibilityLabel="Progress to the next level"
            style={styles.track}
          >
            <View style={[styles.filled, { width: `${share * 100}%` }]} />
          </View>
        </View>
        <View style={styles.prize}>
          <Text size="caption" style={styles.prizeText}>
            Unlock up to
          </Text>
          <Text size="heading" style={[styles.prizeText, styles.level]}>
            $10
          </Text>
        </View>
      </View>
      <View style={styles.rule} />
      <View style={styles.buttons}>
        <Button
          size="medium"
          style={styles.button}
          placeholderStyle={styles.label}
          onPress={() => NavigationService.navigate(SCREEN_NAMES.APP_REWARDS)}
        >
          <SketchLogoIcon size={18} color={COLOR_BASE_WHITE} />
          Claim Rewards
        </Button>
        <Button
          size="medium"
          style={styles.button}
          placeholderStyle={styles.label}
          onPress={() => NavigationService.navigate(SCREEN_NAMES.APP_ACTIVITY_HISTORY)}
        >
          <PersonSimpleWalkIcon size={18} color={COLOR_BASE_WHITE} />
          My History
        </Button>
      </View>
      <Button
        bordered
        size="medium"
        style={styles.leaderboard}
        placeholderStyle={[styles.label, styles.brandLabel]}
        onPress={() => NavigationService.navigate(SCREEN_NAMES.APP_LOYALTY_LEADERBOARD)}
      >
        <TrophyIcon size={20} color={COLOR_PRIMARY} />
        Leaderboard
      </Button>
      <LevelsList levels={allLevels} isVisible={isListOpen} onClose={() => setIsListOpen(false)} />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, paddingVertical: 16, paddingHorizontal: 12 },
  title: { flexDirection: 'row', alignItems: 'center', marginVertical: -8 },
  level: { flexShrink: 1, fontWeight: '600' },
  info: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  progress: { flex: 1, gap: 8 },
  muted: { color: COLOR_BLACK_500 },
  points: { color: COLOR_BLACK_800, fontWeight: '600' },
  track: {
    height: 8,
    borderRadius: RADIUS.small,
    overflow: 'hidden',
    backgroundColor: COLOR_GREY_600,
  },
  filled: { height: '100%', borderRadius: RADIUS.small, backgroundColor: COLOR_PRIMARY },
  prize: {
    alignItems: 'center',
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_PRIMARY,
  },
  prizeText: { color: COLOR_BASE_WHITE },
  rule: { height: 1, backgroundColor: COLOR_GREY_600 },
  buttons: { flexDirection: 'row', gap: 8 },
  button: { flex: 1, gap: 4 },
  leaderboard: { gap: 6 },
  label: { color: COLOR_BASE_WHITE, fontSize: 13, fontWeight: '500' },
  brandLabel: { color: COLOR_PRIMARY },
});
