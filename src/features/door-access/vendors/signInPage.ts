import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { GivenUp } from './loginWindow';
import type { Run } from './vendor';

/** The code that a sign-in page sends to the app's own address; one in any other is nobody's. */
export function codeIn(url: string, redirect: string) {
  const [address, search = ''] = url.split('#')[0].split('?');
  const isRedirect = address.replace(/\/$/, '') === redirect.replace(/\/$/, '');
  return isRedirect ? new URLSearchParams(search).get('code') : null;
}

type Page = {
  name: string;
  link: string;
  redirect: string;
  /** Said when a code is refused, and the page stays for another try. Without it, the login fails. */
  retryText?: string;
};

/**
 * Shows a vendor's own sign-in page, which keeps nothing for the next person, and exchanges the code
 * that comes back for tokens. Whoever closes the page has given the login up.
 */
export function signInPage<Tokens>(
  run: Run,
  { name, link, redirect, retryText }: Page,
  exchange: (code: string) => Promise<Tokens>,
) {
  const tokens = new Promise<Tokens>((resolve, reject) => {
    let exchanged = '';
    let attempt = Promise.resolve();

    const tryCode = async (code: string) => {
      try {
        resolve(await run.wait(exchange(code)));
      } catch (failure) {
        if (retryText) return run.tell('warning', retryText);
        reject(failure);
      }
      if (NavigationService.topScreen() === SCREEN_NAMES.APP_WEB_VIEWER) {
        NavigationService.returnTo(SCREEN_NAMES.APP_KEYLESS_ACCESS);
      }
    };

    NavigationService.navigate(SCREEN_NAMES.APP_WEB_VIEWER, {
      link,
      name,
      endsAt: redirect,
      isPrivate: true,
      onNavigationStateChange({ url }) {
        const code = codeIn(url, redirect);
        // The same address is told more than once.
        if (!code || code === exchanged) return;
        exchanged = code;
        attempt = tryCode(code);
      },
      onClose: () => void attempt.then(() => reject(new GivenUp())),
    });
  });
  return run.wait(tokens);
}
