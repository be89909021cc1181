import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ScrollView } from '@/components/ScrollView';
import { COLOR_BACKGROUND } from '@/components/theme/tokens';
import { SCREEN_NAMES } from '@/core/navigation';
import { selectUserRole } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import type { DrawerNavigation } from '../drawer/createDrawer';
import { HomeButton } from './HomeButton';
import { MenuEntries } from './MenuEntries';
import { areMet, useMenuFlags } from './menuFlags';
import { navigateFrom } from './navigateFrom';
import { AvatarHeader, LogoHeader } from './SideMenuHeader';
import { getRoleMenu } from './sideMenuTables';

/** The menu of the signed-in person's role, without what their building doesn't have. */
export function SideMenu({ navigation }: { navigation: DrawerNavigation }) {
  const insets = useSafeAreaInsets();
  const role = useAppSelector(selectUserRole);
  const flags = useMenuFlags();
  const navigateTo = navigateFrom(navigation);

  const entries = getRoleMenu(role, flags.isHoaEnabled).filter(({ needs }) => areMet(needs, flags));
  const home = entries.find(({ isButton }) => isButton);
  const hasHome = flags.homepageAvailable || role === 'Valet' || role === 'Staff';

  return (
    <View testID="SideMenu" style={[styles.menu, { paddingTop: insets.top }]}>
      <ScrollView ignoreContentSize contentContainerStyle={styles.content}>
        {flags.homepageAvailable || role === 'Valet' ? (
          <LogoHeader
            canBeDevelopment
            onPress={role === 'Client' ? () => navigateTo(SCREEN_NAMES.HOME_PAGE) : undefined}
          />
        ) : (
          <AvatarHeader onPress={() => navigateTo(SCREEN_NAMES.APP_PROFILE)} />
        )}
        <MenuEntries entries={entries} navigateTo={navigateTo} style={styles.entries} />
        <View style={{ paddingBottom: insets.bottom + 10 }}>
          {hasHome && home && <HomeButton entry={home} onPress={() => navigateTo(home.path)} />}
        </View>
      </ScrollView>
    </View>
  );
}

export default SideMenu;

const styles = StyleSheet.create({
  menu: { flex: 1, backgroundColor: COLOR_BACKGROUND },
  content: { flexGrow: 1 },
  entries: { flexGrow: 1, paddingVertical: 8 },
});
