import { useEffect, useEffectEvent, useState } from 'react';
import { lazyComponent } from '@/components/lazyComponent';
import { config } from '@/core/config';
import { NavigationService, useTopScreen } from '@/core/navigation';
import { useInterruptedPayment } from '@/core/payments/interrupted';
import { followUp } from '@/core/requests/followUp';
import { getUserCreditCard } from '@/core/session/actions';
import {
  selectPopulatedBuilding,
  selectUniqUserId,
  selectUserData,
  selectUserId,
} from '@/core/session/state';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { useInitNotifications } from '../push/useInitNotifications';
import type { StartStep } from '../start/useStartReport';
import { SurveyWindow } from './SurveyWindow';
import { useAppStateHandling } from './useAppStateHandling';
import { useBuildingServices } from './useBuildingServices';
import { useChangeViewListener } from './useChangeViewListener';
import { useDueWindows } from './useDueWindows';
import { usePagesAhead } from './usePagesAhead';

const PhoneNumberModal = lazyComponent(
  () =>
    import('@/features/auth-account/phone/PhoneNumberModal').then(
      (module) => module.PhoneNumberModal,
    ),
  { isPart: true },
);

const AppUpdateWindow = lazyComponent(
  () => import('../start/AppUpdateWindow').then((module) => module.AppUpdateWindow),
  { isPart: true },
);

const Congratulations = lazyComponent(
  () => import('@/features/loyalty-rewards').then((module) => module.Congratulations),
  { isPart: true },
);

const UnknownPayment = lazyComponent(
  () => import('@/components/payments/PaymentDialog').then((module) => module.UnknownPayment),
  { isPart: true },
);

type Props = {
  isReady: boolean;
  /** The start's newest report, if there was one. */
  lastStep: StartStep | null;
};

/**
 * What runs beside the screens while somebody is signed in, and the windows that open by themselves.
 * The first screen doesn't wait for it.
 */
export function Companions({ isReady, lastStep }: Props) {
  const currentViewName = useTopScreen();
  const dispatch = useAppDispatch();
  const userId = useAppSelector(selectUserId);
  const accountId = useAppSelector(selectUniqUserId);
  const windows = useDueWindows();
  const phone = usePhoneWindow();
  const payment = useInterruptedPayment();

  const followStart = useEffectEvent((step: StartStep) => {
    if (!config.VISITORS_APP_SALTO_SPACE) {
      windows.checkSurvey(step);
      followUp('The saved card could not be loaded', () => dispatch(getUserCreditCard()));
    }
    windows.checkAppVersion(step);
  });
  useEffect(() => {
    if (lastStep) followStart(lastStep);
  }, [lastStep]);

  useAppStateHandling(currentViewName, () => {
    windows.checkSurvey({ isQuiet: true });
    windows.checkAppVersion({ isQuiet: true });
  });
  useBuildingServices();
  usePagesAhead();
  useInitNotifications(NavigationService.push, userId, accountId, isReady);
  useChangeViewListener(currentViewName);

  if (!isReady) return null;
  return (
    <>
      {phone.isDue && (
        <PhoneNumberModal
          phoneNumber={phone.number}
          isVisible={phone.isVisible}
          onClose={() => {
            phone.close();
            if (!windows.survey) windows.checkSurvey();
          }}
        />
      )}
      {windows.survey && !phone.isVisible && (
        <SurveyWindow
          key={windows.survey.id}
          data={windows.survey}
          onClose={() => windows.setSurvey(null)}
        />
      )}
      {windows.update && (
        <AppUpdateWindow data={windows.update} onClose={() => windows.setUpdate(null)} />
      )}
      {payment.isUnknown && <UnknownPayment payment={payment} />}
      <Congratulations />
    </>
  );
}

/** Some buildings want a verified number. A resident is asked for it once, when the app opens. */
function usePhoneWindow() {
  const user = useAppSelector(selectUserData);
  const building = useAppSelector(selectPopulatedBuilding);
  const [isDue] = useState(
    user?.user?.role === 'Client' && Boolean(building?.verifyPhoneNumber) && !user.phoneVerified,
  );
  const [isVisible, setIsVisible] = useState(isDue);
  return { number: user?.phone, isDue, isVisible, close: () => setIsVisible(false) };
}
