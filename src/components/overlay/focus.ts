import { useFocusEffect } from '@react-navigation/native';
import { useRef, type ComponentRef } from 'react';
import { AccessibilityInfo, Keyboard, Platform, type View } from 'react-native';

type Place = ComponentRef<typeof View>;
type Find = () => Place | null;

/** `pressed` is what was pressed last with a screen reader, on the page or in a dialog above it. */
type Page = { findTitle: Find; pressed: (Place & { isConnected?: boolean }) | null };

/** The one in front. */
let page: Page = { findTitle: () => null, pressed: null };

export const notePress = ({ target }: { target: unknown }) => {
  page.pressed = target as Place;
};

/** A screen reader passes over what has yet to come into sight. */
const ARRIVAL = 300;

/**
 * Leads Android's screen reader into a dialog or a page, which it takes for a part of the one before. An
 * iPhone's finds the way by itself.
 */
function leadTo(find: Find) {
  if (Platform.OS !== 'android') return;
  setTimeout(() => {
    const place = find();
    if (place) AccessibilityInfo.sendAccessibilityEvent(place, 'viewHoverEnter');
  }, ARRIVAL);
}

/** People go on where they were. When that is gone, or they come for the first time, they hear the title. */
const leadInto = (entered: Page) =>
  leadTo(() => {
    if (entered !== page) return null;
    return entered.pressed?.isConnected ? entered.pressed : entered.findTitle();
  });

/** The screen below gives up the focus, and with it the keyboard. Returns the way back. */
export function giveUpFocus(): () => void {
  Keyboard.dismiss();
  const below = page;
  const { pressed } = below;
  return () => {
    below.pressed = pressed;
    leadInto(below);
  };
}

export const takeFocus = (dialog: Place | null) => leadTo(() => dialog);

/** For each page, by its header. `find` gives its title and the icon beside that, as far as they are there. */
export function usePageFocus(find: () => { title: Place | null; icon: Place | null }) {
  const own = useRef<Page>({ findTitle: () => find().title ?? find().icon, pressed: null });
  useFocusEffect(() => {
    page = own.current;
    // Whoever has left it by the menu would hear the same button on every page.
    if (page.pressed === find().icon) page.pressed = null;
    leadInto(page);
  });
}

/** Phones lead to the field that is written in by themselves. */
export const showFocus: (() => void) | undefined = undefined;
