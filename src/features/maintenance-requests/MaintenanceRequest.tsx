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

  const { maintenanceRequest, maintenanceId = maintenanceRequest?.id, onGoBack } = params;
  if (maintenanceId === undefined) return <NewRequest {...{ route, navigation, onGoBack }} />;
  return <SentRequest key={maintenanceId} id={maintenanceId} known={maintenanceRequest} />;
}
