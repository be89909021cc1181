import { act, renderHook } from '@testing-library/react-native';
import { dropPendingAnswers } from '@/core/store';
import { storage } from '@/platform/storage';
import { RequestFailure } from '../requests/failures';
import { useSubmit } from '../requests/useSubmit';
import { mayBeThereSince, useDraft } from './drafts';
import { useForm } from './useForm';

const draft = 'order 1: summary';
const stored = async () => {
  await act(() => new Promise((resolve) => setTimeout(resolve, 400)));
  return storage.getItem(`draft ${draft}`);
};

/** A dialog in which somebody writes; the test decides how its sending ends. */
async function openDialog() {
  let end = (_?: Error) => {};
  const { result, unmount } = await renderHook(() => {
    const [note, write] = useDraft(draft, '');
    const send = () =>
      new Promise<void>((done, fail) => (end = (failure) => (failure ? fail(failure) : done())));
    return { note, write, ...useSubmit(send, { draft }) };
  });
  return {
    current: () => result.current,
    unmount,
    end: (failure?: Error) => act(() => end(failure)),
  };
}

test('what was written stays until it was accepted, also when its page has gone meanwhile', async () => {
  const first = await openDialog();
  await act(() => first.current().write('Wet floor'));
  expect(await stored()).toContain('Wet floor');
  await act(() => void first.current().submit());
  await first.unmount();
  await first.end(new RequestFailure('refused'));

  const second = await openDialog();
  expect(second.current().note).toBe('Wet floor');
  expect(mayBeThereSince(draft)).toBeUndefined();
  await act(() => void second.current().submit());
  await second.end(new RequestFailure('unanswered'));
  expect(mayBeThereSince(draft)).toBeGreaterThan(0);

  await act(() => void second.current().submit());
  await act(() => second.current().write('Wet floor, and a smell'));
  await second.end();
  expect(second.current().note).toBe('Wet floor, and a smell');
  expect(mayBeThereSince(draft)).toBeUndefined();
  await act(() => void second.current().submit());
  await second.end();
  expect(second.current().note).toBe('');
  expect(await stored()).toBeNull();
});

test('a form keeps only what its person has changed, and nothing for the next one', async () => {
  const onSubmit = jest.fn();
  const openForm = (phone: string) =>
    renderHook(() =>
      useForm({
        initialValues: { notes: '', phone, start: `${phone}:00`, end: `${phone}:30` },
        onSubmit,
        draft,
        together: ['start', 'end'],
      }),
    );
  const first = await openForm('12');
  await act(() =>
    first.result.current.setValues({ notes: 'Please ring twice at the back', start: '11:00' }),
  );
  await first.unmount();

  const second = await openForm('34');
  expect(second.result.current.values).toEqual({
    notes: 'Please ring twice at the back',
    phone: '34',
    start: '11:00',
    end: '12:30',
  });
  expect(second.result.current.isUnsaved).toBe(true);
  expect(second.result.current.found).toBe("This is as you left it. It isn't saved yet.");
  // Somebody else has changed the time since.
  onSubmit.mockRejectedValue(new RequestFailure('refused'));
  await act(() => second.result.current.handleSubmit());
  expect(onSubmit.mock.lastCall[1]).toMatchObject({ phone: '34', start: '12:00' });
  await second.unmount();
  await act(dropPendingAnswers);
  expect((await openForm('')).result.current.values.notes).toBe('');
});

test('whoever comes back to a form while it is being sent finds it empty afterwards', async () => {
  let finish = () => {};
  const openForm = () =>
    renderHook(() =>
      useForm({
        initialValues: { notes: '' },
        onSubmit: () => new Promise<void>((done) => (finish = done)),
        draft,
      }),
    );
  const first = await openForm();
  await act(() => first.result.current.setFieldValue('notes', 'Please ring twice at the back'));
  await act(() => void first.result.current.handleSubmit());
  const second = await openForm();
  expect(second.result.current.isSubmitting).toBe(true);
  await act(() => finish());
  expect(second.result.current.values.notes).toBe('');
  expect(first.result.current.values.notes).toBe('Please ring twice at the back');
});

test('what takes a moment to enter goes with its page, but a try without an answer is remembered', async () => {
  const openForm = () =>
    renderHook(() =>
      useForm({
        initialValues: { plate: '' },
        onSubmit: () => Promise.reject(new RequestFailure('unanswered')),
        draft,
      }),
    );
  const first = await openForm();
  await act(() => first.result.current.setFieldValue('plate', 'AB 12'));
  expect(await stored()).toBeNull();
  await act(() => first.result.current.handleSubmit());
  await first.unmount();
  expect((await openForm()).result.current.values.plate).toBe('');
  expect(mayBeThereSince(draft)).toBeGreaterThan(0);
  const { result } = await renderHook(() => useDraft(draft, ''));
  await act(() => result.current[1]('Yes'));
  await act(() => result.current[1](''));
  expect(mayBeThereSince(draft)).toBeUndefined();
});
