import { act, renderHook } from '@testing-library/react-native';
import { dropPendingAnswers } from '@/core/store';
import { useSubmit } from './useSubmit';

test('what somebody has left running is busy when they return, not for the next person', async () => {
  const send = jest.fn(() => new Promise(() => {}));
  const open = () => renderHook(() => useSubmit(send, { about: 'pass 1' }));
  const first = await open();
  await act(async () => void first.result.current.submit());
  await first.unmount();
  expect((await open()).result.current.isSubmitting).toBe(true);

  await act(async () => dropPendingAnswers());
  const next = await open();
  await act(async () => void next.result.current.submit());
  expect(send).toHaveBeenCalledTimes(2);
});
