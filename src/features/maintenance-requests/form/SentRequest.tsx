import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { ConfirmationModal } from '@/components/dialogs/ConfirmationModal';
import { useQuestion } from '@/components/dialogs/useQuestion';
import { FormPage } from '@/components/forms/FormPage';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { COLOR_BASE_WHITE } from '@/components/theme/tokens';
import { showMessage } from '@/core/flashMessage';
import { selectUserData } from '@/core/session/state';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { getMaintenanceIntegration } from '../data/buildings';
import { isClosed } from '../data/constants';
import { idOf } from '../data/references';
import { useMaintenanceChoices } from '../data/useMaintenanceChoices';
import { isInSalesforce, useMaintenanceRequest } from '../data/useMaintenanceRequest';
import { valuesOf } from '../data/values';
import type { MaintenanceChoices, MaintenanceRequestRecord } from '../records';
import { cancelMaintenanceRequest } from '../state/requestActions';
import { CommentField } from './CommentField';
import { Comments } from './Comments';
import { MaintenanceRequestInfo } from './MaintenanceRequestInfo';
import { SentValues } from './SentValues';

type Props = { id: number | string; known?: MaintenanceRequestRecord };

/** A request that has been filed. It can be read, and called off or, in Salesforce, commented on. */
export function SentRequest({ id, known }: Props) {
  const { data, error, reload } = useMaintenanceRequest(id, known);
  if (data) return <Request request={data} />;
  if (error) return <LoadFailure error={error} onRetry={reload} style={styles.page} />;
  return <Loading style={styles.page} />;
}

/** What was chosen is stored by its name. Only RealPage keeps ids, which its lists have to explain. */
function useChoicesOf(request: MaintenanceRequestRecord) {
  const user = useAppSelector(selectUserData);
  const buildingId = idOf(request.buildingId);
  const system = isInSalesforce(request)
    ? 'salesforce'
    : getMaintenanceIntegration(user, buildingId);
  const loaded = useMaintenanceChoices({ buildingId, isForNames: true });
  if (system === 'realPage' || !system) return loaded;
  return { ...loaded, choices: { system, config: {} } as MaintenanceChoices };
}

function Request({ request }: { request: MaintenanceRequestRecord }) {
  const dispatch = useAppDispatch();
  const [hasCommented, setHasCommented] = useState(false);
  const { choices, isLoading, error, reload } = useChoicesOf(request);

  const cancelling = useQuestion(async () => {
    await dispatch(cancelMaintenanceRequest(request.id));
    showMessage({ type: 'success', message: 'Your request has been canceled.' });
  });

  return (
    <>
      <FormPage
        footer={
          isInSalesforce(request) ? (
            <CommentField request={request} onSend={() => setHasCommented(true)} />
          ) : (
            <Button
              size="large"
              testID="maintenance-request-delete-btn"
              disabled={isClosed(request.status)}
              onPress={() => cancelling.ask()}
            >
              Cancel Request
            </Button>
          )
        }
      >
        <MaintenanceRequestInfo maintenanceRequest={request} />
        {error !== '' && (
          <LoadFailure
            error={`Some of what was chosen can't be shown now. (${error})`}
            onRetry={reload}
            style={styles.failure}
          />
        )}
        {isLoading ? <Loading /> : <SentValues values={valuesOf(request)} choices={choices} />}
        <Comments comments={request.comments} hasNew={hasCommented} />
      </FormPage>
      <ConfirmationModal
        {...cancelling.dialog}
        headerText="Cancel request"
        contentText="Are you sure you want to cancel the request? This action is irreversible."
        cancelButtonText="Return"
        confirmButtonText="Proceed"
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: COLOR_BASE_WHITE },
  failure: { flexGrow: 0, paddingTop: 0 },
});
