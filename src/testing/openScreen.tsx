import { act, render, waitFor } from '@testing-library/react-native';
import { hideMessage } from '@/core/flashMessage';
import { NavigationService, type GivenTo, type ScreenName } from '@/core/navigation';
import { logout } from '@/core/session/actions';
import { App } from '@/shell/App';
import { store } from '@/shell/store';
import { button } from './person';
import { signInAs } from './signInAs';

/** Starts the whole app, signs in as somebody of the demo community and goes to a screen. */
export async function openScreen<Name extends ScreenName>(
  person: string,
  name: Name,
  ...params: GivenTo<Name>
) {
  await render(<App />);
  await button('Login');
  await act(() => signInAs(person));
  await waitFor(() => expect(NavigationService.knows(name)).toBe(true));
  await act(() => NavigationService.returnTo(name, ...params));
}

/** At the end of a test: the next one begins signed out and without a message. */
export async function leaveApp() {
  await act(() => store.dispatch(logout()));
  await act(hideMessage);
}
