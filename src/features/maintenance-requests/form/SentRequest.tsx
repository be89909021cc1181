import { useState } from 'react';
import { Button } from '@/components/Button';
import { ConfirmationModal } from '@/components/dialogs/ConfirmationModal';
import { FormPage } from '@/components/forms/FormPage';
import { Loading } from '@/components/Loading';
import { showMessage } from '@/core/flashMessage';
import { useSubmit } from '@/core/requests/useSubmit';
import { selectUserData } from '@/core/session/state';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { createFormData } from '@/core/utils/formData';
import { getMaintenanceIntegration } from '../data/buildings';
import { idOf } from '../data/references';
import { useMaintenanceChoices } from '../data/useMaintenanceChoices';
import { valuesOf } from '../data/values';
import type { MaintenanceChoices, MaintenanceRequestRecord } from '../records';
import { updateMaintenanceRequest } from '../state/requestActions';
import { CommentField } from './CommentField';
import { Comments } from './Comments';
import { MaintenanceRequestForm } from './MaintenanceRequestForm';
import { MaintenanceRequestInfo } from './MaintenanceRequestInfo';

const isInSalesforce = ({ typeOfWorkOrder }: MaintenanceRequestRecord) =>
  typeOfWorkOrder === 'salesforce';

/** What was chosen is stored by its name. Only RealPage keeps ids, which its lists have to explain. */
function useChoicesOf(request: MaintenanceRequestRecord) {
  const user = useAppSelector(selectUserData);
  const buildingId = idOf(request.buildingId);
  const system = isInSalesforce(request)
    ? 'salesforce'
    : getMaintenanceIntegration(user, buildingId);
  const isWanted = system === 'realPage';
  const { choices, isLoading } = useMaintenanceChoices({ buildingId, isWanted });
  if (isWanted || !system) return { choices, isLoading };
  return { choices: { system, config: {} } as MaintenanceChoices, isLoading: false };
}

/** A request that has been filed. It can be read, and called off or, in Salesforce, commented on. */
export function SentRequest({ request: given }: { request: MaintenanceRequestRecord }) {
  const dispatch = useAppDispatch();
  const [request, setRequest] = useState(given);
  const [isCancelAsked, setIsCancelAsked] = useState(false);
  const { choices, isLoading } = useChoicesOf(request);

  const cancel = useSubmit(async () => {
    try {
      const body = createFormData({ status: 'Canceled' });
      await dispatch(updateMaintenanceRequest(body, request.id));
      setRequest({ ...request, status: 'Canceled' });
      showMessage({ type: 'success', message: 'Your request has been canceled.' });
    } finally {
      setIsCancelAsked(false);
    }
  });

  return (
    <>
      <FormPage
        footer={
          isInSalesforce(request) ? (
            <CommentField request={request} onCommented={setRequest} />
          ) : (
            <Button
              size="large"
              testID="maintenance-request-delete-btn"
              onPress={() => setIsCancelAsked(true)}
            >
              Cancel Request
            </Button>
          )
        }
      >
        <MaintenanceRequestInfo maintenanceRequest={request} />
        {isLoading ? (
          <Loading />
        ) : (
          <MaintenanceRequestForm values={valuesOf(request)} choices={choices} isSent />
        )}
        <Comments comments={request.comments} hasNew={request.comments !== given.comments} />
      </FormPage>
      <ConfirmationModal
        isVisible={isCancelAsked}
        headerText="Cancel request"
        contentText="Are you sure you want to cancel the request? This action is irreversible."
        cancelButtonText="Return"
        confirmButtonText="Proceed"
        pending={cancel.isSubmitting}
        onConfirm={cancel.submit}
        // Once it is under way, nothing can call it off.
        onCancel={() => !cancel.isSubmitting && setIsCancelAsked(false)}
      />
    </>
  );
}
