import { act, render, screen } from '@testing-library/react-native';
import { Age } from './Age';

test('an age grows while its page is open', async () => {
  jest.useFakeTimers();
  await render(<Age since={Date.now()} isStrict />);
  expect(screen.getByText('0 seconds ago')).toBeOnTheScreen();
  await act(() => jest.advanceTimersByTime(2 * 3_600_000));
  expect(screen.getByText('2 hours ago')).toBeOnTheScreen();
});
