type FormFile = { uri: string; name: string; type: string };

/** Adds a file of this phone, which is read only when the form is sent. */
export const appendFile = (form: FormData, field: string, { uri, name, type }: FormFile) =>
  // A phone's form takes the address of a file; the shared types know the browser's form only.
  form.append(field, { uri, name, type } as unknown as Blob);
