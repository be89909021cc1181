import {
  createNavigatorFactory,
  NavigationContext,
  NavigationRouteContext,
  StackRouter,
  useNavigationBuilder,
  type NavigationProp,
  type ParamListBase,
  type RouteProp,
} from '@react-navigation/native';
import type {
  createNativeStackNavigator,
  NativeStackNavigationOptions,
  NativeStackNavigationProp,
  NativeStackNavigatorProps,
} from '@react-navigation/native-stack';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { StackHeader } from './StackHeader';
import { usePageFocus } from './usePageFocus';

type Options = NativeStackNavigationOptions;

/**
 * The stack of screens in a browser. It knows the options that the app uses, and is a good part
 * lighter than the navigation kit's own, which the first screen would have to wait for.
 */
function BrowserStack({
  children,
  initialRouteName,
  screenOptions,
  screenLayout,
}: NativeStackNavigatorProps) {
  const { state, descriptors, render } = useNavigationBuilder(StackRouter, {
    children,
    initialRouteName,
    screenOptions,
    screenLayout,
  });
  const liesOver = (index: number) =>
    (descriptors[state.routes[index].key].options as Options).presentation === 'transparentModal';
  // A dialog leaves what lies below it in sight.
  let lowest = state.index;
  while (lowest > 0 && liesOver(lowest)) lowest -= 1;

  return render(
    <View style={styles.fill}>
      {state.routes.map((route, index) => {
        const { navigation, options, render: renderScreen } = descriptors[route.key];
        return (
          <Scene
            key={route.key}
            options={options as Options}
            navigation={navigation as unknown as NativeStackNavigationProp<ParamListBase>}
            route={route as RouteProp<ParamListBase>}
            isVisible={index >= lowest}
            isFocused={index === state.index}
            canGoBack={index > 0}
          >
            {renderScreen()}
          </Scene>
        );
      })}
    </View>,
  );
}

type SceneProps = {
  options: Options;
  navigation: NativeStackNavigationProp<ParamListBase>;
  route: RouteProp<ParamListBase>;
  isVisible: boolean;
  isFocused: boolean;
  canGoBack: boolean;
  children: ReactNode;
};

function Scene({ children, isVisible, isFocused, canGoBack, ...screen }: SceneProps) {
  const { options, navigation, route } = screen;
  const { headerShown = true, headerTransparent, header, contentStyle, presentation } = options;
  const isDialog = presentation === 'transparentModal';
  const pageFocus = usePageFocus(isFocused);

  return (
    // Neither a finger nor the Tab key reaches what lies below a dialog.
    <div {...pageFocus} inert={!isFocused} style={{ display: 'contents' }}>
      <View
        style={[StyleSheet.absoluteFill, !isDialog && styles.opaque, !isVisible && styles.hidden]}
      >
        {headerShown && (
          <NavigationContext.Provider value={navigation as NavigationProp<ParamListBase>}>
            <NavigationRouteContext.Provider value={route}>
              <View style={headerTransparent && styles.overlaid}>
                {header ? header(screen) : <StackHeader {...screen} canGoBack={canGoBack} />}
              </View>
            </NavigationRouteContext.Provider>
          </NavigationContext.Provider>
        )}
        <View style={[styles.content, contentStyle]}>{children}</View>
      </View>
    </div>
  );
}

export const createStack = createNavigatorFactory(
  BrowserStack,
) as unknown as typeof createNativeStackNavigator;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // The header comes first for readers; the content may lie below it or under it.
  content: { flex: 1 },
  opaque: { backgroundColor: '#f2f2f2' },
  hidden: { display: 'none' },
  overlaid: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
});
