import type { ReactNode } from 'react';
import type { Form } from '@/core/forms/useForm';
import { Input, type InputProps } from './Input';

type TextIn<Values> = {
  [Name in keyof Values]: Values[Name] extends string ? Name : never;
}[keyof Values] &
  string;

type Props<Values extends object> = Omit<InputProps, 'ref' | 'value' | 'invalid' | 'hint'> & {
  form: Form<Values>;
  name: TextIn<Values>;
  /** Where the keyboard's return key leads. */
  next?: TextIn<Values>;
  /** It sends the form: for the last field of a form that nobody sends half filled in. */
  sends?: boolean;
  /** Shown in place of the form's own error for the field. */
  error?: ReactNode;
};

/** A text field of a form, tied to it by its name, with its error and room for that. */
export function FormField<Values extends object>({
  form,
  name,
  next,
  sends = false,
  error = form.shownError(name),
  onBlur,
  ...field
}: Props<Values>) {
  const isArea = field.inputType === 'textarea';
  const change = form.handleChange(name);
  const onReturn = () => {
    if (next) form.focus(next);
    else if (sends) void form.handleSubmit();
  };
  return (
    <Input
      ref={form.register(name)}
      testID={name}
      value={String(form.values[name])}
      // An e-mail address has no blanks, but a pasted one may bring some that nobody sees.
      onChangeText={(text) => change(field.inputMode === 'email' ? text.replace(/\s/g, '') : text)}
      // In an area the key begins a new line.
      onSubmitEditing={isArea ? undefined : onReturn}
      // The keyboard stays up while it moves on.
      submitBehavior={isArea ? 'newline' : next ? 'submit' : 'blurAndSubmit'}
      returnKeyType={isArea ? undefined : next ? 'next' : 'done'}
      isDisabled={form.isSubmitting}
      {...field}
      onBlur={() => {
        form.handleBlur(name);
        onBlur?.();
      }}
      invalid={Boolean(error)}
      hint={error}
    />
  );
}
