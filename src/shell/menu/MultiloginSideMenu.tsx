import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { chosenState } from '@/components/chosenState';
import { ConfirmationModal } from '@/components/dialogs/ConfirmationModal';
import { useQuestion } from '@/components/dialogs/useQuestion';
import { useKeepClear } from '@/components/overlay/keepClear';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import {
  COLOR_BACKGROUND,
  COLOR_BLACK_500,
  COLOR_BLACK_800,
  COLOR_GREY_800,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { useHasUnsent } from '@/core/forms/drafts';
import { SCREEN_NAMES } from '@/core/navigation';
import { selectUserRole } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { BuildingType } from '@/core/utils/constants';
import type { DrawerNavigation } from '../drawer/createDrawer';
import { HomeButton } from './HomeButton';
import { MenuEntries } from './MenuEntries';
import { useMenuFlags } from './menuFlags';
import { getMultiloginEntries } from './multiloginEntries';
import { navigateFrom } from './navigateFrom';
import { LogoHeader } from './SideMenuHeader';
import { homeEntry } from './sideMenuTables';
import { useBuildingType } from './useBuildingType';

/** The menu of editions with a session for each kind of building, which it switches. */
export function MultiloginSideMenu({ navigation }: { navigation: DrawerNavigation }) {
  const insets = useSafeAreaInsets();
  const role = useAppSelector(selectUserRole);
  const flags = useMenuFlags();
  const { selected, redirectToMainScreen } = useBuildingType();
  const hasUnsent = useHasUnsent();
  const switching = useQuestion<BuildingType>(redirectToMainScreen);
  const entries = getMultiloginEntries(role, selected, flags);
  const navigateTo = navigateFrom(navigation);

  const hasHomePage = flags.homepageAvailable && selected !== BuildingType.PLAY;
  const openHomePage = () => navigateTo(SCREEN_NAMES.HOME_PAGE);
  const handleSwitch = (type: BuildingType) => {
    if (type === selected) return;
    navigation.closeDrawer();
    if (hasUnsent) switching.ask(type);
    else void redirectToMainScreen(type);
  };

  return (
    <View
      testID="SideMenu"
      style={[styles.menu, { paddingTop: insets.top, paddingBottom: insets.bottom }]}
    >
      <ScrollView>
        <LogoHeader onPress={hasHomePage ? openHomePage : undefined} />
        <View ref={useKeepClear()} style={styles.types}>
          {Object.values(BuildingType).map((type, index) => (
            <Touchable
              key={type}
              {...chosenState(type === selected)}
              onPress={() => handleSwitch(type)}
              style={[styles.type, index > 0 && styles.separated]}
            >
              <Text style={[styles.typeName, type === selected && styles.selected]}>{type}</Text>
            </Touchable>
          ))}
        </View>
        {entries.length > 0 && hasHomePage && (
          <HomeButton entry={homeEntry('HOME_PAGE')} onPress={openHomePage} />
        )}
        <MenuEntries entries={entries} navigateTo={navigateTo} style={styles.entries} />
      </ScrollView>
      <ConfirmationModal
        {...switching.dialog}
        headerText="Not saved"
        contentText="Something you have entered isn't saved yet. Leave without it?"
        confirmButtonText="Leave"
      />
    </View>
  );
}

export default MultiloginSideMenu;

const styles = StyleSheet.create({
  menu: { flex: 1, backgroundColor: COLOR_BACKGROUND },
  entries: { paddingVertical: 8 },
  types: {
    flexDirection: 'row',
    // Its upper line covers that of the logo.
    marginTop: -1,
    marginBottom: 16,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: COLOR_GREY_800,
  },
  type: { flex: 1, minHeight: 48, alignItems: 'center', justifyContent: 'center' },
  separated: { borderLeftWidth: 1, borderColor: COLOR_GREY_800 },
  typeName: { color: COLOR_BLACK_500, fontSize: 18, fontWeight: 'bold' },
  selected: { color: COLOR_BLACK_800, fontSize: 22 },
});
