import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { showMessage } from '@/core/flashMessage';
import { BottomNotification } from './BottomNotification';
import { FlashMessageHost } from './FlashMessageHost';

it('shows the newest message until it is closed', async () => {
  await render(<FlashMessageHost />);
  await act(async () => showMessage({ type: 'success', message: 'Saved.' }));
  await act(async () => showMessage({ type: 'danger', message: 'Could not save.' }));
  expect(screen.getByText('Could not save.')).toBeOnTheScreen();
  expect(screen.queryByText('Saved.')).toBeNull();

  await fireEvent.press(screen.getByRole('button', { name: 'Close message' }));
  await waitFor(() => expect(screen.queryByText('Could not save.')).toBeNull());
});

it.each([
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
