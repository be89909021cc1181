import { RequestFailure } from '@/core/requests/failures';
import { dropPendingAnswers } from '@/core/store';
import { addOnce } from './addOnce';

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
