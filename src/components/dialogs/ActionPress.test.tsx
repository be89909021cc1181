import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { LayerHost } from '../overlay/LayerHost';
import { ActionPress } from './ActionPress';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const choosePicture = async () => {
  const onCancel = jest.fn();
  const takePicture = jest.fn();
  const actions = [{ 'Take picture': takePicture }, { 'Choose from library': jest.fn() }];
  await render(
    <LayerHost>
      <ActionPress isVisible onCancel={onCancel} actions={actions} />
    </LayerHost>,
  );
  await fireEvent.press(screen.getByRole('button', { name: 'Take picture' }));
  expect(onCancel).toHaveBeenCalledTimes(1);
  return takePicture;
};

test('closes first and acts half a second later', async () => {
  const takePicture = await choosePicture();
  await act(async () => jest.advanceTimersByTime(499));
  expect(takePicture).not.toHaveBeenCalled();
  await act(async () => jest.advanceTimersByTime(1));
  expect(takePicture).toHaveBeenCalledTimes(1);
});

test('does nothing more when its screen has gone', async () => {
  const takePicture = await choosePicture();
  await screen.unmount();
  jest.advanceTimersByTime(1000);
  expect(takePicture).not.toHaveBeenCalled();
});
