import { useRef, useState } from 'react';
import { hideMessage, showMessage } from '@/core/flashMessage';
import { useSubmit } from '@/core/requests/useSubmit';
import { isWork } from './isWork';
import { failuresOf, type Schema } from './schema';

type Errors<Values> = Partial<Record<keyof Values, string>>;
type Touched<Values> = Partial<Record<keyof Values, boolean>>;
type Field = { focus: () => void };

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
  schema = {},
  onSubmit,
  onChange,
  checksOnBlur = true,
  canSend: mayBeSent = () => true,
  isUnsaved: wouldBeLost = ({ values, saved }) => isWork(values, saved),
  fallback,
  done,
}: {
  initialValues: Values;
  schema?: Schema<Values>;
  onSubmit: (values: Values) => Promise<unknown>;
  /** Told what the person changes, to keep a draft or to drop what belongs to the old text. */
  onChange?: (changes: Partial<Values>) => void;
  /** Without it, errors wait for the first attempt to send. */
  checksOnBlur?: boolean;
  /** What else than right values the button asks for. The return key never sends what it wouldn't. */
  canSend?: (form: { values: Values; isChanged: boolean; isValid: boolean }) => boolean;
  /**
   * Whether its `SendButton` asks before the form is left: by default about what takes more than a
   * moment to enter again. Never, where that stands there again on the next visit.
   */
  isUnsaved?: (form: { values: Values; saved: Values; isChanged: boolean }) => boolean;
  fallback?: string;
  /** Read by whoever has left before it was sent. */
  done?: string;
}) {
  /** What the form began with, or last began anew with. */
  const [saved, setSaved] = useState(initialValues);
  const [values, setAllValues] = useState(initialValues);
  const [sent, setSent] = useState<Values>();
  const [touched, setTouched] = useState<Touched<Values>>({});
  /** The fields on the screen, to lead from one to the next. */
  const fields = useRef<Partial<Record<keyof Values, Field | null>>>({});
  const { submit, isSubmitting } = useSubmit(onSubmit, { fallback, done });
  const errors = errorsOf(schema, values);
  const names = Object.keys(values) as (keyof Values)[];
  const isValid = Object.keys(errors).length === 0;
  const isChanged = names.some((name) => !Object.is(values[name], saved[name]));
  const canSend = mayBeSent({ values, isChanged, isValid });
  const isUnsaved = values !== sent && wouldBeLost({ values, saved, isChanged });

  /** Sets some fields at once. */
  const setValues = (changes: Partial<Values>) => {
    // A notice speaks of what stood there before, and may lie over the button.
    hideMessage();
    onChange?.(changes);
    setAllValues((before) => ({ ...before, ...changes }));
  };
  const setFieldValue = <Name extends keyof Values>(field: Name, value: Values[Name]) =>
    setValues({ [field]: value } as unknown as Partial<Values>);
  const setFieldTouched = (field: keyof Values, isTouched = true) =>
    setTouched((before) => ({ ...before, [field]: isTouched }));

  return {
    values,
    errors,
    touched,
    isSubmitting,
    isValid,
    isChanged,
    isUnsaved,
    canSend,
    setValues,
    setFieldValue,
    setFieldTouched,
    handleBlur(field: keyof Values) {
      if (checksOnBlur) setFieldTouched(field);
    },
    handleChange: (field: keyof Values) => (text: string) =>
      setFieldValue(field, text as Values[typeof field]),
    /** The error to show under the field, if any. */
    shownError: (field: keyof Values) => (touched[field] ? errors[field] : undefined),
    /** Begins anew, from a record that has just been saved or loaded. */
    startFrom(record: Values) {
      setSaved(record);
      setAllValues(record);
      setTouched({});
    },
    /** Anything that can take the focus, so that the keyboard or an error can lead there. */
    register: (name: keyof Values) => (field: Field | null) => {
      fields.current[name] = field;
    },
    focus: (name: keyof Values) => fields.current[name]?.focus(),
    async handleSubmit() {
      if (!canSend) return;
      setTouched(Object.fromEntries(names.map((name) => [name, true])) as Touched<Values>);
      const firstWrong = names.find((name) => errors[name]);
      if (firstWrong === undefined) {
        const isAccepted = await submit(values);
        if (isAccepted) setSent(values);
        return isAccepted;
      }
      // It may be out of sight, or have no place of its own on the screen.
      const field = fields.current[firstWrong];
      if (field) field.focus();
      else showMessage({ type: 'warning', message: errors[firstWrong] ?? '' });
    },
  };
}

export type Form<Values extends object> = ReturnType<typeof useForm<Values>>;
