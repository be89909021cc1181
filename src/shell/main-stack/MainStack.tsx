import { FaultBoundary } from '@/components/FaultBoundary';
import { SCREEN_NAMES, type ParamList, type ScreenKey, type ScreenName } from '@/core/navigation';
import { createStack } from '@/core/navigation/stack';
import { optionsOf, screenOptions } from './headerOptions';
import type { ScreenLine } from './screenLine';
import { screenTable } from './screenTable';
import { useViewer } from './viewer';

const Stack = createStack<ParamList>();

// From here on a screen's parameters are whatever its callers gave it.
const lines = Object.entries(screenTable) as unknown as [ScreenKey, ScreenLine][];

/** The one stack of all screens that a signed-in user can reach. */
export function MainStack({ initialRouteName }: { initialRouteName: ScreenName }) {
  const viewer = useViewer();

  return (
    <Stack.Navigator
      initialRouteName={initialRouteName}
      screenOptions={screenOptions}
      screenLayout={({ children }) => <FaultBoundary>{children}</FaultBoundary>}
    >
      {lines.map(([key, line]) => {
        const [screen, , , special] = line;
        if (special?.isThere?.(viewer) === false) return null;
        const component = special?.screenFor ? special.screenFor(viewer) : screen;
        const name = SCREEN_NAMES[key];
        const options = optionsOf(line, viewer);
        return <Stack.Screen key={key} {...{ name, options, component }} />;
      })}
    </Stack.Navigator>
  );
}
