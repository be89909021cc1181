import { StyleSheet } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { ScrollView } from '@/components/ScrollView';
import { useRequest } from '@/core/requests/useRequest';
import { getActivities } from '../api';
import { Activity } from './Activity';

/** All activities of the resident: to do, waiting for approval, and done, the latest first. */
export function LoyaltyPointsActivities() {
  const { data, error, reload } = useRequest(getActivities, ['loyalty/activities', 'all']);

  if (!data) return error ? <LoadFailure error={error} onRetry={reload} /> : <Loading />;
  const { active, pending, completed } = data.data;
  return (
    <ScrollView contentContainerStyle={styles.list}>
      {active
        .filter(({ isActive }) => isActive)
        .map((activity) => (
          <Activity key={activity.id} data={activity} />
        ))}
      {pending.map((activity) => (
        <Activity key={activity.id} data={activity} status="pending" />
      ))}
      {[...completed]
        .sort((one, other) => other.updatedAt - one.updatedAt)
        .map((activity) => (
          <Activity key={activity.id} data={activity} status="completed" />
        ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ list: { gap: 12, padding: 16 } });
