import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Fab } from '@/components/Fab';
import { ListEnd } from '@/components/lists/ListEnd';
import { LongList } from '@/components/lists/LongList';
import { SearchField } from '@/components/lists/SearchField';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_BLACK_800 } from '@/components/theme/tokens';
import { SCREEN_NAMES, type ScreenNavigation } from '@/core/navigation';
import { useFailureMessage } from '@/core/requests/useFailureMessage';
import { selectUserData } from '@/core/session/state';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { Tabs } from '@/core/utils/constants';
import {
  getBuildingColor,
  getBuildingIds,
  getBuildings,
} from '@/features/maintenance-requests/data/buildings';
import { idOf, residentOf } from '@/features/maintenance-requests/data/references';
import type { MaintenanceRequestRecord } from '@/features/maintenance-requests/records';
import { updateFilterData } from '@/features/maintenance-requests/state/maintenanceRequestsFilter';
import { useRequestChat } from '@/features/messaging-calls/data/useRequestChat';
import { StaffMaintenanceRequestCard } from '../cards/StaffMaintenanceRequestCard';
import { useWorkOrders } from './useWorkOrders';

type Props = { type: Tabs; search: string; setSearch: (search: string) => void };

/** The work orders of one tab. */
export function ThirdPartyMaintenance({ type, search, setSearch }: Props) {
  const navigation = useNavigation<ScreenNavigation>();
  const dispatch = useAppDispatch();
  const user = useAppSelector(selectUserData);
  const buildingIds = getBuildingIds(user);
  const { workOrders, yardiPropertyObjects, phasesError, error, loading, ...list } =
    useWorkOrders(type);
  const { openRequestChat, isOpening } = useRequestChat();
  const [chatId, setChatId] = useState<number>();
  useFailureMessage(phasesError, true);
  useFailureMessage(error, workOrders.length > 0);

  const openFilters = () =>
    navigation.navigate(SCREEN_NAMES.APP_MAINTENANCE_FILTER, {
      buildings: getBuildings(user),
      yardiPropertyIds: yardiPropertyObjects,
    });
  const openChat = (request: MaintenanceRequestRecord) => {
    const resident = residentOf(request);
    if (!resident) return;
    setChatId(request.id);
    openRequestChat(request.id, resident.userId);
  };
  const fileRequest = () =>
    navigation.navigate(SCREEN_NAMES.APP_REQUEST_MAINTENANCE, {
      viewMode: 'default',
    });

  const isEmpty = workOrders.length === 0;
  return (
    <View testID="Maintenance" style={styles.screen}>
      <SearchField
        placeholder="Search by resident, apt #"
        value={search}
        onChangeText={setSearch}
        onSearch={(text) => dispatch(updateFilterData({ search: text }))}
        showFilters
        handleFilterPress={openFilters}
        style={styles.search}
      />
      {isEmpty && loading ? (
        <Loading />
      ) : isEmpty && error ? (
        <LoadFailure error={error} onRetry={list.retry} />
      ) : (
        <LongList
          data={workOrders}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item, index }) => (
            <StaffMaintenanceRequestCard
              maintenanceRequest={{
                ...item,
                color: getBuildingColor(buildingIds, idOf(item.buildingId)),
              }}
              isLast={index === workOrders.length - 1}
              hasManyBuildings={buildingIds.length > 1}
              navigate={navigation.navigate}
              onPress={() =>
                navigation.navigate(SCREEN_NAMES.APP_STAFF_REQUEST_MAINTENANCE, {
                  maintenanceRequest: item,
                })
              }
              onCreateOrJoinChat={openChat}
              maintenanceRequestInteractionLoading={isOpening ? chatId : null}
            />
          )}
          ListEmptyComponent={
            <Text size="large" style={styles.empty}>
              You don&apos;t have any requests yet
            </Text>
          }
          ListFooterComponent={
            <ListEnd isLoading={loading === 'more'} error={error} onRetry={list.retry} />
          }
          onEndReached={list.loadMore}
          onRefresh={list.refresh}
          refreshing={loading === 'first'}
          style={styles.list}
          contentContainerStyle={styles.cards}
        />
      )}
      <Fab testID="fab" icon="plus" text="Request" styles={styles.add} onPress={fileRequest} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  search: { marginHorizontal: 16, marginVertical: 12 },
  list: { flex: 1 },
  cards: { gap: 12, paddingHorizontal: 16, paddingBottom: 16 },
  empty: { margin: 24, textAlign: 'center', color: COLOR_BLACK_500 },
  add: { marginBottom: 30, backgroundColor: COLOR_BLACK_800 },
});
