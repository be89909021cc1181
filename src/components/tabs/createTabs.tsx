import {
  createMaterialTopTabNavigator,
  type MaterialTopTabNavigationOptions,
} from '@react-navigation/material-top-tabs';
import { useIsFocused, type ParamListBase } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { useWindowDimensions, type TextStyle, type ViewStyle } from 'react-native';
import { Covered } from '../overlay/Covered';
import { COLOR_BLACK_200, COLOR_PRIMARY, COLOR_TRANSPARENT, FONT } from '../theme/tokens';
import { useHasLargeText } from '../useHasLargeText';

/** Here three labels with their numbers would read as one. */
const NARROW = 360;
const LABEL: TextStyle = {
  fontFamily: FONT.regular,
  fontSize: 13,
  marginHorizontal: 0,
  textTransform: 'capitalize',
};

const WIDE_ITEM: ViewStyle = { width: 'auto', paddingHorizontal: 12 };

const LOOK: MaterialTopTabNavigationOptions = {
  tabBarActiveTintColor: COLOR_PRIMARY,
  tabBarIndicatorStyle: { backgroundColor: COLOR_PRIMARY },
  // Room for "Scheduled (12)" on a narrow phone.
  tabBarItemStyle: { paddingHorizontal: 0 },
  tabBarStyle: {
    marginHorizontal: 10,
    backgroundColor: COLOR_TRANSPARENT,
    boxShadow: 'none',
    elevation: 0,
    shadowOpacity: 0,
  },
  sceneStyle: { backgroundColor: COLOR_TRANSPARENT },
};

type TabsProps = {
  /** Of the labels that aren't chosen. */
  tint?: string;
  /** Each page is drawn when it is first shown, and stays. */
  isLazy?: boolean;
  children: ReactNode;
};

/**
 * Tabs across the top of a screen, each one a route of its own. Its title is the label:
 *
 *   const { Tabs, Tab } = createTabs<{ Open: undefined; Done: undefined }>();
 *   <Tabs><Tab name="Open" component={Open} options={{ title: `Open (${count})` }} />…</Tabs>
 */
export function createTabs<Screens extends ParamListBase>() {
  const { Navigator, Screen } = createMaterialTopTabNavigator<Screens>();

  function Tabs({ isLazy = false, tint = COLOR_BLACK_200, children }: TabsProps) {
    const window = useWindowDimensions();
    const isNarrow = window.width < NARROW;
    const hasLargeText = useHasLargeText();
    return (
      <Navigator
        initialLayout={window}
        // The way back leads out of the page, whichever of its tabs is open.
        backBehavior="none"
        screenOptions={{
          ...LOOK,
          tabBarLabelStyle: isNarrow ? { ...LABEL, fontSize: 12 } : LABEL,
          tabBarInactiveTintColor: tint,
          // Each label then takes the room that it needs.
          ...(hasLargeText && { tabBarScrollEnabled: true, tabBarItemStyle: WIDE_ITEM }),
          lazy: isLazy,
        }}
        screenLayout={(screen) => <Page>{screen.children}</Page>}
      >
        {children}
      </Navigator>
    );
  }
  return { Tabs, Tab: Screen };
}

/** The other pages lie beside the screen, where the Tab key would still reach them. */
const Page = ({ children }: { children: ReactNode }) => (
  <Covered isCovered={!useIsFocused()}>{children}</Covered>
);
