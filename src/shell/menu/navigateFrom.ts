import type { ScreenName } from '@/core/navigation';
import { askAboutUnsaved } from '@/core/navigation/unsaved';
import type { DrawerNavigation } from '../drawer/createDrawer';

/** Opens a screen of the stack that lies under the drawer, or returns to it when it is there. */
export const navigateFrom = (navigation: DrawerNavigation) => (screen: ScreenName) => {
  navigation.closeDrawer();
  askAboutUnsaved(() => navigation.navigate('AppStackNavigator', { screen }));
};
