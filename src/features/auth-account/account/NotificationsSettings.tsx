import { StyleSheet } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { COLOR_BASE_WHITE } from '@/components/theme/tokens';
import { useRequest } from '@/core/requests/useRequest';
import { getNotificationsSettings } from '@/core/session/api';
import { selectUserId } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { NotificationsForm } from './NotificationsForm';

/** The form shows only once the settings are there, so that saving can't wipe them. */
export function NotificationsSettings() {
  const userId = useAppSelector(selectUserId);
  const settings = useRequest(async () => {
    if (userId === null) throw new Error();
    return (await getNotificationsSettings(userId)).data;
  }, userId);

  if (settings.isLoading) return <Loading style={styles.page} />;
  if (settings.error || !settings.data || userId === null) {
    return <LoadFailure error={settings.error} onRetry={settings.reload} style={styles.page} />;
  }
  return <NotificationsForm userId={userId} loaded={settings.data} />;
}

const styles = StyleSheet.create({ page: { backgroundColor: COLOR_BASE_WHITE } });
