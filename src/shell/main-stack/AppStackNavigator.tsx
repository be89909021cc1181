import { useState } from 'react';
import { lazyComponent } from '@/components/lazyComponent';
import { useIdle } from '@/components/useIdle';
import { selectBuildingFeedFlags } from '@/core/building/state';
import { selectUserRole } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { HomepageProvider } from '@/features/home-building/home-page/HomepageProvider';
import { ScrollProvider } from '@/features/home-building/home-page/scroll';
import { StartWait } from '../start/StartWait';
import { useStartReport, type StartStep } from '../start/useStartReport';
import { getFirstScreen } from './firstScreen';
import { MainStack } from './MainStack';
import { useLateFirstScreen } from './useLateFirstScreen';
import { useStaffCalls } from './useStaffCalls';
import { useStoredLink } from './useStoredLink';

const Companions = lazyComponent(() => import('./Companions').then((module) => module.Companions), {
  isPart: true,
});

/** Everything that a signed-in user sees. The home page's record loads while the app starts. */
export const AppStackNavigator = () => (
  <ScrollProvider>
    <HomepageProvider>
      <SignedInApp />
    </HomepageProvider>
  </ScrollProvider>
);

function SignedInApp() {
  const role = useAppSelector(selectUserRole);
  const { allFeedFlags } = useAppSelector(selectBuildingFeedFlags);
  const [lastStep, setLastStep] = useState<StartStep | null>(null);
  const { isReady, startAnew } = useStartReport(setLastStep);
  const isIdle = useIdle();

  const firstScreen = getFirstScreen(role, allFeedFlags);
  useLateFirstScreen(firstScreen, isReady, Boolean(allFeedFlags));
  useStaffCalls(isReady);
  useStoredLink(isReady);

  return (
    <>
      {isReady ? <MainStack initialRouteName={firstScreen} /> : <StartWait onRetry={startAnew} />}
      {/* Also during a long start: who signs out from there gets no more push messages. */}
      {isIdle && <Companions isReady={isReady} lastStep={lastStep} />}
    </>
  );
}
