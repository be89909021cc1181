import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { EmptyNote } from '@/components/EmptyNote';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { ScrollView } from '@/components/ScrollView';
import { openServicePage } from '@/core/links/openServicePage';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { useRequest } from '@/core/requests/useRequest';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { KeylessButton, useKeylessButtonRoom } from '@/features/home-building';
import { lookAtRewards } from '@/features/loyalty-rewards';
import { formatServices } from '../data/formatServices';
import type { ServiceRecord } from '../records';
import {
  getBookingTypesAndCategories,
  selectActiveBookingTypes,
  selectBookingCategories,
} from '../state/bookingTypes';
import {
  getServicesData,
  getServicesQuestionsData,
  selectServicesQuestions,
} from '../state/services';
import { ServiceGroup } from './ServiceGroup';

/** The catalogue of the building's services. */
export function ServiceList() {
  const dispatch = useAppDispatch();
  const types = useAppSelector(selectActiveBookingTypes);
  const categories = useAppSelector(selectBookingCategories);
  const questions = useAppSelector(selectServicesQuestions);
  // While another screen lies above, a second tap must not open a second one.
  const isFocused = useIsFocused();
  const room = useKeylessButtonRoom();

  const { data, error, reload, refresh, isRefreshing } = useRequest(
    () =>
      Promise.all([
        dispatch(getBookingTypesAndCategories()),
        dispatch(getServicesQuestionsData()),
        dispatch(getServicesData()),
      ]),
    ['services'],
  );

  const open = (service: ServiceRecord) => {
    lookAtRewards();
    if (service.link) void openServicePage({ link: service.link, name: service.name });
    else NavigationService.navigate(SCREEN_NAMES.APP_BOOKING, { service });
  };

  // Without its questions a service could be ordered for nothing.
  if (!data) return error ? <LoadFailure error={error} onRetry={reload} /> : <Loading />;
  const groups = formatServices(questions, types, categories).filter(
    ({ services }) => services.length > 0,
  );
  return (
    <View style={styles.page}>
      <ScrollView
        onRefresh={refresh}
        isRefreshing={isRefreshing}
        contentContainerStyle={[styles.list, room]}
      >
        {groups.length === 0 && <EmptyNote title="Your building has no services yet." />}
        {groups.map((group) => (
          <ServiceGroup key={group.category} group={group} isDisabled={!isFocused} onPress={open} />
        ))}
      </ScrollView>
      <KeylessButton />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { gap: 24, padding: 16 },
});
