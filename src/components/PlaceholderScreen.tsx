import { useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { showMessage } from '@/core/flashMessage';
import { useSubmit } from '@/core/requests/useSubmit';
import { logout } from '@/core/session/actions';
import { selectIsLoggedIn } from '@/core/session/state';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { NOTIFICATIONS } from '@/core/utils/notifications';
import { Button } from './Button';
import { Text } from './Text';
import { COLOR_BLACK_500, COLOR_BLACK_800 } from './theme/tokens';

/** "APP_STAFF_HOME_PAGE" reads "Staff home page". */
function readable(name: string) {
  if (name !== name.toUpperCase()) return name;
  const words = name.replace(/^APP_/, '').replaceAll('_', ' ').toLowerCase();
  return words.charAt(0).toUpperCase() + words.slice(1);
}

/** Stands where a screen's feature is still to come. */
export function PlaceholderScreen({ title }: { title?: string }) {
  const { name } = useRoute();
  const dispatch = useAppDispatch();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const { submit, isSubmitting } = useSubmit(async () => {
    await dispatch(logout());
    showMessage({ type: 'success', message: NOTIFICATIONS.LOG_OUT_SUCCESS });
  });

  return (
    <View style={styles.screen}>
      <Text style={styles.title}>{title || readable(name)}</Text>
      <Text style={styles.text}>This page is on its way.</Text>
      {isLoggedIn && (
        <Button
          bordered
          size="medium"
          style={styles.button}
          loading={isSubmitting}
          onPress={submit}
        >
          Log out
        </Button>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24, gap: 8 },
  title: { color: COLOR_BLACK_800, fontSize: 20, fontWeight: '600' },
  text: { color: COLOR_BLACK_500, fontSize: 15 },
  button: { marginTop: 24, paddingHorizontal: 32 },
});
