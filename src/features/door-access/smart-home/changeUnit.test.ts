import { configureStore } from '@/core/store/configureStore';
import { selectCoolAutomationDevices, setCoolAutomationUnits } from '../state/smartHome';
import { changeUnit } from './changeUnit';
import { setTemperatureRequestCA } from './cloud';

jest.mock('./cloud', () => ({ setTemperatureRequestCA: jest.fn(async () => {}) }));
const write = jest.mocked(setTemperatureRequestCA);

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

test('presses change the screen at once and the cloud once; what it refuses returns', async () => {
  const { store } = configureStore();
  store.dispatch(setCoolAutomationUnits([{ id: 'unit', name: 'Study', temperature: 71 }]));
  const shown = () => selectCoolAutomationDevices(store.getState())[0].temperature;
  const set = async (degrees: number, pause: number) => {
    store.dispatch(changeUnit(0, 'temperature', degrees));
    expect(shown()).toBe(degrees);
    await jest.advanceTimersByTimeAsync(pause);
  };

  await set(72, 400);
  await set(73, 400);
  await set(74, 500);
  expect(write.mock.calls.map(([degrees]) => degrees)).toEqual([74]);

  write.mockClear();
  write.mockReturnValueOnce(new Promise(() => {}));
  await set(75, 500);
  await set(74, 500);
  expect(write).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(5000);
  expect(write).toHaveBeenCalledTimes(2);

  write.mockRejectedValue(new Error('The unit is off line'));
  await set(75, 400);
  await set(76, 500);
  expect(shown()).toBe(74);
});
