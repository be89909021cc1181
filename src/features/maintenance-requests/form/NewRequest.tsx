import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { FormPage } from '@/components/forms/FormPage';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { SCREEN_NAMES } from '@/core/navigation';
import { MaintenanceRequestForm } from './MaintenanceRequestForm';
import type { ValueRow } from './rows';
import { useFiling, type FormScreen } from './useFiling';
import { useNewRequest } from './useNewRequest';

/** The form of a new request. It takes the shape of the system that the request goes to. */
export function NewRequest(screen: FormScreen) {
  const { values, change, choices, phases, isLoading, error, reload, isValid } = useNewRequest();
  const { file, isFiling } = useFiling(screen);

  const openStep = ({ step, field }: ValueRow) =>
    screen.navigation.push(SCREEN_NAMES.APP_REQUEST_MAINTENANCE, {
      viewMode: step,
      maintenanceRequest: values,
      choices,
      requiredParam: field === 'covid' || field === 'flu' ? field : undefined,
      onGoBack: change,
    });

  return (
    <FormPage
      footer={
        <Button
          size="large"
          testID="maintenance-request-submit-btn"
          disabled={!isValid}
          loading={isFiling}
          style={styles.button}
          onPress={() => file(choices, values)}
        >
          Create Request
        </Button>
      }
    >
      {error !== '' && (
        <LoadFailure
          error={`The building's form could not be loaded, but you can still send a short request. (${error})`}
          onRetry={reload}
          style={styles.failure}
        />
      )}
      {isLoading ? (
        <View testID="spinner">
          <Loading />
        </View>
      ) : (
        <MaintenanceRequestForm
          values={values}
          choices={choices}
          hasPhases={phases.length > 1}
          isDisabled={isFiling}
          onChange={change}
          openStep={openStep}
        />
      )}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  failure: { flexGrow: 0, paddingTop: 0 },
  // As wide as those of the steps.
  button: { marginHorizontal: 25, marginBottom: 10 },
});
