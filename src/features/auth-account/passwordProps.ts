const PASSWORD = { secureTextEntry: true, autoCapitalize: 'none', autoCorrect: false } as const;

/** For the password of an account: phones offer the one that they have stored. */
export const CURRENT_PASSWORD = {
  ...PASSWORD,
  autoComplete: 'current-password',
  textContentType: 'password',
} as const;

/** For a password that is being chosen: phones propose one and store it. */
export const NEW_PASSWORD = {
  ...PASSWORD,
  autoComplete: 'new-password',
  textContentType: 'newPassword',
} as const;
