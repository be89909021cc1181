import { View, type StyleProp, type ViewStyle } from 'react-native';
import { useKeepClear } from '@/components/overlay/keepClear';
import type { ScreenName } from '@/core/navigation';
import { SideMenuItem } from './SideMenuItem';
import type { SideMenuEntry } from './sideMenuTables';

type Props = {
  entries: SideMenuEntry[];
  navigateTo: (screen: ScreenName) => void;
  style?: StyleProp<ViewStyle>;
};

/** The list of a menu. Its Home entry is a button elsewhere. */
export const MenuEntries = ({ entries, navigateTo, style }: Props) => (
  <View ref={useKeepClear()} accessibilityRole="menu" style={style}>
    {entries
      .filter(({ isButton }) => !isButton)
      .map(({ title, icon, path }) => (
        <SideMenuItem key={title} title={title} icon={icon} onPress={() => navigateTo(path)} />
      ))}
  </View>
);
