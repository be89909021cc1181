import { fireEvent, render, screen } from '@testing-library/react-native';
import { Input } from './Input';
import { COLOR_RED_100, COLOR_RED_500, ERROR_COLOR } from './theme/tokens';

it('shows what is wrong with the text, whatever look the form gives it', async () => {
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
  await fireEvent(input, 'focus');
  expect(screen.getByText('Invalid email format')).toBeOnTheScreen();
  expect(input).toHaveStyle({
    color: COLOR_RED_500,
    backgroundColor: COLOR_RED_100,
    borderColor: ERROR_COLOR,
  });
  await fireEvent(input, 'blur');
  expect(onBlur.mock.calls).toEqual([[]]);
});
