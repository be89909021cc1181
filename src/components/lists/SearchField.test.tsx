import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { SearchField } from './SearchField';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

const pass = (milliseconds: number) => act(async () => jest.advanceTimersByTime(milliseconds));

test('shows each letter at once and searches after a pause', async () => {
  const onSearch = jest.fn();
  await render(<SearchField onSearch={onSearch} />);
  const field = screen.getByTestId('searchBarField');
  const type = (text: string) => fireEvent.changeText(field, text);

  await type('a');
  await pass(799);
  await type('ab');
  expect(screen.getByDisplayValue('ab')).toBeOnTheScreen();
  await pass(799);
  expect(onSearch).not.toHaveBeenCalled();
  await pass(1);
  expect(onSearch.mock.calls).toEqual([['ab']]);

  await type('abc');
  await fireEvent(field, 'submitEditing');
  await fireEvent.press(screen.getByRole('button', { name: 'Clear search' }));
  await type('x');
  await screen.unmount();
  await pass(5000);
  expect(onSearch.mock.calls).toEqual([['ab'], ['abc'], ['']]);
});

test('never searches for a text that another one has replaced', async () => {
  const onSearch = jest.fn();
  let replace = (_: string) => {};
  function Page() {
    const [text, setText] = useState('');
    replace = setText;
    return <SearchField value={text} onChangeText={setText} onSearch={onSearch} />;
  }
  await render(<Page />);
  await fireEvent.changeText(screen.getByTestId('searchBarField'), 'Ben');
  await act(() => replace('Maya Okafor'));
  await pass(5000);
  expect(onSearch).not.toHaveBeenCalled();

  await fireEvent.changeText(screen.getByTestId('searchBarField'), 'Ben');
  await pass(5000);
  expect(onSearch.mock.calls).toEqual([['Ben']]);
});
