import { lazyComponent, page } from '@/components/lazyComponent';

/** The screens of the sign-in stack. All but the welcome screen load when they are first needed. */
export { Main } from './Main';
export const SignIn = page(() => import('./SignIn'), 'SignIn');
export const SignInPassStep = page(() => import('./SignInPassStep'), 'SignInPassStep');
export const MultiloginMain = page(() => import('../multi-login/MultiloginMain'), 'MultiloginMain');
export const MultiloginSignIn = page(() => import('../multi-login/MultiSignIn'), 'MultiSignIn');
export const VisitorsAppSignIn = page(
  () => import('../visitor/VisitorsAppSignIn'),
  'VisitorsAppSignIn',
);
export const SignUpCommunityCode = lazyComponent(() =>
  import('../sign-up').then((module) => module.SignUpCommunityCode),
);
export const SignUpEmail = lazyComponent(() =>
  import('../sign-up').then((module) => module.SignUpEmail),
);
export const SignUpPersonalData = lazyComponent(() =>
  import('../sign-up').then((module) => module.SignUpPersonalData),
);
export const Forgot = page(() => import('../recovery/Forgot'), 'Forgot');
export const Success = page(() => import('../recovery/Success'), 'Success');
export const Resend = page(() => import('../recovery/Resend'), 'Resend');
export const Activation = page(() => import('../recovery/Activation'), 'Activation');
export const ChangePassword = page(() => import('../recovery/ChangePassword'), 'ChangePassword');
export const FileViewerAuth = page(
  () => import('@/components/viewers/FileViewerAuth'),
  'FileViewerAuth',
);
