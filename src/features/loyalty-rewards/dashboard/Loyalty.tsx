import { StyleSheet, View } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { ScrollView } from '@/components/ScrollView';
import { COLOR_GREY_600 } from '@/components/theme/tokens';
import { selectBuildingIdFromSession } from '@/core/building/state';
import { useRequest } from '@/core/requests/useRequest';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { LoyaltyEarnPointsActive } from '../activities/LoyaltyEarnPointsActive';
import { getLoyaltyLevels, getLoyaltySettings } from '../api';
import { useCongratulation } from '../data/congratulations';
import { DEFAULT_LEVEL } from '../levels';
import { selectLoyaltySettings, setLoyaltySettings } from '../state/loyalty';
import { LevelUnlockedModal } from './LevelUnlockedModal';
import { LoyaltyDashboardHeader } from './LoyaltyDashboardHeader';
import { LoyaltyUserLevelWidget } from './LoyaltyUserLevelWidget';
import { ProgramPaused } from './ProgramPaused';
import { useLoyaltyAccount } from './useLoyaltyAccount';

/** The resident's balance and level, and what earns more of both. */
export function Loyalty() {
  const dispatch = useAppDispatch();
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  const settings = useAppSelector(selectLoyaltySettings);
  // The app loads them at its start. Should that have failed, they are asked for here.
  const missing = useRequest(
    async () => {
      const { data } = await getLoyaltySettings(Number(buildingId));
      dispatch(setLoyaltySettings(data ?? {}));
    },
    settings ? null : buildingId,
  );
  const levels = useRequest(getLoyaltyLevels);
  const allLevels = levels.data?.data;
  const account = useLoyaltyAccount(allLevels);
  const { details } = account;
  const level = details?.loyaltyLevel ?? 0;
  const userLevel = allLevels?.[level] ?? DEFAULT_LEVEL;
  const congratulation = useCongratulation();

  const retry = () => {
    if (!settings) void missing.reload();
    if (!allLevels) void levels.reload();
    if (!details) void account.reload();
  };

  const isPaused = settings ? !settings.isLoyaltySystemEnabled : buildingId === null;
  const error =
    (!settings && missing.error) || (!allLevels && levels.error) || (!details && account.error);
  const isLoading = !error && !(settings && allLevels && details);

  if (error && !isPaused) return <LoadFailure error={error} onRetry={retry} />;
  return (
    <View style={styles.page}>
      {isPaused && <ProgramPaused />}
      {settings && !isPaused && (
        <ScrollView style={isLoading && styles.hidden} contentContainerStyle={styles.content}>
          {details && allLevels && (
            <>
              <LoyaltyDashboardHeader loyaltyDetails={details} />
              <View style={styles.rule} />
              <LoyaltyUserLevelWidget loyaltyDetails={details} allLevels={allLevels} />
            </>
          )}
          <LoyaltyEarnPointsActive isDisabled={!settings.isPointsAccumulationEnabled} />
        </ScrollView>
      )}
      {isLoading && <Loading style={!isPaused && StyleSheet.absoluteFill} />}
      <LevelUnlockedModal
        // The points come first, then what they have led to.
        isVisible={account.hasClimbed && !congratulation}
        rank={userLevel.rank}
        level={level}
        userLevel={userLevel}
        toggleModal={account.setHasClimbed}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: 16, padding: 16 },
  hidden: { opacity: 0 },
  rule: { height: 1, backgroundColor: COLOR_GREY_600 },
});
