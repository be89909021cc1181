import { act, renderHook } from '@testing-library/react-native';
import { dropPendingAnswers } from '@/core/store';
import { onStoredElsewhere, storage } from '@/platform/storage';
import { RequestFailure } from '../requests/failures';
import { useSubmit } from '../requests/useSubmit';
import {
  draftsAreThere,
  getDraft,
  keepDraft,
  mayBeThereSince,
  recallDrafts,
  startAnew,
  useDraft,
  useHasUnsent,
} from './drafts';
import { useForm } from './useForm';

jest.mock('@/platform/storage', () => ({
  ...jest.requireActual('@/platform/storage'),
  onStoredElsewhere: jest.fn(),
}));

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

test('what another tab gives up stays here, and only here; what it sends goes here, too', async () => {
  const [[, tell]] = jest.mocked(onStoredElsewhere).mock.calls;
  const dialog = await openDialog();
  await act(() => dialog.current().write('Wet floor'));
  const before = await stored();
  await storage.removeItem(`draft ${draft}`);
  await act(() => tell(before, null, `draft ${draft}`));
  expect([dialog.current().note, await stored()]).toEqual(['Wet floor', null]);
  const sent = JSON.stringify({ value: 'Wet floor', triedAt: 1 });
  await act(() => tell(sent, null, `draft ${draft}`));
  expect(dialog.current().note).toBe('');
});

test('what is accepted after its author had to log in again doesn’t wait to be sent once more', async () => {
  const dialog = await openDialog();
  await act(() => keepDraft(draft, ['Wet floor']));
  await act(() => void dialog.current().submit());
  await act(dropPendingAnswers);
  await act(async () => (recallDrafts(), draftsAreThere));
  expect(getDraft(draft)).toEqual(['Wet floor']);
  await dialog.end();
  expect(getDraft(draft)).toBeUndefined();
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
  // It may be left there, as it was found.
  expect(second.result.current).toMatchObject({ isFound: true, isUnsaved: false });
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

test('what takes a moment to enter goes with its page, and no sooner', async () => {
  const openForm = () =>
    renderHook(() => useForm({ initialValues: { plate: '' }, onSubmit: async () => {}, draft }));
  const first = await openForm();
  await act(() => first.result.current.setFieldValue('plate', 'AB 12'));
  expect(await stored()).toBeNull();
  // A notice opens the same form above it.
  const above = await openForm();
  await above.unmount();
  const again = await openForm();
  expect(again.result.current.values.plate).toBe('AB 12');
  await again.unmount();
  await first.unmount();
  expect((await openForm()).result.current.values.plate).toBe('');
});

test('after a lost answer it stays, however little it is, until it is begun anew', async () => {
  const { result, unmount } = await renderHook(() => ({
    draft: useDraft(draft, ''),
    ...useSubmit(() => Promise.reject(new RequestFailure('unanswered')), { draft }),
  }));
  await act(() => result.current.draft[1]('Yes'));
  await act(() => result.current.submit());
  await unmount();
  expect(mayBeThereSince(draft)).toBeGreaterThan(0);
  const form = await renderHook(() => useDraft(draft, ''));
  expect(form.result.current[0]).toBe('Yes');
  await act(() => startAnew(draft));
  // Whoever writes the same once more means it.
  expect([form.result.current[0], mayBeThereSince(draft)]).toEqual(['', undefined]);
});

test('whoever empties a text to write it anew doesn’t find the old one there', async () => {
  const { result } = await renderHook(() => useDraft(draft, 'Wet floor'));
  await act(() => result.current[1](''));
  expect(result.current[0]).toBe('');
  await act(() => result.current[1]('Wet floor'));
  expect(await stored()).toBeNull();
});

test('a form speaks of what was left in it, and not of what is saved by now or new', async () => {
  const text = 'Please ring twice at the back';
  const openForm = (notes: string) =>
    renderHook(() => ({
      ...useForm({ initialValues: { notes }, onSubmit: async () => {}, draft }),
      hasUnsent: useHasUnsent(),
    }));
  keepDraft(draft, { notes: text }, { before: { notes: '' } });
  const first = await openForm('');
  expect(first.result.current.isFound).toBe(true);
  await act(() => first.result.current.setFieldValue('notes', ''));
  await act(() => first.result.current.setFieldValue('notes', text));
  expect(first.result.current).toMatchObject({ isFound: false, hasUnsent: true });
  await first.unmount();
  expect((await openForm(text)).result.current).toMatchObject({ isFound: false, hasUnsent: false });
  keepDraft(draft, text);
  await renderHook(() => useDraft(draft, text));
  expect(getDraft(draft)).toBeUndefined();
});
