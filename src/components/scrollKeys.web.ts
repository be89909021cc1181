import type { ComponentRef } from 'react';
import type { ScrollView } from 'react-native';

const STOPS = 'a[href], button, input, textarea, [tabindex="0"]';

/**
 * The keys of a browser scroll what has the focus or holds it. What has nothing to press takes the
 * focus itself; elsewhere that would be one stop too many.
 */
export function scrollKeys(scroller: ComponentRef<typeof ScrollView> | null) {
  if (!scroller) return;
  const element = scroller as unknown as HTMLElement;
  const choose = () => {
    if (element.querySelector(STOPS)) element.removeAttribute('tabindex');
    else element.tabIndex = 0;
  };
  choose();
  new MutationObserver(choose).observe(element, { childList: true, subtree: true });
}
