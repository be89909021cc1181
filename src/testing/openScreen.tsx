import { act, render, waitFor } from '@testing-library/react-native';
import { NavigationService, type ScreenName } from '@/core/navigation';
import { signIn } from '@/core/session/actions';
import { signInBody } from '@/features/auth-account/sign-in/signInBody';
import { App } from '@/shell/App';
import { store } from '@/shell/store';
import { button } from './person';

/** Starts the whole app, signs in as somebody of the demo community and goes to a screen. */
export async function openScreen(person: string, name: ScreenName) {
  await render(<App />);
  await button('Login');
  await act(() => store.dispatch(signIn(signInBody(`${person}@example.com`, 'Welcome1'))));
  await waitFor(() => expect(NavigationService.knows(name)).toBe(true));
  await act(() => NavigationService.navigate(name));
}
