import { PlusCircleIcon } from 'phosphor-react-native/src/icons/PlusCircle';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CheckBox } from '@/components/forms/CheckBox';
import { LongList } from '@/components/lists/LongList';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  COLOR_BLACK_800,
  COLOR_GREY_500,
} from '@/components/theme/tokens';
import { selectBuildingFeedFlags } from '@/core/building/state';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { useFailureMessage } from '@/core/requests/useFailureMessage';
import { isManager } from '@/core/session/roles';
import { selectUserRole } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import type { PackageRecord, PackagesSettings } from '../records';
import { ContactBlock } from './ContactBlock';
import { PackageCard } from './PackageCard';
import { ResidentPackagesActions } from './ResidentPackagesActions';
import { useResidentPackages } from './useResidentPackages';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    ResidentInfo: {
      /** The resident's client record. */
      id: number;
      buildingId: number;
      clientName: string;
      apartment: string;
      avatar?: string;
      phone?: string;
      email?: string;
      inHouse?: boolean;
      settings?: PackagesSettings;
    };
  }
}

/** The packages of one resident: to take in, to hand over, to delete. */
export function ResidentInfo({ navigation, route }: ScreenProps<'ResidentInfo'>) {
  const { id, buildingId, clientName, apartment, avatar, phone, email, inHouse, settings } =
    route.params;
  const role = useAppSelector(selectUserRole);
  const { packagesD2DAvailable } = useAppSelector(selectBuildingFeedFlags);
  const { packages, selected, isDoorToDoor, isLoading, error, ...list } = useResidentPackages(
    id,
    buildingId,
  );
  useFailureMessage(error, packages.length > 0);

  const resident = { id, buildingId, clientName, apartment, avatar, settings };
  const addPackage = () => navigation.navigate(SCREEN_NAMES.APP_ADD_PACKAGE, resident);
  const open = (packageData: PackageRecord) =>
    navigation.navigate(SCREEN_NAMES.APP_PREVIEW_PACKAGE, {
      clientId: id,
      packageData,
    });
  const isEmpty = packages.length === 0;
  const showsInHouse = !isLoading && !error && !isDoorToDoor && isManager(role);
  return (
    <View style={styles.page}>
      <LongList
        data={packages}
        keyExtractor={(one) => String(one.id)}
        renderItem={({ item }) => (
          <PackageCard
            packageData={item}
            settings={settings}
            isSelected={selected.includes(item)}
            onOpen={() => open(item)}
            onToggle={() => list.toggle(item.id)}
          />
        )}
        ListHeaderComponent={
          <View style={styles.top}>
            <ContactBlock
              {...{ avatar, apartment, phone, email }}
              name={clientName}
              inHouse={showsInHouse ? Boolean(inHouse) : undefined}
            />
            <Button size="medium" style={[styles.dark, styles.add]} onPress={addPackage}>
              <PlusCircleIcon size={20} color={COLOR_BASE_WHITE} />
              Add package
            </Button>
            <View style={styles.head}>
              <Text style={styles.column}>Package</Text>
              <Text style={styles.heading}>
                {isDoorToDoor && packagesD2DAvailable ? 'Delivery' : 'Checkout'}
              </Text>
              {!isEmpty && (
                <CheckBox
                  size="large"
                  accessibilityLabel="All packages"
                  checked={selected.length === packages.length}
                  onPress={() => list.select(selected.length < packages.length ? packages : [])}
                />
              )}
            </View>
          </View>
        }
        ListEmptyComponent={
          isLoading ? (
            <Loading />
          ) : error ? (
            <LoadFailure error={error} onRetry={list.reload} />
          ) : (
            <Text style={styles.empty}>Currently, the resident has no parcels</Text>
          )
        }
        style={styles.page}
      />
      {!isEmpty && (
        <ResidentPackagesActions
          selected={selected}
          isDoorToDoor={isDoorToDoor}
          onDeselect={() => list.select([])}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  top: { gap: 16, paddingTop: 16, paddingHorizontal: 16 },
  dark: { backgroundColor: COLOR_BLACK_800 },
  add: { gap: 8 },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 44,
    borderBottomWidth: 1,
    borderColor: COLOR_GREY_500,
  },
  column: { flex: 1, fontWeight: 'bold' },
  heading: { fontWeight: 'bold' },
  empty: { marginTop: 32, color: COLOR_BLACK_500, textAlign: 'center' },
});
