import { dropPendingAnswers } from '@/core/store';
import { inTurn } from './inTurn';

const record = { kind: 'checklist', id: 7 } as const;

test('what belongs to a record is sent one after the other, also after a failure', async () => {
  const log: string[] = [];
  const send =
    (name: string, fails = false) =>
    async () => {
      log.push(`${name} begins`);
      await new Promise((resolve) => setTimeout(resolve, 5));
      log.push(`${name} ends`);
      if (fails) throw new Error(name);
      return name;
    };
  const room = inTurn(record, send('room', true));
  const signature = inTurn(record, send('signature'));
  const other = inTurn({ kind: 'inspection', id: 7 }, send('other'));
  await expect(room).rejects.toThrow('room');
  expect([await signature, await other]).toEqual(['signature', 'other']);
  expect(log.filter((line) => !line.startsWith('other'))).toEqual([
    'room begins',
    'room ends',
    'signature begins',
    'signature ends',
  ]);
});

test('what still waits at the sign-out is never sent in the name of the next person', async () => {
  const send = jest.fn();
  const first = inTurn(record, async () => {});
  const second = inTurn(record, send);
  dropPendingAnswers();
  await Promise.allSettled([first, second]);
  await expect(second).rejects.toMatchObject({ outcome: 'unsent' });
  expect(send).not.toHaveBeenCalled();
});
