import { StyleSheet } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { COLOR_BASE_WHITE } from '@/components/theme/tokens';
import type { ScreenProps } from '@/core/navigation';
import { useRequest } from '@/core/requests/useRequest';
import { getMaintenanceRequest } from './api/workOrders';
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

  const { maintenanceId, maintenanceRequest, onGoBack } = params;
  if (maintenanceId) return <RequestById id={maintenanceId} />;
  if (!maintenanceRequest) return <NewRequest {...{ route, navigation, onGoBack }} />;
  return <SentRequest request={maintenanceRequest} />;
}

function RequestById({ id }: { id: number | string }) {
  const { data, error, reload } = useRequest(() => getMaintenanceRequest(id), id);
  if (error) return <LoadFailure error={error} onRetry={reload} style={styles.page} />;
  return data ? <SentRequest key={id} request={data.data} /> : <Loading style={styles.page} />;
}

const styles = StyleSheet.create({ page: { backgroundColor: COLOR_BASE_WHITE } });
