import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import type { TextInputChangeEvent } from 'react-native';
import { PHONE_MASK } from '@/core/utils/phone';
import { COLOR_RED_100, COLOR_RED_500, ERROR_COLOR } from '../theme/tokens';
import { Input } from './Input';

test('shows what is wrong with the text, whatever look the form gives it', async () => {
  const onBlur = jest.fn();
  const field = (invalid: boolean) => (
    <Input
      label="Email"
      testID="email"
      hint="Invalid email format"
      invalid={invalid}
      onBlur={onBlur}
      style={{ color: 'blue', backgroundColor: 'white' }}
    />
  );
  await render(field(false));
  expect(screen.getByTestId('emailError')).toHaveTextContent('');

  await screen.rerender(field(true));
  const input = screen.getByLabelText('Email');
  await fireEvent(input, 'focus', {});
  expect(screen.getByText('Invalid email format')).toBeOnTheScreen();
  expect(input).toHaveStyle({
    color: COLOR_RED_500,
    backgroundColor: COLOR_RED_100,
    borderColor: ERROR_COLOR,
  });
  await fireEvent(input, 'blur');
  expect(onBlur.mock.calls).toEqual([[]]);
});

test.each([
  ['+1 - 312 - 55| - 0102', '+1 - 312 - 55|0 - 102'],
  ['+1 - 312x| - 555', '+1 - 312| - 555'],
  ['+1 - 312 -|555', '+1 - 312| - 555'],
  ['+1 - 312 - 5556| - 0102', '+1 - 312 - 555 - 6|010'],
  ['|312 - 555', '+1| - 312 - 555'],
  ['3|', '+1 - 3|'],
])('keeps the caret at its digit when %s is written anew', async (typed, expected) => {
  const setSelection = jest.fn();
  const Phone = () => {
    const [phone, setPhone] = useState('');
    const change = ({ nativeEvent }: TextInputChangeEvent) =>
      setPhone(PHONE_MASK.resolve(nativeEvent.text));
    return <Input testID="phone" value={phone} onChange={change} />;
  };
  await render(<Phone />);
  const end = typed.indexOf('|');
  await fireEvent(screen.getByTestId('phone'), 'change', {
    target: { setSelection },
    nativeEvent: { text: typed.replace('|', ''), selection: { start: end, end } },
  });
  const place = expected.indexOf('|');
  expect(screen.getByTestId('phone')).toHaveDisplayValue(expected.replace('|', ''));
  expect(setSelection.mock.calls).toEqual([[place, place]]);
});
