import { beginTry, keepDraft } from '@/core/forms/drafts';
import { RequestFailure } from '@/core/requests/failures';
import { dropPendingAnswers } from '@/core/store';
import { addOnce } from './addOnce';

test('what a try before the end of the app has added is found, and corrected', async () => {
  keepDraft('new guest', 'Ina');
  beginTry('new guest')('lost');
  const [add, correct] = [jest.fn(), jest.fn()];
  const found = { id: 1 };
  const given = { place: 'page', draft: 'new guest', values: { name: 'Ina' }, known: [found] };
  const find = async (isNew: (one: typeof found) => boolean) => [found].find(isNew);
  await addOnce({ ...given, find, add, correct });
  expect(add).not.toHaveBeenCalled();
  expect(correct).toHaveBeenCalledWith(found, undefined);
});

test('what somebody else has lost corrects nothing of the next person', async () => {
  const correct = jest.fn();
  const find = jest.fn().mockResolvedValueOnce(undefined).mockResolvedValue({ id: 1 });
  const given = { place: 'guests', known: [], find, correct };
  const add = async () => {
    dropPendingAnswers();
    throw new RequestFailure('unanswered');
  };
  await expect(addOnce({ ...given, values: { name: 'Ina' }, add })).rejects.toThrow();
  await addOnce({ ...given, values: { name: 'Bo' }, add: async () => ({ id: 2 }) });
  expect(correct).not.toHaveBeenCalled();
});
