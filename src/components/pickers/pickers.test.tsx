import { fireEvent, render, screen } from '@testing-library/react-native';
import { LayerHost } from '../overlay/LayerHost';
import { DropdownInput } from './DropdownInput';
import { MultiChoiceList } from './MultiChoiceList';
import { TimePicker } from './TimePicker';

const [a, b, c] = ['a', 'b', 'c'].map((value) => ({ id: value, value, label: value }));

describe('MultiChoiceList', () => {
  const report = jest.fn();
  const reported = () =>
    report.mock.calls.map(([chosen]) => chosen.map(({ id }: typeof a) => id).join(''));
  beforeEach(() => report.mockReset());
  const list = (props: Partial<Parameters<typeof MultiChoiceList<typeof a>>[0]>) => (
    <MultiChoiceList data={[a, b, c]} onSelectCallback={report} {...props} />
  );
  const press = (name: string) => fireEvent.press(screen.getByLabelText(name));

  test.each([
    ['one', {}, ['a', 'b', 'b'], ['a', 'b', 'b']],
    ['several', { multiselect: true }, ['b', 'a', 'b', 'a'], ['', 'b', 'ba', 'a', '']],
    ['one, with a preselection', { selectedOptions: [c] }, ['a'], ['c', 'a']],
    ['one, disabled', { isDisabled: true, selectedOptions: [c] }, ['a'], ['c']],
    ['one, reset', { resetToSavedOption: true }, ['b'], ['a', 'b']],
  ])('choice of %s', async (_, props, taps, expected) => {
    await render(list(props));
    for (const name of taps) await press(name);
    expect(reported()).toEqual(expected);
  });

  test('a new list of the same entries leaves a tap alone, another choice replaces it', async () => {
    await render(list({ selectedOptions: [a] }));
    await press('b');
    await screen.rerender(list({ selectedOptions: [{ ...a }], data: [{ ...a }, b, c] }));
    expect(screen.getByLabelText('b')).toBeChecked();
    await screen.rerender(list({ selectedOptions: [c] }));
    expect(screen.getByLabelText('c')).toBeChecked();
    expect(reported()).toEqual(['a', 'b', 'c']);
  });
});

test('DropdownInput hands over the whole item, and shows the one of its value', async () => {
  const onChange = jest.fn();
  await render(
    <LayerHost>
      <DropdownInput label="Carrier" data={[a, b, c]} value="b" onChange={onChange} />
    </LayerHost>,
  );
  expect(screen.getByText('b')).toBeOnTheScreen();
  await fireEvent.press(screen.getByRole('combobox', { name: 'Carrier' }));
  await fireEvent.press(screen.getByRole('button', { name: 'c' }));
  expect(onChange.mock.calls).toEqual([[c]]);
});

test('TimePicker shows the full slots of each day, and no range runs over one', async () => {
  const onTimePick = jest.fn();
  const day = (reservations: number[]) => (
    <TimePicker
      timeScopes={reservations.map((count, index) => ({
        startTime: 540 + index * 60,
        reservations: count,
      }))}
      capacity={2}
      timeRange
      selectedTime={{ startTime: 540 }}
      onTimePick={onTimePick}
    />
  );
  const slot = (time: string) => screen.getByTestId(`timeslot-${time}`);

  await render(day([0, 2, 1]));
  expect(slot('10:00AM')).toBeDisabled();
  await fireEvent.press(slot('11:00AM'));
  expect(onTimePick).toHaveBeenLastCalledWith({ startTime: 660 });

  await screen.rerender(day([3, 0, 1]));
  expect(slot('9:00AM')).toBeDisabled();
  expect(slot('10:00AM')).toBeEnabled();

  await screen.rerender(day([0, 0, 0]));
  await fireEvent.press(slot('11:00AM'));
  expect(onTimePick).toHaveBeenLastCalledWith({ startTime: 540, endTime: 660 });
});
