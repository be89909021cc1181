/*
 * What other features place on their screens. `PhoneNumberModal`, `ResetPassword` and `ResetSuccess`
 * are members of the kit, `@/components`: their code loads when they are first drawn.
 */
export { VerificationCodeInput } from './phone/VerificationCodeInput';
export { VERIFICATION_CODE_LENGTH } from './phone/verificationCode';
