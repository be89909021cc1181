import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { LayerHost } from '../overlay/LayerHost';
import { ConfirmationModal } from './ConfirmationModal';

test('asks in default words, and stays for a while when it runs', async () => {
  jest.useFakeTimers();
  const onConfirm = jest.fn();
  const onCancel = jest.fn();
  const page = (pending: boolean) => (
    <LayerHost>
      <ConfirmationModal
        isVisible
        headerText=""
        cancelButtonText=""
        pending={pending}
        onConfirm={onConfirm}
        onCancel={onCancel}
      />
    </LayerHost>
  );
  await render(page(false));
  expect(screen.getByRole('header', { name: 'Confirmation' })).toBeOnTheScreen();
  await fireEvent.press(screen.getByRole('button', { name: 'Confirm' }));

  await screen.rerender(page(true));
  await fireEvent.press(screen.getByRole('button', { busy: true }));
  expect(onConfirm).toHaveBeenCalledTimes(1);

  const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
  await press('Cancel');
  await fireEvent.press(screen.getByTestId('backdrop', { includeHiddenElements: true }));
  expect(onCancel).not.toHaveBeenCalled();
  await act(() => jest.advanceTimersByTime(8000));
  // It would cancel nothing any more.
  await press('Close');
  expect(onCancel).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
