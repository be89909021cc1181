import { lazyComponent } from '@/components/lazyComponent';

/* What other features place on their screens. */
export { VerificationCodeInput } from './phone/VerificationCodeInput';
export { VERIFICATION_CODE_LENGTH } from './phone/verificationCode';

/** It brings the numbering plans of all countries, so it loads when it is first drawn. */
export const PhoneNumberModal = lazyComponent(
  () => import('./phone/PhoneNumberModal').then((module) => module.PhoneNumberModal),
  { isPart: true },
);
