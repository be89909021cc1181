import { signIn } from '@/core/session/actions';
import { signInBody } from '@/core/session/signInBody';
import { store } from '@/shell/store';

/** Signs somebody of the demo community in, without the screens for it. */
export const signInAs = (person: string, password = 'Welcome1') =>
  store.dispatch(signIn(signInBody(`${person}@example.com`, password)));
