import { fireEvent, render, screen } from '@testing-library/react-native';
import { Fab } from './Fab';

test('acts once: as soon as a finger is down, or when a screen reader presses', async () => {
  const onPress = jest.fn();
  await render(<Fab text="services" onPress={onPress} />);
  const button = screen.getByRole('button', { name: 'services' });
  await fireEvent(button, 'pressIn');
  expect(onPress).toHaveBeenCalledTimes(1);
  await fireEvent.press(button);
  expect(onPress).toHaveBeenCalledTimes(1);
  await fireEvent.press(button);
  expect(onPress).toHaveBeenCalledTimes(2);
  expect(screen.getByText('SERVICES')).toBeOnTheScreen();
});
