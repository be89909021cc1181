import { SignOutIcon } from 'phosphor-react-native/src/icons/SignOut';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { COLOR_BACKGROUND, COLOR_BLACK_800 } from '@/components/theme/tokens';
import { LogoHeader } from '../menu/SideMenuHeader';
import { SideMenuItem } from '../menu/SideMenuItem';
import { useLogOut } from '../useLogOut';

/** None of the pages that the menus of other editions lead to is here. */
export function WebAppMenu() {
  const { top } = useSafeAreaInsets();
  const logOut = useLogOut();
  return (
    <View testID="SideMenu" style={[styles.menu, { paddingTop: top }]}>
      <LogoHeader canBeDevelopment />
      <View accessibilityRole="menu" style={styles.entries}>
        <SideMenuItem
          title="Log out"
          icon={<SignOutIcon size={24} color={COLOR_BLACK_800} />}
          onPress={logOut}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  menu: { flex: 1, backgroundColor: COLOR_BACKGROUND },
  entries: { paddingVertical: 8 },
});
