import { lazyComponent } from '@/components/lazyComponent';
import { PlaceholderScreen } from '@/components/PlaceholderScreen';

/** The screens of the sign-in stack. All but the welcome screen load when they are first needed. */
export { Main } from './Main';
export const SignIn = lazyComponent(() => import('./SignIn').then((module) => module.SignIn));
export const SignInPassStep = lazyComponent(() =>
  import('./SignInPassStep').then((module) => module.SignInPassStep),
);
export const MultiloginMain = PlaceholderScreen;
export const MultiloginSignIn = PlaceholderScreen;
export const VisitorsAppSignIn = PlaceholderScreen;
export const SignUpCommunityCode = PlaceholderScreen;
export const SignUpEmail = PlaceholderScreen;
export const SignUpPersonalData = PlaceholderScreen;
export const Forgot = PlaceholderScreen;
export const Success = PlaceholderScreen;
export const Resend = PlaceholderScreen;
export const Activation = PlaceholderScreen;
export const ChangePassword = PlaceholderScreen;
export const FileViewerAuth = PlaceholderScreen;
