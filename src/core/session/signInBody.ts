/** The body of the session request, form-encoded. Both values go as they were typed. */
export const signInBody = (email: string, password: string) =>
  `email=${encodeURIComponent(email)}&password=${encodeURIComponent(password)}`;
