import { whenLost } from '@/core/requests/failures';

type Page = { isFocused: () => boolean };

/**
 * For what the app looks for itself before it is sent again from the same page: whoever is still there
 * only has to press again. Whoever has left reads where to look.
 *
 *   await add().catch(whenLostOn(navigation, 'No answer came. Please try again: …', "We don't know …"));
 */
export const whenLostOn = (page: Page, tryAgain: string, look: string) => (failure: unknown) =>
  whenLost(page.isFocused() ? tryAgain : look)(failure);
