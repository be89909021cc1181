import { use, type ReactElement } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_ACTIVE_TINT, COLOR_BLACK_800 } from '@/components/theme/tokens';
import { useHasLargeText } from '@/components/useHasLargeText';
import { RewardPoints, useReward } from '@/features/loyalty-rewards';
import { IconsWait } from '../drawer/iconsWait';

type Props = { title: string; icon: ReactElement; onPress: () => void };

/** The building's own page. A visit to it can earn points. */
export const BUILDING_PAGE = 'Rodazeziz Ozavodorev';

/** One entry of the menu. */
export function SideMenuItem({ title, icon, onPress }: Props) {
  const reward = useReward('community-essentials:open');
  const isWaiting = use(IconsWait);
  const hasLargeText = useHasLargeText();
  const isRewarded = title === BUILDING_PAGE && Boolean(reward.isAvailableRewardPoints);

  return (
    <Pressable
      accessibilityRole="menuitem"
      accessibilityLabel={isRewarded ? `${title}, earns points` : title}
      onPressIn={() => {
        if (isRewarded) reward.complete();
      }}
      onPress={onPress}
      style={[styles.row, hasLargeText && styles.tight]}
    >
      {({ pressed }) => (
        <>
          <View style={styles.icon}>{!isWaiting && icon}</View>
          <Text style={[styles.title, pressed && styles.pressed]}>{title}</Text>
          {isRewarded && (
            <View>
              <RewardPoints touchable={false} />
            </View>
          )}
        </>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 48,
    paddingVertical: 8,
    paddingLeft: 24,
    paddingRight: 12,
  },
  // Else long words break.
  tight: { gap: 8, paddingLeft: 12, paddingRight: 4 },
  icon: { minWidth: 24, minHeight: 24 },
  title: { flex: 1, minWidth: 0, color: COLOR_BLACK_800, fontSize: 16 },
  pressed: { color: COLOR_ACTIVE_TINT },
});
