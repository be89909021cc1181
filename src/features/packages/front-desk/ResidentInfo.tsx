import { PlusCircleIcon } from 'phosphor-react-native/src/icons/PlusCircle';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CheckBox } from '@/components/forms/CheckBox';
import { PagedList } from '@/components/lists/PagedList';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, COLOR_BLACK_800, ROW_LINE, SPACE } from '@/components/theme/tokens';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { usePagedList } from '@/core/requests/usePagedList';
import { isManager } from '@/core/session/roles';
import { selectUserRole } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { getPackages } from '../api';
import { usePackagesSettings } from '../usePackagesSettings';
import { useSelection } from '../useSelection';
import { ContactBlock } from './ContactBlock';
import { PackageCard } from './PackageCard';
import { ResidentPackagesActions } from './ResidentPackagesActions';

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
    };
  }
}

/** The packages of one resident: to take in, to hand over, to delete. */
export function ResidentInfo({ navigation, route }: ScreenProps<'ResidentInfo'>) {
  const { id, buildingId, clientName, apartment, avatar, phone, email, inHouse } = route.params;
  const role = useAppSelector(selectUserRole);
  const { settings, delivers } = usePackagesSettings(buildingId);
  const list = usePagedList(async () => {
    const { data } = await getPackages({ buildingId, clientId: id });
    return { items: data.packages, isLast: true };
  }, ['packages', buildingId, id, 'all']);
  const packages = list.items;
  const { selected, select, toggle } = useSelection(packages);

  const addPackage = () => navigation.navigate(SCREEN_NAMES.APP_ADD_PACKAGE, route.params);

  const isAllSelected = selected.length === packages.length;
  const showsInHouse = settings && !settings.d2dMode && isManager(role);
  return (
    <View style={styles.page}>
      <PagedList
        list={list}
        renderItem={(one) => (
          <PackageCard
            packageData={one}
            settings={settings}
            isSelected={selected.includes(one)}
            onOpen={() =>
              navigation.navigate(SCREEN_NAMES.APP_PREVIEW_PACKAGE, {
                clientId: id,
                packageData: one,
              })
            }
            onToggle={() => toggle(one)}
          />
        )}
        ListHeaderComponent={
          <View style={styles.top}>
            <ContactBlock
              {...{ avatar, apartment, phone, email }}
              name={clientName}
              inHouse={showsInHouse ? Boolean(inHouse) : undefined}
            />
            <Button size="medium" style={styles.add} onPress={addPackage}>
              <PlusCircleIcon size={20} color={COLOR_BASE_WHITE} />
              Add package
            </Button>
            <View style={styles.head}>
              <Text style={styles.column}>Package</Text>
              <Text style={styles.heading}>{delivers ? 'Delivery' : 'Checkout'}</Text>
              {packages.length > 0 && (
                <CheckBox
                  size="large"
                  accessibilityLabel="All packages"
                  checked={isAllSelected}
                  onPress={() => select(isAllSelected ? [] : packages)}
                />
              )}
            </View>
          </View>
        }
        emptyText="Currently, the resident has no parcels"
        style={styles.page}
      />
      {packages.length > 0 && (
        <ResidentPackagesActions selected={selected} isDoorToDoor={Boolean(settings?.d2dMode)} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  top: { gap: SPACE.large, paddingTop: SPACE.large, paddingHorizontal: SPACE.large },
  add: { gap: SPACE.small, backgroundColor: COLOR_BLACK_800 },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.medium,
    minHeight: 44,
    ...ROW_LINE,
  },
  column: { flex: 1, fontWeight: 'bold' },
  heading: { fontWeight: 'bold' },
});
