import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Modal } from './Modal';
import { LayerHost } from './overlay/LayerHost';

const backdrop = () => screen.getByTestId('backdrop', { includeHiddenElements: true });

it('reports a tap on the backdrop and its closing, and leaves the flag to the caller', async () => {
  const onBackdropPress = jest.fn();
  const onClosed = jest.fn();
  const page = (isVisible: boolean) => (
    <LayerHost>
      <Modal isVisible={isVisible} onBackdropPress={onBackdropPress} onClosed={onClosed}>
        <Text>Are you sure?</Text>
      </Modal>
    </LayerHost>
  );
  await render(page(true));

  await fireEvent.press(backdrop());
  expect(onBackdropPress).toHaveBeenCalledTimes(1);
  expect(screen.getByText('Are you sure?')).toBeOnTheScreen();
  expect(onClosed).not.toHaveBeenCalled();

  await screen.rerender(page(false));
  await waitFor(() => expect(onClosed).toHaveBeenCalledTimes(1));
  expect(screen.queryByText('Are you sure?')).toBeNull();
});
