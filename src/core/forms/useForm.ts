import { useRef, useState } from 'react';
import { hideMessage, showMessage } from '@/core/flashMessage';
import { useSubmit } from '@/core/requests/useSubmit';
import { isSame } from '../utils/isSame';
import { asSeen, forgetDraft, getDraft, isBeingSent, keepDraft, useOpenDraft } from './drafts';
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

/** Only these wait as a draft: others may change the rest meanwhile. */
const changesOf = <Values extends object>(values: Values, saved: Values) =>
  Object.fromEntries(
    Object.entries(values).filter(([name, value]) => !isSame(value, saved[name as keyof Values])),
  );

const isEmpty = (changes: object) => Object.keys(changes).length === 0;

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
  draft,
  together = [],
}: {
  initialValues: Values;
  schema?: Schema<Values>;
  /**
   * `shown` is the record as the person has changed it, for `useSaveOver`. Where the page stays open for the
   * next one, `startFrom` empties it: else a second press sends the same again.
   */
  onSubmit: (values: Values, shown: Values) => Promise<unknown>;
  /** Told what the person changes, to keep a draft or to drop what belongs to the old text. */
  onChange?: (changes: Partial<Values>) => void;
  /** Without it, errors wait for the first attempt to send. */
  checksOnBlur?: boolean;
  /** What else than right values the button asks for. The return key never sends what it wouldn't. */
  canSend?: (form: { values: Values; isChanged: boolean; isValid: boolean }) => boolean;
  /**
   * Whether its `SendButton` asks before the form is left, and what waits as a `draft`: by default what
   * takes more than a moment to enter again. Never, where that stands there again on the next visit.
   */
  isUnsaved?: (form: { values: Values; saved: Values; isChanged: boolean }) => boolean;
  fallback?: string;
  /** Read by whoever has left before it was sent. */
  done?: string;
  /**
   * What it is about, such as "guest 12: notes". There the person's changes wait on the device until they
   * were sent or given up, whatever becomes of the page. Null for passwords, cards and codes.
   */
  draft: string | null;
  /** Fields that mean something only together, such as a start and an end: one changed, all wait. */
  together?: (keyof Values)[];
}) {
  /** What the form began with, or last began anew with. */
  const [record, setRecord] = useState(initialValues);
  const readSaved = () => (draft ? asSeen(draft, record) : record);
  const [saved, setSaved] = useState(readSaved);
  const withDraft = () => ({ ...record, ...(draft && getDraft<Values>(draft)) });
  const [values, setAllValues] = useState(withDraft);
  /** Two changes may come before it is drawn anew. */
  const newest = useRef(values);
  const show = (next: Values) => {
    newest.current = next;
    setAllValues(next);
  };
  /** They may be left without a question: they were sent, or found here and not touched. */
  const [settled, setSettled] = useState(values);
  const isLeft = () =>
    draft !== null && !isBeingSent(draft) && !isEmpty(changesOf(withDraft(), record));
  /** Among what is saved it would pass for that: a `FormPage` says so. */
  const [isFound, setIsFound] = useState(isLeft);
  const [touched, setTouched] = useState<Touched<Values>>({});
  /** What this very form has sent stays in it. */
  const isSending = useRef(false);
  const follow = () => {
    if (isSending.current) return;
    setSaved(readSaved());
    show(withDraft());
    setSettled(newest.current);
    setIsFound(isLeft());
    setTouched({});
  };
  useOpenDraft(draft, follow, () => !isLeft());
  /** The fields on the screen, to lead from one to the next. */
  const fields = useRef<Partial<Record<keyof Values, Field | null>>>({});
  const { submit, isSubmitting } = useSubmit(onSubmit, {
    fallback,
    done,
    draft: draft ?? undefined,
  });
  const errors = errorsOf(schema, values);
  const names = Object.keys(values) as (keyof Values)[];
  const isValid = Object.keys(errors).length === 0;
  const isChanged = !isEmpty(changesOf(values, saved));
  const canSend = mayBeSent({ values, isChanged, isValid });
  const isUnsaved = values !== settled && wouldBeLost({ values, saved, isChanged });

  /** Sets some fields at once. */
  const setValues = (changes: Partial<Values>) => {
    // A notice speaks of what stood there before, and may lie over the button.
    hideMessage();
    onChange?.(changes);
    const next = { ...newest.current, ...changes };
    show(next);
    if (!draft) return;
    const changed = changesOf(next, saved) as Partial<Values>;
    if (together.some((name) => name in changed)) {
      together.forEach((name) => (changed[name] = next[name]));
    }
    if (isEmpty(changed)) {
      // What is written from now on is new.
      setIsFound(false);
      return forgetDraft(draft);
    }
    const before = Object.fromEntries(
      Object.keys(changed).map((name) => [name, saved[name as keyof Values]]),
    );
    const isSlight = !wouldBeLost({ values: next, saved, isChanged: true });
    keepDraft(draft, changed, { before, isSlight });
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
    draft,
    isFound,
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
    startFrom(next: Values) {
      setRecord(next);
      setSaved(next);
      show(next);
      setIsFound(false);
      if (draft) forgetDraft(draft);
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
        isSending.current = true;
        const isAccepted = await submit(values, saved);
        isSending.current = false;
        if (isAccepted) {
          setSettled(values);
          setIsFound(false);
        }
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
