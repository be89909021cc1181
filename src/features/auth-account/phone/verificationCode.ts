export const VERIFICATION_CODE_LENGTH = 6;

/** How long a code may be on its way before another one is offered, in milliseconds. */
export const VERIFICATION_CODE_RESEND_TIMEOUT = 15_000;
