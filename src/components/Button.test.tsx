import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Button } from './Button';
import { LayerHost } from './overlay/LayerHost';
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

test('an answer covers the place of its press until it can have been read, and as long as that is pressed', async () => {
  jest.useFakeTimers();
  const page = (text: string, isBusy = false) => (
    <LayerHost>
      <Button loading={isBusy}>{text}</Button>
    </LayerHost>
  );
  const shield = () => screen.queryByTestId('pressShield');
  const pass = (time: number) => act(() => jest.advanceTimersByTime(time));
  await render(page('Checkout'));
  await screen.rerender(page('Checkout', true));
  await screen.rerender(page('Ready for pickup'));
  // Somebody else has done it.
  expect(shield()).toBeNull();

  const place = { left: 10, top: 700, width: 370, height: 50 };
  const measureInWindow = (tell: (...place: number[]) => void) => tell(10, 700, 370, 50);
  await fireEvent(screen.getByRole('button'), 'pressIn', { currentTarget: { measureInWindow } });
  await screen.rerender(page('Ready for pickup', true));
  await pass(2000);
  await screen.rerender(page('Check in'));
  await pass(400);
  expect(shield()).toHaveStyle(place);
  await fireEvent(shield()!, 'responderGrant');
  await pass(400);
  expect(shield()).toHaveStyle(place);
  await pass(200);
  expect(shield()).toBeNull();
  jest.useRealTimers();
});
