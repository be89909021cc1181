import { lazyComponent } from '@/components/lazyComponent';

/** The screens of the sign-in stack. All but the welcome screen load when they are first needed. */
export { Main } from './Main';
export const SignIn = lazyComponent(() => import('./SignIn').then((module) => module.SignIn));
export const SignInPassStep = lazyComponent(() =>
  import('./SignInPassStep').then((module) => module.SignInPassStep),
);
export const MultiloginMain = lazyComponent(() =>
  import('../multi-login/MultiloginMain').then((module) => module.MultiloginMain),
);
export const MultiloginSignIn = lazyComponent(() =>
  import('../multi-login/MultiSignIn').then((module) => module.MultiSignIn),
);
export const VisitorsAppSignIn = lazyComponent(() =>
  import('../visitor/VisitorsAppSignIn').then((module) => module.VisitorsAppSignIn),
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
export const Forgot = lazyComponent(() =>
  import('../recovery/Forgot').then((module) => module.Forgot),
);
export const Success = lazyComponent(() =>
  import('../recovery/Success').then((module) => module.Success),
);
export const Resend = lazyComponent(() =>
  import('../recovery/Resend').then((module) => module.Resend),
);
export const Activation = lazyComponent(() =>
  import('../recovery/Activation').then((module) => module.Activation),
);
export const ChangePassword = lazyComponent(() =>
  import('../recovery/ChangePassword').then((module) => module.ChangePassword),
);
export const FileViewerAuth = lazyComponent(() =>
  import('@/components/viewers/FileViewerAuth').then((module) => module.FileViewerAuth),
);
