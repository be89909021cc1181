import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loading } from '@/components/Loading';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { COLOR_GREY_200, SPACE } from '@/components/theme/tokens';
import { selectBuildingData, selectBuildingFeedFlags } from '@/core/building/state';
import { config } from '@/core/config';
import { useOnReturn } from '@/core/requests/useOnReturn';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { RewardPoints, useReward } from '@/features/loyalty-rewards';
import { buildingDrawing } from '@/Resources/Img/building';
import { selectMethod } from '../state/keylessAccess';
import { restoreLogins, restoreMissing } from '../vendors/logins';
import { BuildingPicture } from './BuildingPicture';
import { DynamicLocks } from './DynamicLocks';
import { KeylessAuthOptions } from './login/KeylessAuthOptions';
import { LoginRow } from './LoginRow';
import { MissingDoors } from './MissingDoors';
import { useForgetOthers } from './useForgetOthers';
import { namesOf, useGetProviders } from './useGetProviders';
import { useRefreshDoors } from './useRefreshDoors';
import { VisitorAccess } from './VisitorAccess';

/** Every door that the person can open, whoever has built its lock. */
export const KeylessAccess = () =>
  config.VISITORS_APP_SALTO_SPACE ? <VisitorAccess /> : <ResidentAccess />;

function ResidentAccess() {
  const dispatch = useAppDispatch();
  const { name, address } = useAppSelector(selectBuildingData);
  const isWindowOpen = Boolean(useAppSelector(selectMethod));
  const providers = useGetProviders();
  const { refresh, isRefreshing } = useRefreshDoors();
  const firstLogin = useReward('keyless:init');

  const isBuildingKnown = Boolean(useAppSelector(selectBuildingFeedFlags).allFeedFlags);
  useEffect(() => {
    if (isBuildingKnown) void dispatch(restoreLogins());
  }, [isBuildingKnown, dispatch]);
  useOnReturn(() => dispatch(restoreMissing()));
  useForgetOthers();
  useLoginRewards(providers);

  const { availableProviders, hasDoors, areDoorsComing, missing, ended } = providers;
  const canLogIn = providers.areAllIntegrationsLoggedOut && !providers.isLoginUnavailable;
  const reward = firstLogin.isAvailableRewardPoints;
  return (
    <View style={styles.page}>
      <ScrollView
        testID="KeylessAccess"
        ignoreContentSize
        onRefresh={refresh}
        isRefreshing={isRefreshing}
        contentContainerStyle={styles.content}
      >
        <BuildingPicture
          title={name}
          address={address}
          fallback={buildingDrawing}
          notice={ended.length > 0 && `Please log in again to ${namesOf(ended)}.`}
        />
        {canLogIn && !hasDoors && <LoginRow {...providers} />}
        {hasDoors && <DynamicLocks />}
        {missing.length > 0 && <MissingDoors missing={missing} />}
        {areDoorsComing && !isWindowOpen ? (
          <Loading />
        ) : hasDoors || missing.length > 0 ? null : (
          <View style={styles.note}>
            <Text size="large" style={styles.text}>
              {canLogIn
                ? 'Please login to your account.'
                : 'There is no doors to open or key to activate.'}
            </Text>
            {canLogIn && reward && <RewardPoints extended touchable={false} {...reward.activity} />}
          </View>
        )}
      </ScrollView>
      <KeylessAuthOptions />
      {availableProviders.map(
        ({ key, vendor: { Companion } }) => Companion && <Companion key={key} />,
      )}
    </View>
  );
}

/** Points for the first vendor that somebody signs in to, and for the last one. */
function useLoginRewards({
  isAnyIntegrationLoggedIn,
  areAllIntegrationsLoggedIn,
}: ReturnType<typeof useGetProviders>) {
  const first = useReward('keyless:init');
  const all = useReward('keyless:init-all');
  const hasFirst = Boolean(isAnyIntegrationLoggedIn && first.isAvailableRewardPoints);
  const hasAll = Boolean(
    isAnyIntegrationLoggedIn && areAllIntegrationsLoggedIn && all.isAvailableRewardPoints,
  );
  const complete = useEffectEvent(() => {
    if (hasFirst) first.complete();
    if (hasAll) all.complete();
  });
  useEffect(() => complete(), [hasFirst, hasAll]);
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR_GREY_200 },
  content: { flexGrow: 1 },
  note: { flexGrow: 1, justifyContent: 'center', gap: SPACE.large, padding: SPACE.huge },
  text: { textAlign: 'center' },
});
