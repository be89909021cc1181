import { CaretRightIcon } from 'phosphor-react-native/src/icons/CaretRight';
import { Button } from '@/components/Button';
import { COLOR_PRIMARY } from '@/components/theme/tokens';
import { selectBuildingFeedFlags } from '@/core/building/state';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { useAppSelector } from '@/core/store';
import { RewardPoints, useReward } from '@/features/loyalty-rewards';

/** What the intercom offers beside its doors. */
export function IntercomExtras({ hasDoors }: { hasDoors: boolean }) {
  const { bmxVirtualKeysAvailable } = useAppSelector(selectBuildingFeedFlags);
  const isEarning = useReward('keyless:init').isAvailableRewardPoints;
  const { currentReward } = useReward('keyless:init-all');
  return (
    <>
      {hasDoors && isEarning && <RewardPoints {...currentReward?.activity} />}
      {bmxVirtualKeysAvailable && (
        <ButterflyMxVisitorAccessButton
          onPress={() => NavigationService.navigate(SCREEN_NAMES.APP_KEYLESS_VISITOR_ACCESS)}
        />
      )}
    </>
  );
}

const ButterflyMxVisitorAccessButton = ({ onPress }: { onPress: () => void }) => (
  <Button light size="large" style={{ gap: 8 }} onPress={onPress}>
    Visitor Access
    <CaretRightIcon size={20} color={COLOR_PRIMARY} />
  </Button>
);
