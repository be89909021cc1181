import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import type { HeaderProps } from '@/components/Header';
import type { ParamsOf, SCREEN_NAMES, ScreenKey, ScreenName, ScreenProps } from '@/core/navigation';
import type { Viewer } from './viewer';

/** What each part of a header is told about its screen. */
export type HeaderPartProps = ScreenProps<ScreenName>;

/** What stands on the right of a header. The title ends before it. */
export type RightPart = {
  Part: ComponentType<HeaderPartProps>;
  /** In points; where it is 0 there is no such part. */
  width: (viewer: Viewer) => number;
};

type FixedOrFor<Value, Given> = Value | ((given: Given, viewer: Viewer) => Value);

/** What sets a screen apart. `Given` are its route parameters; any of them may be missing. */
export type Special<Screen = ComponentType, Given = object> = {
  /** Replaces the screen where it depends on the viewer. */
  screenFor?: (viewer: Viewer) => Screen;
  /** The screen exists only where this is true. */
  isThere?: (viewer: Viewer) => boolean;
  /** What else the header bar is told. */
  header?: HeaderProps | ((given: Given, navigation: HeaderPartProps['navigation']) => HeaderProps);
  /** Stands in place of the header bar. */
  left?: ComponentType<HeaderProps & HeaderPartProps>;
  /** Stands in place of the chat shortcut; `null` leaves the right side empty. */
  right?: RightPart | null;
  /** Stands in place of the whole header. */
  whole?: ComponentType<HeaderPartProps>;
  options?: NativeStackNavigationOptions;
};

export type ScreenLine<Screen = ComponentType, Given = object> = [
  screen: Screen,
  title?: FixedOrFor<string | undefined, Given>,
  /** Without an icon there is no header bar: the navigation kit draws what `options` say. */
  icon?: FixedOrFor<'menu' | 'back' | 'close' | 'none' | null, Given>,
  special?: Special<Screen, Given>,
];

type NameOf<Key extends ScreenKey> = (typeof SCREEN_NAMES)[Key];

export type ScreenTable = {
  [Key in ScreenKey]?: ScreenLine<
    ComponentType<ScreenProps<NameOf<Key>>> | ComponentType,
    Partial<NonNullable<ParamsOf<NameOf<Key>>>>
  >;
};
