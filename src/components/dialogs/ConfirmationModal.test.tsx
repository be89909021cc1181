import { fireEvent, render, screen } from '@testing-library/react-native';
import { LayerHost } from '../overlay/LayerHost';
import { ConfirmationModal } from './ConfirmationModal';

it('asks in default words when it is given none, and confirms nothing twice', async () => {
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

  await fireEvent.press(screen.getByRole('button', { name: 'Cancel' }));
  expect(onCancel).toHaveBeenCalledTimes(1);
});
