import { act } from '@testing-library/react-native';
import { logout } from '@/core/session/actions';
import { settings } from '@/platform/settings';
import { store } from '@/shell/store';
import { startSandbox } from './sandbox';
import { signInAs } from './signInAs';

/** The demo community with its chats and calls. */
export function startChats() {
  settings.MESSAGING_URL = 'http://sandbox.example/sandbox/messaging';
  return startSandbox();
}

/** The same, with somebody signed in. */
export async function startMessaging(name: string) {
  const sandbox = startChats();
  await signInAs(name);
  return sandbox;
}

/** At the end of a test: the connection for the news closes with the session. */
export async function endMessaging() {
  await act(() => store.dispatch(logout()));
  delete settings.MESSAGING_URL;
}
