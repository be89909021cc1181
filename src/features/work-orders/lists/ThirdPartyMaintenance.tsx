import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { Fab } from '@/components/Fab';
import { ActiveFilters } from '@/components/filters/ActiveFilters';
import { PagedList } from '@/components/lists/PagedList';
import { SearchField } from '@/components/lists/SearchField';
import { COLOR_BLACK_800, SPACE } from '@/components/theme/tokens';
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
import { newestFirst } from '@/features/maintenance-requests/data/newestFirst';
import { idOf, residentOf } from '@/features/maintenance-requests/data/references';
import type { MaintenanceRequestRecord } from '@/features/maintenance-requests/records';
import { useRequestChat } from '@/features/messaging-calls/data/useRequestChat';
import { StaffMaintenanceRequestCard } from '../cards/StaffMaintenanceRequestCard';
import { summariesOf } from '../filter/summaries';
import {
  clearFilter,
  selectMaintenanceRequestsFilterData,
  updateFilterData,
} from '../state/maintenanceRequestsFilter';
import { useWorkOrders } from './useWorkOrders';

type Props = { type: Tabs; search: string; setSearch: (search: string) => void };

/** The work orders of one tab. */
export function ThirdPartyMaintenance({ type, search, setSearch }: Props) {
  const navigation = useNavigation<ScreenNavigation>();
  const dispatch = useAppDispatch();
  const user = useAppSelector(selectUserData);
  const buildingIds = getBuildingIds(user);
  const buildings = getBuildings(user);
  const summaries = summariesOf(useAppSelector(selectMaintenanceRequestsFilterData), buildings);
  const activeFilters = Object.entries(summaries)
    .filter(([, text]) => text)
    .map(([label, text]) => ({ label, text }));
  const { list, phases, error } = useWorkOrders(type);
  const { openRequestChat, openingId } = useRequestChat();
  useFailureMessage(error);

  const openFilters = () =>
    navigation.navigate(SCREEN_NAMES.APP_MAINTENANCE_FILTER, {
      buildings,
      yardiPropertyIds: phases,
    });
  const openChat = (request: MaintenanceRequestRecord) => {
    const resident = residentOf(request);
    if (resident) void openRequestChat(request.id, resident.userId);
  };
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
      <PagedList
        list={list}
        items={newestFirst(list.items)}
        ListHeaderComponent={
          activeFilters.length > 0 ? (
            <ActiveFilters filters={activeFilters} onClear={() => dispatch(clearFilter())} />
          ) : undefined
        }
        emptyText="You don't have any requests yet"
        renderItem={(order, index) => (
          <StaffMaintenanceRequestCard
            maintenanceRequest={{
              ...order,
              color: getBuildingColor(buildingIds, idOf(order.buildingId)),
            }}
            isLast={index === list.items.length - 1}
            hasManyBuildings={buildingIds.length > 1}
            navigate={navigation.navigate}
            onPress={() =>
              navigation.navigate(SCREEN_NAMES.APP_STAFF_REQUEST_MAINTENANCE, {
                maintenanceId: order.id,
                maintenanceRequest: order,
              })
            }
            onCreateOrJoinChat={openChat}
            maintenanceRequestInteractionLoading={openingId}
          />
        )}
        style={styles.list}
        contentContainerStyle={styles.cards}
      />
      <Fab
        testID="fab"
        icon="plus"
        text="Request"
        styles={styles.add}
        onPress={() =>
          navigation.navigate(SCREEN_NAMES.APP_REQUEST_MAINTENANCE, { viewMode: 'default' })
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  search: { marginHorizontal: SPACE.large, marginVertical: SPACE.medium },
  list: { flex: 1 },
  cards: { gap: SPACE.medium, paddingHorizontal: SPACE.large, paddingBottom: SPACE.large },
  add: { marginBottom: 30, backgroundColor: COLOR_BLACK_800 },
});
