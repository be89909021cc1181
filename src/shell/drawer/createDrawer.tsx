import {
  CommonActions,
  createNavigatorFactory,
  DrawerActions,
  useNavigationBuilder,
} from '@react-navigation/native';
import {
  useLayoutEffect,
  useRef,
  useState,
  type ComponentProps,
  type ComponentType,
  type ReactNode,
} from 'react';
import { Platform, StyleSheet, View, type GestureResponderHandlers } from 'react-native';
import { lazyComponent } from '@/components/lazyComponent';
import { Covered } from '@/components/overlay/Covered';
import { swallowPresses } from '@/components/overlay/layers';
import { useIdle } from '@/components/useIdle';
import { drawerRouter, isDrawerOpen, screenBelow, type DrawerState } from './drawerRouter';

/** What a menu in the drawer does with the app. */
export type DrawerNavigation = {
  closeDrawer: () => void;
  /** Opens a screen of the stack that the drawer holds under this name, or returns to it. */
  navigate: (name: string, step: { screen: string }) => void;
};

type Props = {
  children: ReactNode;
  /** The menu. It stays mounted while the drawer is closed. */
  Content: ComponentType<{ navigation: DrawerNavigation }>;
  isEnabled: boolean;
  canSwipe: boolean;
  overlayColor: string;
};

const DrawerPanel = lazyComponent(
  () => import('./DrawerPanel').then((module) => module.DrawerPanel),
  { isPart: true },
);

/** The first screen doesn't wait for the drawer, unless somebody asks for it at once. */
function LatePanel(props: ComponentProps<typeof DrawerPanel>) {
  const isIdle = useIdle();
  return isIdle || props.isOpen ? <DrawerPanel {...props} /> : null;
}

/** On an iPhone the same swipe leads back from a screen that lies above another one. */
const leadsBack = ({ routes, index }: DrawerState) =>
  Platform.OS === 'ios' && (routes[index].state?.index ?? 0) > 0;

/**
 * The second tap of a double tap comes when the first has opened the menu or another screen. It must
 * hit nothing there: neither close the menu nor lead on, nor back once more.
 */
function useOneTap(state: DrawerState, isOpen: boolean) {
  const stack = state.routes[state.index].state?.key;
  const view = `${screenBelow(state)} ${isOpen}`;
  const before = useRef({ stack, view });
  useLayoutEffect(() => {
    // The first screen of a stack comes by itself, and may be used at once.
    if (before.current.stack === stack && before.current.view !== view) swallowPresses();
    before.current = { stack, view };
  }, [stack, view]);
}

/**
 * A drawer over one screen. Its panel lies above the screen and not around it, so it can arrive
 * later without building the screen anew.
 */
function DrawerNavigator({ children, Content, isEnabled, canSwipe, overlayColor }: Props) {
  const { state, navigation, descriptors, render } = useNavigationBuilder(drawerRouter, {
    children,
  });
  const [edgeSwipe, setEdgeSwipe] = useState<GestureResponderHandlers>();
  const isOpen = isEnabled && isDrawerOpen(state);
  useOneTap(state, isOpen);
  const hasFirstScreen = state.routes[state.index].state !== undefined;
  const close = () => navigation.dispatch(DrawerActions.closeDrawer());
  const menu: DrawerNavigation = {
    closeDrawer: close,
    // The stack takes this step itself. As its parameters, it would close screens that hold unsaved
    // work without asking.
    navigate: (name, { screen }) =>
      navigation.dispatch({
        ...CommonActions.navigate(screen, undefined, { pop: true }),
        target: state.routes.find((route) => route.name === name)?.state?.key,
      }),
  };

  return render(
    <View style={styles.fill}>
      {/* On a bad connection the panel may be late; until then the screen stays in use. */}
      <Covered isCovered={isOpen && edgeSwipe !== undefined}>
        <View collapsable={false} style={styles.fill} {...(isEnabled ? edgeSwipe : undefined)}>
          {descriptors[state.routes[state.index].key].render()}
        </View>
      </Covered>
      {isEnabled && hasFirstScreen && (
        <LatePanel
          isOpen={isOpen}
          canSwipe={canSwipe && !leadsBack(state)}
          onEdgeSwipe={setEdgeSwipe}
          overlayColor={overlayColor}
          onOpen={() => navigation.dispatch(DrawerActions.openDrawer())}
          onClose={close}
        >
          <Content navigation={menu} />
        </LatePanel>
      )}
    </View>,
  );
}

export const createDrawer = createNavigatorFactory(DrawerNavigator);

const styles = StyleSheet.create({ fill: { flex: 1 } });
