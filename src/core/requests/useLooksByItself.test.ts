import { act, renderHook } from '@testing-library/react-native';
import { hideMessage, showMessage, shownMessage } from '@/core/flashMessage';
import { useLooksByItself } from './useLooksByItself';
import { useRequest } from './useRequest';

test('a look that failed under another message is told of after the next one', async () => {
  jest.useFakeTimers();
  const load = jest.fn(async () => 'Maya');
  await renderHook(() => {
    useLooksByItself('guests', 1);
    return useRequest(load, ['guests']);
  });
  load.mockRejectedValue(new Error('Down'));
  const look = () => act(() => jest.advanceTimersByTimeAsync(60_000));
  showMessage({ type: 'success', message: 'Saved', duration: 90_000 });
  await look();
  expect(shownMessage()?.message).toBe('Saved');
  hideMessage();
  await look();
  expect(shownMessage()?.message).toBe('This page may not be up to date.');
  jest.useRealTimers();
});
