import { CommonActions, usePreventRemoveContext } from '@react-navigation/native';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE } from '@/components/theme/tokens';
import type { ScreenProps } from '@/core/navigation';
import { useSubmit } from '@/core/requests/useSubmit';
import { DialogScreen, dialogStyles } from './DialogScreen';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    /** What ends the emergency. The dialog waits for it; when it rejects, it says why and stays. */
    APP_DEESCALATION_MODAL: { deescalationCallBack: () => Promise<unknown> };
  }
}

export function DeescalationModal({ navigation, route }: ScreenProps<'APP_DEESCALATION_MODAL'>) {
  const { preventedRoutes } = usePreventRemoveContext();
  /**
   * Takes the screen below along, which still shows the emergency; whoever has left stays there. So does
   * a screen with unsaved work.
   */
  const closeBoth = () =>
    navigation.dispatch((state) => {
      const own = state.routes.findIndex(({ key }) => key === route.key);
      const routes = state.routes.filter(
        ({ key }, index) =>
          index === 0 || (index !== own && (index !== own - 1 || key in preventedRoutes)),
      );
      return CommonActions.reset({ ...state, routes, index: routes.length - 1 });
    });
  const { submit, isSubmitting } = useSubmit(async () => {
    await route.params.deescalationCallBack();
    closeBoth();
  });

  return (
    <DialogScreen title="Set as Non-Emergency" isBusy={isSubmitting} testID="deescalationModal">
      <Text testID="deescalationModalDescription" style={dialogStyles.text}>
        Are you sure you want to mark this as a non-emergency? By doing so, the issue will no longer
        be treated with high priority and the escalation will be stopped.
      </Text>
      <Button
        testID="deescalationModalPositiveButton"
        accessibilityState={{ busy: isSubmitting }}
        style={dialogStyles.button}
        placeholderStyle={dialogStyles.label}
        onPress={submit}
      >
        Yes, Set as Non-Emergency
        {isSubmitting && (
          <ActivityIndicator
            testID="deescalationModalLoadingIndicator"
            accessibilityLabel="Loading"
            size="small"
            color={COLOR_BASE_WHITE}
            style={styles.spinner}
          />
        )}
      </Button>
      <Button
        testID="deescalationModalNegativeButton"
        transparent
        isWayOut
        style={dialogStyles.button}
        placeholderStyle={dialogStyles.cancel}
        onPress={navigation.goBack}
      >
        Cancel
      </Button>
    </DialogScreen>
  );
}

const styles = StyleSheet.create({ spinner: { marginHorizontal: 8 } });
