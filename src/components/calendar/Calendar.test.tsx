import { fireEvent, render, screen } from '@testing-library/react-native';
import { Calendar } from './Calendar';

test('turns from month to month and lets only free days be chosen', async () => {
  const onDayPress = jest.fn();
  const onMonthChange = jest.fn();
  await render(
    <Calendar
      initialMonth="2025-01-31"
      minDay="2025-01-10"
      isDisabled={(day) => day === '2025-02-03'}
      chosenDays={['2025-02-04']}
      onDayPress={onDayPress}
      onMonthChange={onMonthChange}
    />,
  );
  const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

  await press('Thursday, January 9');
  await press('Previous month');
  await press('Next month');
  await press('Monday, February 3');
  await press('Tuesday, February 4');
  expect(onDayPress.mock.calls).toEqual([['2025-02-04']]);
  expect(onMonthChange.mock.calls).toEqual([['2025-02-28']]);
  expect(screen.getByRole('button', { name: 'Tuesday, February 4' })).toBeSelected();
});
