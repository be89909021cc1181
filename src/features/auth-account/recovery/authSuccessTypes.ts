/** What the e-mail was for, on the screens that say that it is on its way. */
export const AUTH_SUCCESS_TYPES = { SIGN_UP: 'SIGN_UP', FORGOT: 'FORGOT' } as const;
export type AuthSuccessType = (typeof AUTH_SUCCESS_TYPES)[keyof typeof AUTH_SUCCESS_TYPES];
