/** What the short notices at the bottom of the screen say most often. */
export const NOTIFICATIONS = {
  SUCCESS: 'Successfully updated',
  WARNING: 'Something went wrong',
  LOG_OUT_SUCCESS: 'Logged out successful',
  SIGN_IN_SUCCESS: 'Login successful',
  SIGN_UP_SUCCESS: 'Account successfully created',
  EMAIL_SENT: 'Email sent',
  CHECK_IN: 'Check-in Successful',
};
