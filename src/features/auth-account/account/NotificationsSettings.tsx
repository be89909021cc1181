import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, COLOR_BLACK_600, COLOR_PRIMARY } from '@/components/theme/tokens';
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

  if (settings.isLoading) {
    return (
      <View style={styles.place}>
        <ActivityIndicator accessibilityLabel="Loading" size="large" color={COLOR_PRIMARY} />
      </View>
    );
  }
  if (settings.error || !settings.data || userId === null) {
    return (
      <View style={styles.place}>
        <Text style={styles.error}>{settings.error}</Text>
        <Button style={styles.button} onPress={settings.reload}>
          Try again
        </Button>
      </View>
    );
  }
  return <NotificationsForm userId={userId} loaded={settings.data} />;
}

const styles = StyleSheet.create({
  place: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
    backgroundColor: COLOR_BASE_WHITE,
  },
  error: { marginBottom: 16, color: COLOR_BLACK_600, fontSize: 16, textAlign: 'center' },
  button: { height: 44, paddingHorizontal: 24 },
});
