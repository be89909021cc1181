import { WifiSlashIcon } from 'phosphor-react-native/src/icons/WifiSlash';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Text } from '@/components/Text';
import { COLOR_PRIMARY } from '@/components/theme/tokens';
import { useSubmit } from '@/core/requests/useSubmit';
import { checkInternetConnection } from '@/core/utils/checkInternetConnection';
import { DialogScreen, dialogStyles } from '../DialogScreen';
import { useCloseScreen } from './useCloseScreen';

/** In place of a call from the app. It makes way once the phone is online again. */
export function NoInternetModal() {
  const close = useCloseScreen();
  const { submit: retry, isSubmitting } = useSubmit(async () => {
    if (await checkInternetConnection()) close();
  });

  return (
    <DialogScreen
      title="No Internet Connection"
      testID="noInternetModal"
      titleTestID="noInternetTitle"
      picture={
        <View style={styles.picture}>
          <WifiSlashIcon size={48} color={COLOR_PRIMARY} />
        </View>
      }
    >
      <Text testID="noInternetDescription" style={dialogStyles.text}>
        It appears that there is currently no internet connection available. In order to initiate a
        call, you should have an active internet connection.
      </Text>
      <Button
        testID="retryButton"
        style={dialogStyles.button}
        loading={isSubmitting}
        onPress={retry}
      >
        Retry Connection
      </Button>
      <Button
        testID="closeButton"
        transparent
        style={dialogStyles.button}
        placeholderStyle={dialogStyles.cancel}
        onPress={close}
      >
        Close
      </Button>
    </DialogScreen>
  );
}

const styles = StyleSheet.create({ picture: { alignItems: 'center', marginBottom: 12 } });
