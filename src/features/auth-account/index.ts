/* What other features place on their screens. */
export { PhoneNumberModal } from './phone/PhoneNumberModal';
export { VerificationCodeInput } from './phone/VerificationCodeInput';
export { VERIFICATION_CODE_LENGTH } from './phone/verificationCode';
