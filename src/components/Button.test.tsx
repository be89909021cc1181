import { fireEvent, render, screen } from '@testing-library/react-native';
import { Button } from './Button';
import { COLOR_PRIMARY } from './theme/tokens';

jest.unmock('@/components/overlay/layers');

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

test('a press counts once the text can have been read, and right after a choice made elsewhere', async () => {
  let now = 1000;
  const clock = jest.spyOn(performance, 'now').mockImplementation(() => now);
  const onPress = jest.fn();
  const button = (text: string) => <Button onPress={onPress}>{text}</Button>;
  const pressAfter = async (milliseconds: number) => {
    now += milliseconds;
    await fireEvent.press(screen.getByRole('button'));
    return onPress.mock.calls.length;
  };
  await render(button('Check out'));
  expect(await pressAfter(0)).toBe(1);
  await screen.rerender(button('Check in'));
  expect(await pressAfter(400)).toBe(1);
  expect(await pressAfter(100)).toBe(2);

  now += 600;
  await screen.rerender(button('Next'));
  expect(await pressAfter(100)).toBe(2);
  expect(await pressAfter(100)).toBe(3);
  await screen.rerender(button('Next (2)'));
  expect(await pressAfter(0)).toBe(4);
  clock.mockRestore();
});
