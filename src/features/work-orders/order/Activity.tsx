import { useIsFocused } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { ScrollView } from '@/components/ScrollView';
import { SPACE } from '@/components/theme/tokens';
import { useRequest } from '@/core/requests/useRequest';
import { getMaintenanceRequestActivity } from '../api';
import { ActivityCard } from './ActivityCard';
import type { WorkOrderParams } from './MaintenanceRequestTabNavigator';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    ACTIVITY: WorkOrderParams;
  }
}

/** What has happened to a work order. It loads anew whenever somebody comes to look at it. */
export const Activity = ({ route }: { route: { params: WorkOrderParams } }) =>
  useIsFocused() && <Timeline id={route.params.maintenanceId} />;

function Timeline({ id }: { id: number | string }) {
  const { data, error, reload } = useRequest(
    () => getMaintenanceRequestActivity(id),
    ['maintenance/activity', String(id)],
  );

  if (!data) return error ? <LoadFailure error={error} onRetry={reload} /> : <Loading />;
  return (
    <ScrollView contentContainerStyle={styles.content}>
      {data.data.map((activity, index) => (
        <ActivityCard
          key={`${activity.maintenanceid}-${activity.id}`}
          activity={activity}
          isFirst={index === 0}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ content: { padding: SPACE.large } });
