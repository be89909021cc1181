import { logout, signIn } from '@/core/session/actions';
import { signInBody } from '@/features/auth-account/sign-in/signInBody';
import { settings } from '@/platform/settings';
import { store } from '@/shell/store';
import { startSandbox } from './sandbox';

/** Signs in as somebody of the demo community, with its chats and calls in reach. */
export async function startMessaging(name: string) {
  const sandbox = startSandbox();
  settings.MESSAGING_URL = 'http://sandbox.example/sandbox/messaging';
  await store.dispatch(signIn(signInBody(`${name}@example.com`, 'Welcome1')));
  return sandbox;
}

/** At the end of a test: the connection for the news closes with the session. */
export async function endMessaging() {
  await store.dispatch(logout());
  delete settings.MESSAGING_URL;
}
