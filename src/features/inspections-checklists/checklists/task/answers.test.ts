import type { TaskInput } from '../../records';
import {
  addEntry,
  answeredBy,
  isMissing,
  removeEntry,
  storeEntry,
  updateAnswer,
  updateEntry,
  withAnswers,
  withStoredFiles,
} from './answers';

const input = (more: Partial<TaskInput>): TaskInput => ({
  id: 1,
  inputType: 'short_answer',
  taskLabel: 'Name',
  isRequired: true,
  answers: null,
  formItems: [],
  ...more,
});
const pets = (names: string[][] | null, more: Partial<TaskInput> = {}) =>
  input({ inputType: 'form', formItems: [input({ answers: names, ...more })] });

test.each<[string, TaskInput, boolean]>([
  ['a text that was erased', input({ answers: [''] }), true],
  ['no choice', input({ inputType: 'multiple_choice', options: ['A'], answers: [] }), true],
  ['a choice without options', input({ inputType: 'single_choice', options: [] }), false],
  ['what only informs', input({ inputType: 'text_info' }), false],
  ['what this app does not know', input({ inputType: 'rating' }), false],
  ['what nobody asks for', input({ isRequired: false }), false],
  ['a form without entries', pets(null), true],
  ['an entry without its first answer', pets([['Rex'], []]), true],
  ['an entry whose first answer is free', pets([[]], { isRequired: false }), false],
  ['a full form', pets([['Rex'], ['Tom']]), false],
])('%s keeps a task from being completed: %j', (_, one, expected) => {
  expect(isMissing(one)).toBe(expected);
});

test('an entry that is edited or removed leaves the others as they are', () => {
  const fields = [input({ id: 2 }), input({ id: 3, answers: [['Dog']] })];
  const form = input({ inputType: 'form', formItems: fields });
  const two = addEntry(addEntry([form], 1), 1);
  const answersOf = ([{ formItems }]: TaskInput[]) => formItems.map(({ answers }) => answers);

  const edited = updateEntry(two[0].formItems, 2, 1, 'Tom');
  const stored = storeEntry(two, 1, edited, 1);
  expect(answersOf(stored)[0]).toEqual([[], ['Tom']]);
  expect(answersOf(removeEntry(stored, 1, 0))[0]).toEqual([['Tom']]);
});

test('what was answered here is sent with what has changed elsewhere since, also after a new start', () => {
  const opened = [1, 2, 3].map((id) => input({ id }));
  const first = answeredBy((now) => updateAnswer(now, 1, 'here'), opened, []);
  const kept = JSON.parse(JSON.stringify(first)) as TaskInput[];
  const latest = updateAnswer(opened, 2, 'there').map((one) => ({ ...one, taskLabel: 'Pet' }));
  const answered = answeredBy((now) => updateAnswer(now, 3, 'too'), latest, kept);
  const sent = withAnswers(latest, answered);
  expect(sent.map(({ answers }) => answers)).toEqual([['here'], ['there'], ['too']]);
  expect(sent[0].taskLabel).toBe('Pet');
  expect(answered.map(({ id }) => id)).toEqual([1, 3]);
});

test('files are stored in their order; one that fails stops the task, after the others', async () => {
  const [a, b] = ['a.pdf', 'b.pdf'].map((name) => ({ uri: name, name }));
  const inputs = [
    input({ inputType: 'file_upload', answers: ['old.pdf', a, null, b] }),
    input({
      inputType: 'form',
      formItems: [input({ inputType: 'file_upload', answers: [[], [b]] })],
    }),
  ];
  const [files, form] = await withStoredFiles(inputs, async ({ name }) => `1-${name}`);
  expect(files.answers).toEqual(['old.pdf', '1-a.pdf', '1-b.pdf']);
  expect(form.formItems[0].answers).toEqual([[], ['1-b.pdf']]);

  const stored: string[] = [];
  const upload = async ({ name }: { name: string }) => {
    if (name === 'a.pdf') throw new Error('Too large');
    await Promise.resolve();
    stored.push(name);
    return name;
  };
  await expect(withStoredFiles(inputs, upload)).rejects.toThrow('Too large');
  expect(stored).toEqual(['b.pdf', 'b.pdf']);
});
