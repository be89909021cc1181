import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { Platform } from 'react-native';
import { Header, type HeaderProps } from '@/components/Header';
import { COLOR_BACKGROUND, COLOR_BLACK_800, COLOR_PRIMARY } from '@/components/theme/tokens';
import { isOstrevin } from '@/core/config';
import { SCREEN_NAMES } from '@/core/navigation';
import { chat } from './headers/ChatAndBell';
import { TitleSide } from './headers/TitleSide';
import type { HeaderPartProps, ScreenLine } from './screenLine';
import type { Viewer } from './viewer';

const getHeaderBackgroundColor = () => (isOstrevin() ? COLOR_PRIMARY : COLOR_BLACK_800);

/** What all screens have in common. Every title stands in the left part, beside its icon. */
export const screenOptions: NativeStackNavigationOptions = {
  headerStyle: { backgroundColor: getHeaderBackgroundColor() },
  contentStyle: { backgroundColor: COLOR_BACKGROUND },
  // In the browser even an empty title is a heading.
  headerTitle: Platform.OS === 'web' ? () => null : '',
  headerTitleAlign: 'left',
  headerBackVisible: false,
  headerLeftBackgroundVisible: false,
  headerRightBackgroundVisible: false,
  // The clock and the battery, on the dark header.
  statusBarStyle: 'light',
  // Else an iPhone goes back at any stroke to the right: of a signature, or over a row. The edge stays.
  fullScreenGestureEnabled: false,
};

type Route = HeaderPartProps['route'];
const ICONS = { menu: 'menu', back: 'arrow-back', close: 'close', none: undefined } as const;

function titleOf([, title]: ScreenLine, route: Route, viewer: Viewer) {
  return typeof title === 'function' ? title(route.params ?? {}, viewer) : title;
}

/** What a notice has opened above a call leads back to it: with the menu the call would end. */
function isAboveCall({ route, navigation }: HeaderPartProps) {
  const { routes } = navigation.getState();
  const place = routes.findIndex(({ key }) => key === route.key);
  return routes.slice(0, place).some(({ name }) => name === SCREEN_NAMES.APP_CALL_SCREEN);
}

/** The options of one screen, worked out each time that the stack draws it. */
export const optionsOf =
  (line: ScreenLine, viewer: Viewer) =>
  ({ route, navigation }: HeaderPartProps): NativeStackNavigationOptions => {
    const [, , iconOrRule, special = {}] = line;
    const { whole: Whole, left: Left = Header, right = chat, header, options } = special;
    const part = { route, navigation };

    if (Whole) return { header: () => <Whole {...part} />, ...options };

    const given = route.params ?? {};
    const title = titleOf(line, route, viewer);
    const wanted = typeof iconOrRule === 'function' ? iconOrRule(given, viewer) : iconOrRule;
    const icon = wanted === 'menu' && isAboveCall(part) ? 'back' : wanted;
    const bar: HeaderProps & HeaderPartProps = {
      title,
      iconName: ICONS[icon ?? 'none'],
      showActionIcon: icon !== 'none',
      ...(typeof header === 'function' ? header(given, navigation) : header),
      ...part,
    };
    const taken = right?.width(viewer) ?? 0;
    const left = () => (
      <TitleSide taken={taken}>
        <Left {...bar} />
      </TitleSide>
    );
    return {
      ...(icon
        ? { headerLeft: left }
        : { headerTitle: title || screenOptions.headerTitle, headerBackVisible: true }),
      ...(right && taken > 0 && { headerRight: () => <right.Part {...part} /> }),
      ...options,
    };
  };
