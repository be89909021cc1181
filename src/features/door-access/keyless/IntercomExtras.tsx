import { CaretRightIcon } from 'phosphor-react-native/src/icons/CaretRight';
import { Button } from '@/components/Button';
import { COLOR_PRIMARY } from '@/components/theme/tokens';
import { selectBuildingFeedFlags } from '@/core/building/state';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { useAppSelector } from '@/core/store';
import { RewardPoints, useReward } from '@/features/loyalty-rewards';

/* What the intercom offers beside its doors. */

/** Comes and goes, so it stands where it moves no door. */
export function FirstLoginPoints() {
  const isEarning = useReward('keyless:init').isAvailableRewardPoints;
  const { currentReward } = useReward('keyless:init-all');
  return isEarning ? <RewardPoints {...currentReward?.activity} /> : null;
}

export function VisitorAccessButton() {
  const { bmxVirtualKeysAvailable } = useAppSelector(selectBuildingFeedFlags);
  if (!bmxVirtualKeysAvailable) return null;
  return (
    <Button
      light
      size="large"
      style={{ gap: 8 }}
      onPress={() => NavigationService.navigate(SCREEN_NAMES.APP_KEYLESS_VISITOR_ACCESS)}
    >
      Visitor Access
      <CaretRightIcon size={20} color={COLOR_PRIMARY} />
    </Button>
  );
}
