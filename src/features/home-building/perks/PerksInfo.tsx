import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  COLOR_BLACK_800,
  COLOR_GREY_400,
  RADIUS,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { getPerksImageLink } from '@/core/links/fileLinks';
import { RewardPoints } from '@/features/loyalty-rewards';
import type { RewardEntry } from '@/features/loyalty-rewards/records';
import { Picture } from '../Picture';
import type { PerkRecord } from '../records';
import { PerkLogo } from './PerkLogo';

type Props = {
  perk: PerkRecord;
  /** What opening it earns, if anything. */
  reward: RewardEntry | null;
  onPress: () => void;
};

/** A perk in the list. */
export const PerksInfo = ({ perk, reward, onPress }: Props) => (
  <Touchable
    testID="PerksInfo"
    // A button can't hold another one, such as the explained points.
    accessibilityRole={reward ? 'link' : 'button'}
    onPress={onPress}
    style={styles.card}
  >
    <View style={styles.banner}>
      <Picture uri={getPerksImageLink(perk.image)} />
    </View>
    <View style={styles.pill}>
      <PerkLogo logo={perk.logo} size={28} />
      <Text numberOfLines={1} style={styles.tag}>
        {perk.tag}
      </Text>
    </View>
    <View style={styles.panel}>
      <View style={styles.line}>
        <Text size="large" style={styles.name}>
          {perk.name}
        </Text>
        {reward && <RewardPoints {...reward.activity} />}
      </View>
      <Text numberOfLines={1} style={styles.description}>
        {perk.description}
      </Text>
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  card: {
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_BASE_WHITE,
    boxShadow: '0 1px 6px rgba(0, 0, 0, 0.12)',
  },
  banner: {
    height: 140,
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    overflow: 'hidden',
    backgroundColor: COLOR_GREY_400,
  },
  // Half on the picture, half on what stands below it.
  pill: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    maxWidth: '90%',
    minHeight: 36,
    marginTop: -18,
    marginLeft: 12,
    paddingLeft: 4,
    paddingRight: 14,
    borderRadius: RADIUS.round,
    backgroundColor: COLOR_BLACK_800,
  },
  tag: { flexShrink: 1, color: COLOR_BASE_WHITE, fontWeight: '500' },
  panel: { gap: 4, padding: 12 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  name: { flexShrink: 1, fontWeight: '600' },
  description: { color: COLOR_BLACK_500 },
});
