import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Fragment } from 'react';
import { Platform } from 'react-native';
import { LayerHost } from '../overlay/LayerHost';
import { DateSelectionModal } from './DateSelectionModal';

const START = new Date(2026, 4, 1, 18, 45);

const open = async (props: { minimumDate?: Date; mode?: 'date' | 'datetime' } = {}) => {
  const onConfirm = jest.fn();
  const onCancel = jest.fn();
  // Android's own dialogs need no layer.
  const Host = Platform.OS === 'ios' ? LayerHost : Fragment;
  await render(
    <Host>
      <DateSelectionModal
        isVisible
        mode="datetime"
        initialDate={START}
        onConfirm={onConfirm}
        onCancel={onCancel}
        {...props}
      />
    </Host>,
  );
  return { onConfirm, onCancel };
};

describe('on an iPhone', () => {
  const press = async (name: string) =>
    fireEvent.press(await screen.findByRole('button', { name }));

  test('reports nothing before "OK"', async () => {
    const { onConfirm, onCancel } = await open();
    const wheel = await screen.findByTestId('DatePicker');
    const turned = new Date(2026, 4, 3, 9, 30);
    await fireEvent(wheel, 'change', { nativeEvent: { timestamp: Number(turned) } });
    expect(onConfirm).not.toHaveBeenCalled();
    await press('OK');
    expect(onConfirm.mock.calls).toEqual([[turned]]);
    await press('Cancel');
    expect(onCancel).toHaveBeenCalledTimes(1);
  });

  test('confirms the date that the wheel shows when the first one is too early', async () => {
    const minimumDate = new Date(2026, 5, 1);
    const { onConfirm } = await open({ minimumDate });
    await press('OK');
    expect(onConfirm.mock.calls).toEqual([[minimumDate]]);
  });
});

describe('on Android', () => {
  type Dialog = Parameters<typeof DateTimePickerAndroid.open>[0];
  const dialogs: Dialog[] = [];
  const event = { nativeEvent: { timestamp: 0, utcOffset: 0 } };

  beforeEach(() => {
    dialogs.length = 0;
    jest.replaceProperty(Platform, 'OS', 'android');
    jest
      .spyOn(DateTimePickerAndroid, 'open')
      .mockImplementation((dialog) => void dialogs.push(dialog));
    jest.spyOn(DateTimePickerAndroid, 'dismiss').mockResolvedValue(true);
  });
  afterEach(async () => {
    await screen.unmount();
    jest.restoreAllMocks();
  });

  const nextDialog = async (count: number) => {
    await waitFor(() => expect(dialogs).toHaveLength(count));
    return dialogs[count - 1]!;
  };

  test('asks for the date, then for the time, and keeps the time of day in between', async () => {
    const { onConfirm } = await open();
    const date = await nextDialog(1);
    await act(async () => date.onValueChange?.(event, new Date(2026, 4, 2)));
    const time = await nextDialog(2);
    expect([date.mode, time.mode]).toEqual(['date', 'time']);
    expect(time.value).toEqual(new Date(2026, 4, 2, 18, 45));

    await act(async () => time.onValueChange?.(event, new Date(2026, 4, 2, 9, 30)));
    expect(onConfirm.mock.calls).toEqual([[new Date(2026, 4, 2, 9, 30)]]);
  });

  test('is cancelled by the dismissal of either dialog', async () => {
    const { onConfirm, onCancel } = await open();
    const date = await nextDialog(1);
    await act(async () => date.onValueChange?.(event, new Date(2026, 4, 2)));
    const time = await nextDialog(2);
    await act(async () => time.onDismiss?.());
    expect(onCancel).toHaveBeenCalledTimes(1);
    expect(onConfirm).not.toHaveBeenCalled();
  });
});
