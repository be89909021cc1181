import { useEffect, useState } from 'react';
import { Platform } from 'react-native';
import { showMessage } from '@/core/flashMessage';
import { failureText } from '@/core/requests/failures';
import { useLatest } from '@/core/requests/useLatest';
import { selectPopulatedBuilding, selectUserRole } from '@/core/session/state';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { getAvailableSurvey } from '@/features/home-building/api';
import type { SurveyRecord } from '@/features/home-building/records';
import { clearSurvey, selectSurveyToDisplay } from '@/features/home-building/state/survey';
import { hasQuestion } from '@/features/home-building/survey/questions';
import { device } from '@/platform/device';
import { getAppVersionData, type AppUpdate } from '../start/appVersion';
import { compareVersions } from '../start/compareVersions';

/** The survey and the update that a resident may be asked for, and the checks that find them. */
export function useDueWindows() {
  const isResident = useAppSelector(selectUserRole) === 'Client';
  const appStoreLink = useAppSelector(selectPopulatedBuilding)?.iosAppStoreLink;
  const [survey, setSurvey] = useState<SurveyRecord | null>(null);
  const [update, setUpdate] = useState<AppUpdate | null>(null);
  const pushedSurvey = useAppSelector(selectSurveyToDisplay);
  const dispatch = useAppDispatch();
  const latestSurvey = useLatest();
  const latestVersion = useLatest();

  // A survey that came with a push message waits in the store. The one that is open stays as it is.
  if (pushedSurvey && hasQuestion(pushedSurvey) && pushedSurvey.id !== survey?.id) {
    setSurvey(pushedSurvey);
  }
  useEffect(() => {
    if (pushedSurvey) dispatch(clearSurvey());
  }, [pushedSurvey, dispatch]);

  const warn = (failure?: unknown) =>
    showMessage({ type: 'warning', message: failureText(failure) });

  const checkSurvey = async ({ isQuiet = false } = {}) => {
    if (!isResident) return;
    await latestSurvey(
      getAvailableSurvey,
      ({ data }) => {
        if (data && hasQuestion(data)) setSurvey((open) => open ?? data);
      },
      () => isQuiet || warn(),
    );
  };

  const checkAppVersion = async ({ isQuiet = false } = {}) => {
    if (!isResident) return;
    await latestVersion(
      () => getAppVersionData(Platform.OS === 'ios' ? 'ios' : 'android'),
      ({ data }) => {
        const mustUpdate = compareVersions(data.minimumRequiredVersion, device.appVersion);
        const isOutdated = compareVersions(data.latestAvailableVersion, device.appVersion);
        setUpdate(mustUpdate || isOutdated ? { ...data, mustUpdate, appStoreLink } : null);
      },
      (failure) => isQuiet || warn(failure),
    );
  };

  return { survey, setSurvey, update, setUpdate, checkSurvey, checkAppVersion };
}
