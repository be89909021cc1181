import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { showMessage } from '@/core/flashMessage';
import { BottomNotification } from './BottomNotification';
import { FlashMessageHost } from './FlashMessageHost';

test('shows the newest message until it is closed', async () => {
  await render(<FlashMessageHost />);
  await act(async () => showMessage({ type: 'success', message: 'Saved.' }));
  await act(async () => showMessage({ type: 'danger', message: 'Could not save.' }));
  expect(screen.getByText('Could not save.')).toBeOnTheScreen();
  expect(screen.queryByText('Saved.')).toBeNull();

  await fireEvent.press(screen.getByRole('button', { name: 'Close message' }));
  await waitFor(() => expect(screen.queryByText('Could not save.')).toBeNull());
});

test('comes anew when it says the same, and stays until it can be read', async () => {
  jest.useFakeTimers();
  await render(<FlashMessageHost />);
  const pass = (milliseconds: number) => act(async () => jest.advanceTimersByTime(milliseconds));
  const failure = { type: 'warning', message: 'No connection. '.repeat(10) } as const;

  await act(async () => showMessage(failure));
  const first = screen.getByTestId('bottomNotification');
  await pass(3000);
  await act(async () => showMessage(failure));
  expect(screen.getByTestId('bottomNotification')).not.toBe(first);
  await pass(10_000);
  expect(screen.getByTestId('bottomNotification')).toBeOnTheScreen();
  await pass(1000);
  expect(screen.queryByTestId('bottomNotification')).toBeNull();
  jest.useRealTimers();
});

test.each([
  ['warning', 'No connection.', 'warningSign'],
  ['danger', 'No connection.', 'warningSign'],
  ['success', 'Saved.', 'checkMark'],
  ['info', 'Saved.', 'checkMark'],
  ['success', '   ', null],
  ['', 'Saved.', null],
])('draws a message of the type "%s" with the text "%s"', async (type, message, sign) => {
  await render(<BottomNotification message={{ type, message }} />);
  if (sign) expect(screen.getByTestId(sign)).toBeOnTheScreen();
  else expect(screen.toJSON()).toBeNull();
});
