import { listOf } from '@/core/api/lists';
import type { TaskInput } from '../../records';

/** A file from this device. A photo has a height, a document its type. */
export type PickedFile = { uri: string; name: string; type?: string; height?: number };
export type AnswerValue = string | PickedFile;

type Inputs = TaskInput[];

/** The answer to a field; with an entry's number, that of the entry of a repeated form. */
export const valuesOf = ({ answers }: TaskInput, entry?: number) =>
  listOf((entry === undefined ? answers : answers?.[entry]) as AnswerValue[] | null);
const entriesOf = ({ answers }: TaskInput) => (answers ?? []) as AnswerValue[][];

/** Every field holds a value for each entry. */
export const countEntries = ({ formItems }: TaskInput) =>
  listOf(formItems)[0]?.answers?.length ?? 0;

const withInput = (inputs: Inputs, id: number, change: (input: TaskInput) => TaskInput) =>
  inputs.map((input) => (input.id === id ? change(input) : input));

const withEntries = (
  inputs: Inputs,
  id: number,
  change: (entries: AnswerValue[][], position: number) => AnswerValue[][],
) =>
  withInput(inputs, id, (form) => ({
    ...form,
    formItems: listOf(form.formItems).map((field, position) => ({
      ...field,
      answers: change(entriesOf(field), position),
    })),
  }));

export const updateAnswer = (inputs: Inputs, id: number, value: string | AnswerValue[]) =>
  withInput(inputs, id, (input) => ({ ...input, answers: [value].flat() }));

export const updateEntry = (
  fields: Inputs,
  id: number,
  entry: number,
  value: string | AnswerValue[],
) =>
  withInput(fields, id, (field) => {
    const answers = [...entriesOf(field)];
    answers[entry] = [value].flat();
    return { ...field, answers };
  });

export const storeEntry = (inputs: Inputs, formId: number, edited: Inputs, entry: number) =>
  withEntries(inputs, formId, (entries, position) =>
    Array.from({ length: Math.max(entries.length, entry + 1) }, (_, index) =>
      index === entry ? valuesOf(edited[position], entry) : (entries[index] ?? []),
    ),
  );

export const addEntry = (inputs: Inputs, formId: number) =>
  withEntries(inputs, formId, (entries) => [...entries, []]);

export const removeEntry = (inputs: Inputs, formId: number, entry: number) =>
  withEntries(inputs, formId, (entries) => entries.filter((_, index) => index !== entry));

/** What only informs, or offers no choice, can't be asked for. */
function takesAnswer({ inputType, options, formItems }: TaskInput) {
  if (inputType === 'form') return listOf(formItems).length > 0;
  if (inputType === 'single_choice' || inputType === 'multiple_choice') {
    return listOf(options).length > 0;
  }
  return ['short_answer', 'long_answer', 'file_upload'].includes(inputType);
}

const isEmpty = (values: AnswerValue[]) => !values.some(Boolean);

/** Whether a field of a form's entry still has to be filled in. */
export const isMissingIn = (field: TaskInput, entry: number) =>
  field.isRequired && takesAnswer(field) && isEmpty(valuesOf(field, entry));

/** Whether an input keeps the task from being completed. */
export function isMissing(input: TaskInput) {
  if (!input.isRequired || !takesAnswer(input)) return false;
  if (input.inputType !== 'form') {
    const values = valuesOf(input);
    return values.length === 0 || !values.every(Boolean);
  }
  const [first] = input.formItems;
  const entries = Array.from({ length: countEntries(input) }, (_, entry) => entry);
  return entries.length === 0 || entries.some((entry) => isMissingIn(first, entry));
}

/** The inputs with what was answered here, whatever has become of the others, or of their texts, since. */
export const withAnswers = (latest: Inputs, answered: Inputs): Inputs =>
  latest.map((input) => {
    const own = answered.find(({ id }) => id === input.id);
    if (!own) return input;
    const formItems = input.formItems && withAnswers(input.formItems, listOf(own.formItems));
    return { ...input, answers: own.answers, formItems };
  });

/** What was answered here, with a change of the task: inputs that nobody has touched stay the same objects. */
export function answeredBy(change: (now: Inputs) => Inputs, latest: Inputs, answered: Inputs) {
  const before = withAnswers(latest, answered);
  return change(before).filter(
    (input, place) => input !== before[place] || answered.some(({ id }) => id === input.id),
  );
}

/** Waits for all of them, and then fails if one has failed. */
async function all<Item, Result>(items: Item[], change: (item: Item) => Promise<Result>) {
  const ends = await Promise.allSettled(items.map(change));
  return ends.map((end) => {
    if (end.status === 'rejected') throw end.reason;
    return end.value;
  });
}

/** The inputs as they are sent: each picked file is uploaded, and its stored name takes its place. */
export function withStoredFiles(inputs: Inputs, upload: (file: PickedFile) => Promise<string>) {
  const store = (values: AnswerValue[] | null) =>
    all(listOf(values).filter(Boolean), async (value) =>
      typeof value === 'string' ? value : upload(value),
    );
  return all(inputs, async (input) => {
    if (input.inputType === 'file_upload') {
      return { ...input, answers: await store(valuesOf(input)) };
    }
    if (input.inputType !== 'form') return input;
    const formItems = await all(listOf(input.formItems), async (field) =>
      field.inputType === 'file_upload'
        ? { ...field, answers: await all(entriesOf(field), store) }
        : field,
    );
    return { ...input, formItems };
  });
}
