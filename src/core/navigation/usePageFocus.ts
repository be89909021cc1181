import { useEffect, useRef, type FocusEvent } from 'react';

/** Without a title, the page's frame takes the focus. */
function focusTitle(page: HTMLElement | null) {
  const title = page?.querySelector<HTMLElement>('[role=heading]') ?? page?.querySelector('div');
  if (!title) return;
  title.tabIndex = -1;
  // A frame is for what can be pressed.
  title.style.outline = 'none';
  title.focus({ preventScroll: true });
  return title;
}

/**
 * Whoever can't see the page in front of a browser hears its title, and goes on where they have left it.
 * Gives what the element around the page needs.
 */
export function usePageFocus(isInFront: boolean) {
  const page = useRef<HTMLDivElement>(null);
  const pressed = useRef<HTMLElement>(null);

  useEffect(() => {
    const hasFocus = () => page.current?.contains(document.activeElement);
    if (!isInFront || hasFocus()) return;
    pressed.current?.focus({ preventScroll: true });
    if (hasFocus()) return;
    const first = focusTitle(page.current);
    // Some titles come with the page's data.
    const late = setTimeout(() => {
      if (first === document.activeElement) focusTitle(page.current);
    }, 1000);
    return () => clearTimeout(late);
  }, [isInFront]);

  return {
    ref: page,
    onFocus({ target }: FocusEvent<HTMLElement>) {
      // A field would open the phone's keyboard.
      pressed.current = target.matches('input, textarea') ? null : target;
    },
  };
}
