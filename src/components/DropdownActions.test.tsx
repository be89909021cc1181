import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { DropdownActions } from './DropdownActions';
import { LayerHost } from './overlay/LayerHost';

test('hands over each choice once, and nothing when it is closed without one', async () => {
  const onSelect = jest.fn();
  const edit = { label: 'Edit', value: 'edit' };
  const remove = { label: 'Remove', value: 'remove', isDisabled: true };
  await render(
    <LayerHost>
      <DropdownActions data={[edit, remove]} onSelect={onSelect} />
    </LayerHost>,
  );
  const open = () => fireEvent.press(screen.getByTestId('actionsButton'));
  const isClosed = () =>
    waitFor(() => expect(screen.queryByText('Edit', { includeHiddenElements: true })).toBeNull());

  await open();
  await fireEvent.press(screen.getByRole('button', { name: 'Remove' }));
  await fireEvent.press(screen.getByRole('button', { name: 'Edit' }));
  await isClosed();
  await open();
  await fireEvent.press(screen.getByTestId('backdrop', { includeHiddenElements: true }));
  await isClosed();

  expect(onSelect.mock.calls).toEqual([[edit, 0]]);
});
