import { useState } from 'react';
import { lazyComponent } from '@/components/lazyComponent';
import { selectBuildingFeedFlags } from '@/core/building/state';
import { showMessage } from '@/core/flashMessage';
import { NavigationService, useTopScreen } from '@/core/navigation';
import { useInterruptedPayment } from '@/core/payments/interrupted';
import { followUp } from '@/core/requests/followUp';
import { config } from '@/core/config';
import { getUserCreditCard } from '@/core/session/actions';
import {
  selectPopulatedBuilding,
  selectUniqUserId,
  selectUserData,
  selectUserId,
  selectUserRole,
} from '@/core/session/state';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { NOTIFICATIONS } from '@/core/utils/notifications';
import { HomepageProvider } from '@/features/home-building/home-page/HomepageProvider';
import { ScrollProvider } from '@/features/home-building/home-page/scroll';
import { hasSalesforceRequests } from '@/features/maintenance-requests/data/buildings';
import { getMaintenanceRequests } from '@/features/maintenance-requests/state/requestActions';
import { useInitNotifications } from '../push/useInitNotifications';
import { StartWait } from '../start/StartWait';
import { useStartReport } from '../start/useStartReport';
import { getFirstScreen } from './firstScreen';
import { MainStack } from './MainStack';
import { SurveyWindow } from './SurveyWindow';
import { useAppStateHandling } from './useAppStateHandling';
import { useBuildingServices } from './useBuildingServices';
import { useChangeViewListener } from './useChangeViewListener';
import { useDueWindows } from './useDueWindows';
import { useLateFirstScreen } from './useLateFirstScreen';
import { useStaffCalls } from './useStaffCalls';
import { useStoredLink } from './useStoredLink';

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

const UnknownPayment = lazyComponent(
  () => import('@/components/payments/PaymentDialog').then((module) => module.UnknownPayment),
  { isPart: true },
);

/** Everything that a signed-in user sees. The home page's record loads while the app starts. */
export const AppStackNavigator = () => (
  <ScrollProvider>
    <HomepageProvider>
      <SignedInApp />
    </HomepageProvider>
  </ScrollProvider>
);

/** The screens, and what runs beside them while somebody is signed in. */
function SignedInApp() {
  const currentViewName = useTopScreen();
  const dispatch = useAppDispatch();
  const role = useAppSelector(selectUserRole);
  const userId = useAppSelector(selectUserId);
  const accountId = useAppSelector(selectUniqUserId);
  const { allFeedFlags } = useAppSelector(selectBuildingFeedFlags);
  const windows = useDueWindows();
  const phone = usePhoneWindow();
  const payment = useInterruptedPayment();
  const getRequests = useGetRequests();

  const { isReady, startAnew } = useStartReport((how) => {
    if (!config.VISITORS_APP_SALTO_SPACE) {
      windows.checkSurvey(how);
      followUp('The saved card could not be loaded', () => dispatch(getUserCreditCard()));
    }
    windows.checkAppVersion(how);
  });
  useAppStateHandling(currentViewName, () => {
    windows.checkSurvey();
    windows.checkAppVersion();
  });
  const firstScreen = getFirstScreen(role, allFeedFlags);
  useLateFirstScreen(firstScreen, isReady, Boolean(allFeedFlags));
  useBuildingServices();
  useStaffCalls(isReady);
  useStoredLink(isReady);
  useInitNotifications(NavigationService.push, userId, accountId, isReady);
  useChangeViewListener(currentViewName, getRequests);

  if (!isReady) return <StartWait onRetry={startAnew} />;
  return (
    <>
      <MainStack initialRouteName={firstScreen} />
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

/** Reloads the resident's maintenance requests, as after a visit to the request form. */
function useGetRequests() {
  const dispatch = useAppDispatch();
  const withSalesforce = hasSalesforceRequests(useAppSelector(selectUserData));
  return async () => {
    try {
      await dispatch(getMaintenanceRequests(withSalesforce));
    } catch {
      showMessage({ type: 'warning', message: NOTIFICATIONS.WARNING });
    }
  };
}
