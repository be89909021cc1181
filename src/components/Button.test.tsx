import { fireEvent, render, screen } from '@testing-library/react-native';
import { Button } from './Button';
import { COLOR_PRIMARY } from './theme/tokens';

test('takes a text with a value in it for one label, and shows that it is busy', async () => {
  const onPress = jest.fn();
  const points = 50;
  const button = (isBusy: boolean) => (
    <Button bordered loading={isBusy} onPress={onPress}>
      {points} points
    </Button>
  );
  await render(button(false));
  await fireEvent.press(screen.getByText('50 points'));

  await screen.rerender(button(true));
  await fireEvent.press(screen.getByRole('button', { name: '50 points', busy: true }));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(screen.getByLabelText('Loading')).toHaveProp('color', COLOR_PRIMARY);
});
