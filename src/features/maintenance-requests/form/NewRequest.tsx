import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { LeaveQuestion } from '@/components/dialogs/LeaveQuestion';
import { FormPage } from '@/components/forms/FormPage';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { isWork } from '@/core/forms/isWork';
import { SCREEN_NAMES } from '@/core/navigation';
import { endsWithin } from '@/core/requests/endsWithin';
import { useRequest } from '@/core/requests/useRequest';
import { useAppDispatch } from '@/core/store';
import { findFiled, getLostRequest, keepLostRequest } from '../data/lostRequest';
import { NEW_VALUES } from '../data/values';
import { MaintenanceRequestForm } from './MaintenanceRequestForm';
import type { ValueRow } from './rows';
import { useFiling, type FormScreen } from './useFiling';
import { useNewRequest, type Start } from './useNewRequest';

/** Whoever has a burst pipe can't wait long for a slow list. */
const SHORT_LOOK = 5000;

/** A fault told in two words is worth a question, too. */
const WRITTEN = ['description', 'briefDescription', 'entryNote'] as const;

const NOTHING: Start = { values: NEW_VALUES, key: null };

/** The form of a new request. What got lost on its way stands in it again, unless it has arrived. */
export function NewRequest(screen: FormScreen) {
  const dispatch = useAppDispatch();
  const [lost] = useState(getLostRequest);
  const { data: filed, isLoading } = useRequest(
    () => endsWithin(SHORT_LOOK, dispatch(findFiled(lost!))),
    lost && 'lost request',
  );
  useEffect(() => {
    if (filed) keepLostRequest(null);
  }, [filed]);

  if (isLoading) return <Loading />;
  return <Form screen={screen} start={filed || !lost ? NOTHING : lost} />;
}

/** It takes the shape of the system that the request goes to. */
function Form({ screen, start }: { screen: FormScreen; start: Start }) {
  const { values, change, choices, phases, isLoading, error, reload, isValid } =
    useNewRequest(start);
  const { file, isFiling, kept } = useFiling(screen, start.values, values.buildingId);

  const isUnsaved =
    isWork(values, kept) ||
    WRITTEN.some((field) => values[field] !== '' && values[field] !== kept[field]);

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
      <LeaveQuestion isUnsaved={isUnsaved} isSending={isFiling} />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  failure: { flexGrow: 0, paddingTop: 0 },
});
