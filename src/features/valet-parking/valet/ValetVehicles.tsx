import { CarIcon } from 'phosphor-react-native/src/icons/Car';
import { PhoneIcon } from 'phosphor-react-native/src/icons/Phone';
import { UserCircleIcon } from 'phosphor-react-native/src/icons/UserCircle';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActiveFilters } from '@/components/filters/ActiveFilters';
import { PagedList } from '@/components/lists/PagedList';
import { SearchField } from '@/components/lists/SearchField';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_BLACK_800, ROW_LINE, SPACE } from '@/components/theme/tokens';
import { useHasLargeText } from '@/components/useHasLargeText';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { vehicleStatusItems } from '../data/statusItems';
import { useVehicleSearch } from '../data/useVehicles';
import type { ValetVehicle } from '../records';
import { NothingBox } from '../vehicle/NothingBox';
import { VehicleRow } from '../vehicle/VehicleRow';

/** All cars of the building, to search. */
export function ValetVehicles({ navigation }: ScreenProps<'APP_VALET_VEHICLES'>) {
  const [search, setSearch] = useState('');
  const [status, setStatus] = useState('');
  const list = useVehicleSearch(search, status);
  const state = vehicleStatusItems.find(({ value }) => value === status);

  const openFilters = () =>
    navigation.navigate(SCREEN_NAMES.APP_FILTERS, {
      filters: { vehicleStatus: status },
      onGoBack: ({ vehicleStatus = '' }) => setStatus(vehicleStatus),
    });

  return (
    <View style={styles.page}>
      <SearchField
        placeholder="Search by phone, plate, ticket, name, apt#..."
        delay={500}
        onSearch={setSearch}
        showFilters
        handleFilterPress={openFilters}
        style={styles.search}
      />
      <View style={styles.divider} />
      <PagedList
        list={list}
        renderItem={(vehicle) => (
          <VehicleRow
            vehicle={vehicle}
            title={<Owner vehicle={vehicle} />}
            repeatsPlate
            onPress={() =>
              navigation.navigate(SCREEN_NAMES.APP_VALET_VEHICLE_PROFILE, {
                vehicleLicensePlate: vehicle.licensePlate,
                vehicle,
              })
            }
          />
        )}
        ListHeaderComponent={
          state && (
            <ActiveFilters
              filters={[{ label: 'Status', text: state.label }]}
              onClear={() => setStatus('')}
            />
          )
        }
        empty={<NothingBox Icon={CarIcon} title="No vehicles found" />}
        style={styles.page}
        contentContainerStyle={styles.list}
      />
    </View>
  );
}

/** A resident by name and apartment, a visitor by phone. */
function Owner({ vehicle }: { vehicle: ValetVehicle }) {
  const { clientId, clientName, apartment, phone } = vehicle;
  const Icon = clientId ? UserCircleIcon : PhoneIcon;
  const hasLargeText = useHasLargeText();
  const name = clientId ? clientName : null;
  return (
    <View style={[styles.owner, hasLargeText && styles.whole]}>
      <Icon size={24} weight="fill" color={COLOR_BLACK_800} />
      <View style={styles.texts}>
        <View style={styles.line}>
          <Text size="large" numberOfLines={1} style={styles.name}>
            {name || phone || '-'}
          </Text>
          {name && apartment ? (
            <Text size="caption" style={styles.light}>
              Apt# {apartment}
            </Text>
          ) : null}
        </View>
        {name && <Text size="caption">{phone}</Text>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  search: { marginHorizontal: SPACE.large, marginVertical: SPACE.medium },
  divider: ROW_LINE,
  list: { gap: SPACE.medium, padding: SPACE.large },
  owner: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: SPACE.small },
  whole: { flexBasis: '100%' },
  texts: { flex: 1 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: SPACE.small },
  name: { flexShrink: 1, fontWeight: '500' },
  light: { color: COLOR_BLACK_500 },
});
