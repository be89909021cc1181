import { renderHook } from '@testing-library/react-native';
import { RequestFailure } from './failures';
import { useSaveOver } from './useSaveOver';

type Visit = { guests: number; note: string; members: number[] };
const shown: Visit = { guests: 1, note: '', members: [1, 2] };

let server: Visit;
const read = async () => ({ ...server });
const send = async (record: Visit) => void (server = record);
beforeEach(() => {
  server = { ...shown };
});

const open = async () => (await renderHook(() => useSaveOver<Visit>())).result.current;

test('undoes nothing that a colleague has done meanwhile', async () => {
  const saveOver = await open();
  server = { guests: 3, note: '', members: [1, 2, 3] };
  await saveOver({ shown, wanted: { guests: 1, note: 'Late', members: [2, 4] }, read, send });
  expect(server).toEqual({ guests: 3, note: 'Late', members: [2, 3, 4] });
});

test('tells who wants to change the same, and sends theirs with the next press', async () => {
  const saveOver = await open();
  server.guests = 3;
  const save = () => saveOver({ shown, wanted: { ...shown, guests: 2 }, read, send });
  await expect(save()).rejects.toThrow('Somebody else has changed this meanwhile.');
  expect(server.guests).toBe(3);
  await save();
  expect(server.guests).toBe(2);
});

test('takes a lost answer for what it was', async () => {
  const saveOver = await open();
  const wanted = { ...shown, note: 'Late' };
  const lose = () => Promise.reject(new RequestFailure('unanswered'));
  await expect(saveOver({ shown, wanted, read, send: lose })).rejects.toThrow();
  await saveOver({ shown, wanted, read, send: (record) => send(record).then(lose) });
  expect(server.note).toBe('Late');
  // Only something that can't be read back has changed.
  await expect(saveOver({ shown, wanted: shown, read, send: lose })).rejects.toThrow();
});
