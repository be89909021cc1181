import { useState } from 'react';
import { useSubmit } from '@/core/requests/useSubmit';
import { failuresOf, type Schema } from './schema';

type Errors<Values> = Partial<Record<keyof Values, string>>;
type Touched<Values> = Partial<Record<keyof Values, boolean>>;

/** The first message for each field, in the order of its rules. */
export function errorsOf<Values extends object>(schema: Schema<Values>, values: Values) {
  const errors: Errors<Values> = {};
  for (const { path, message } of failuresOf(schema, values)) {
    errors[path.split('.')[0] as keyof Values] ??= message;
  }
  return errors;
}

/**
 * The state of a form. Errors are there from the start; a screen shows one once its field has been
 * touched: left, or part of an attempt to send. `onSubmit` runs with valid values only, and once at
 * a time; when it fails, its text shows as a warning and the fields keep what was typed.
 */
export function useForm<Values extends object>({
  initialValues,
  schema,
  onSubmit,
  fallback,
}: {
  initialValues: Values;
  schema: Schema<Values>;
  onSubmit: (values: Values) => Promise<unknown>;
  fallback?: string;
}) {
  const [values, setValues] = useState(initialValues);
  const [touched, setTouched] = useState<Touched<Values>>({});
  const { submit, isSubmitting } = useSubmit(onSubmit, { fallback });
  const errors = errorsOf(schema, values);

  const setFieldValue = <Field extends keyof Values>(field: Field, value: Values[Field]) =>
    setValues((before) => ({ ...before, [field]: value }));
  const setFieldTouched = (field: keyof Values, isTouched = true) =>
    setTouched((before) => ({ ...before, [field]: isTouched }));

  return {
    values,
    errors,
    touched,
    isSubmitting,
    isValid: Object.keys(errors).length === 0,
    setFieldValue,
    setFieldTouched,
    handleChange: (field: keyof Values) => (text: string) =>
      setFieldValue(field, text as Values[typeof field]),
    /** The error to show under the field, if any. */
    shownError: (field: keyof Values) => (touched[field] ? errors[field] : undefined),
    async handleSubmit() {
      const all = Object.keys(values) as (keyof Values)[];
      setTouched(Object.fromEntries(all.map((field) => [field, true])) as Touched<Values>);
      if (Object.keys(errors).length === 0) await submit(values);
    },
  };
}

export type Form<Values extends object> = ReturnType<typeof useForm<Values>>;
