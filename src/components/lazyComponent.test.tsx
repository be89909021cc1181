import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { lazyComponent } from './lazyComponent';
import { Text } from './Text';

const Page = () => <Text>The page</Text>;

/** Code that fails to load the first time. */
const failingOnce = () =>
  jest.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue(Page);

test('a page that could not be loaded can be asked for again', async () => {
  const Lazy = lazyComponent(failingOnce());
  await render(<Lazy />);
  await fireEvent.press(await screen.findByRole('button', { name: 'Try again' }));
  await screen.findByText('The page');
});

test('a part that could not be loaded comes by itself', async () => {
  jest.useFakeTimers();
  const Lazy = lazyComponent(failingOnce(), { isPart: true });
  await render(<Lazy />);
  await act(() => jest.advanceTimersByTimeAsync(5000));
  screen.getByText('The page');
  jest.useRealTimers();
});
