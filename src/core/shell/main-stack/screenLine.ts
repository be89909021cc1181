import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import type { HeaderProps } from '@/components/Header';
import type { ParamsOf, SCREEN_NAMES, ScreenKey, ScreenProps } from '@/core/navigation';
import type { Viewer } from './viewer';

type NameOf<Key extends ScreenKey> = (typeof SCREEN_NAMES)[Key];
type Screen<Key extends ScreenKey> =
  | ComponentType<ScreenProps<NameOf<Key>>>
  | ComponentType<object>
  | null;
/** A page that was loaded anew by its address has no parameters. */
type Given<Key extends ScreenKey> = Partial<NonNullable<ParamsOf<NameOf<Key>>>>;

export type HeaderPartProps = { navigation: ScreenProps<never>['navigation'] };

/** One screen of the main stack. */
export type ScreenLine<Key extends ScreenKey> = {
  /** A function when it depends on the viewer. `null` as long as the feature is still to come. */
  screen: Screen<Key>;
  screenFor?: (viewer: Viewer) => Screen<Key>;
  /** Leaves the screen out where this is false. */
  isThere?: (viewer: Viewer) => boolean;

  title?: string | ((given: Given<Key>, viewer: Viewer) => string | undefined);
  /** Without one there is no header bar, and the navigation kit draws what `options` ask for. */
  icon?: 'menu' | 'back' | 'close';
};
