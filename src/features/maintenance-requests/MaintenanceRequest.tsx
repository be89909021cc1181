import type { ScreenProps } from '@/core/navigation';
import { NewRequest } from './form/NewRequest';
import { SentRequest } from './form/SentRequest';
import type { MaintenanceRequestRecord } from './records';
import { STEPS, type StepName } from './steps';
import type { StepParams } from './steps/step';

type FormParams = {
  viewMode: 'default';
  /** Runs once a new request has been filed. */
  onGoBack?: (result: 'ok') => void;
  /** The emergency's message that it answers: it is a request of its own beside a half-filled one. */
  messageId?: string;
  /** One that has been filed; or its id, as notices tell it. */
  maintenanceRequest?: MaintenanceRequestRecord;
  maintenanceId?: number | string;
};

declare module '@/core/navigation/params' {
  interface ScreenParams {
    RequestMaintenance: FormParams | StepParams;
  }
}

/** A request, or a step of its form: that opens above the form and hands back what was chosen. */
export function MaintenanceRequest({ route, navigation }: ScreenProps<'RequestMaintenance'>) {
  const { params } = route;
  if ('choices' in params) {
    const Step = STEPS[params.viewMode as StepName];
    return <Step params={params} goBack={navigation.goBack} />;
  }

  const {
    maintenanceRequest,
    maintenanceId = maintenanceRequest?.id,
    onGoBack,
    messageId,
  } = params;
  if (maintenanceId === undefined) {
    const draft = `new repair request${messageId ? ` for message ${messageId}` : ''}`;
    return <NewRequest {...{ route, navigation, onGoBack, draft }} />;
  }
  return <SentRequest key={maintenanceId} id={maintenanceId} known={maintenanceRequest} />;
}
