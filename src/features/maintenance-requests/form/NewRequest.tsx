import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { LeaveQuestion } from '@/components/dialogs/LeaveQuestion';
import { FormPage } from '@/components/forms/FormPage';
import { FoundDraft } from '@/components/forms/FoundDraft';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { forgetDraft, getDraft, useOpenDraft, usePlaceOfNew } from '@/core/forms/drafts';
import { SCREEN_NAMES } from '@/core/navigation';
import { endsWithin } from '@/core/requests/endsWithin';
import { useRequest } from '@/core/requests/useRequest';
import { useAppDispatch, watchSession } from '@/core/store';
import { isSame } from '@/core/utils/isSame';
import { findFiled, getLostRequest, keepLostRequest } from '../data/lostRequest';
import { MaintenanceRequestForm } from './MaintenanceRequestForm';
import type { ValueRow } from './rows';
import { useFiling, type FormScreen } from './useFiling';
import { isWritten, useNewRequest, type Draft } from './useNewRequest';

/** Whoever has a burst pipe can't wait long for a slow list. */
const SHORT_LOOK = 5000;

/** The form of a new request. What was written before stands in it again, unless it has arrived. */
export function NewRequest(screen: FormScreen) {
  const dispatch = useAppDispatch();
  const draft = usePlaceOfNew(screen.draft);
  const [lost] = useState(() => getLostRequest(draft));
  const { isLoading } = useRequest(
    async () => {
      const isSameSession = watchSession();
      const filed = await endsWithin(SHORT_LOOK, dispatch(findFiled(lost!)));
      const written = getDraft<Draft>(draft);
      // What was changed since is filed as it is now.
      if (!filed || !isSameSession() || (written && !isSame(written.values, lost!.values))) return;
      keepLostRequest(draft);
      forgetDraft(draft);
    },
    lost ? 'lost request' : null,
  );
  return isLoading ? <Loading /> : <Form {...screen} />;
}

/** It takes the shape of the system that the request goes to. */
function Form({ draft: about, ...rest }: FormScreen) {
  // The next one may have been begun while the one that has arrived was being sent.
  const draft = usePlaceOfNew(about);
  const screen = { ...rest, draft };
  const { navigation } = screen;
  // Whoever gives it up doesn't wait for what became of it.
  useEffect(
    () => () => {
      if (getDraft(draft) === undefined) keepLostRequest(draft);
    },
    [draft],
  );
  const { values, change, isMine, choices, phases, isLoading, error, reload, isValid } =
    useNewRequest(draft);
  const { file, isFiling, kept } = useFiling(screen, values.buildingId);

  const isThere = () => getDraft(draft) !== undefined;
  const [isFound, setIsFound] = useState(isThere);
  useOpenDraft(draft, () => setIsFound(isThere()));
  const isUnsaved = isMine && isWritten(values, kept);

  const openStep = ({ step, field }: ValueRow) =>
    navigation.push(SCREEN_NAMES.APP_REQUEST_MAINTENANCE, {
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
      {isFound && <FoundDraft draft={draft} />}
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
      <LeaveQuestion isUnsaved={isUnsaved} isSending={isFiling} draft={draft} />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  failure: { flexGrow: 0, paddingTop: 0 },
});
