import { appState } from '@/platform/appState';
import { makeReady, takeBackKey } from './readyKey';
import { VENDORS } from './registry';

const KEY = { vendor: 'dormakaba', id: 'neon' } as const;
const takeBack = jest.fn(async () => {});
const onEnd = jest.fn();
let tellState: Parameters<typeof appState.onChange>[0];

beforeEach(() => {
  jest.clearAllMocks();
  jest.replaceProperty(VENDORS.dormakaba, 'phoneKey', { unlock: async () => {}, takeBack });
  jest.spyOn(appState, 'onChange').mockImplementation((handler) => {
    tellState = handler;
    return () => {};
  });
});
afterEach(async () => {
  await takeBackKey();
  jest.restoreAllMocks();
});

test('a key is taken back when the phone is put away, also while it is being made ready', async () => {
  let activated = () => {};
  const making = makeReady(KEY, () => new Promise<void>((resolve) => (activated = resolve)), onEnd);
  await new Promise((resolve) => setTimeout(resolve));
  tellState('inactive');
  expect(onEnd).not.toHaveBeenCalled();
  tellState('background');
  expect(onEnd).toHaveBeenCalledTimes(1);
  expect(takeBack).not.toHaveBeenCalled();
  activated();
  await making;
  await takeBackKey();
  expect(takeBack.mock.calls).toEqual([['neon']]);
});

test('a key that could not be taken back is, on the next occasion', async () => {
  await makeReady(KEY, async () => {}, onEnd);
  takeBack.mockRejectedValueOnce(new Error('The module is busy'));
  await takeBackKey();
  await takeBackKey();
  await takeBackKey();
  expect(takeBack).toHaveBeenCalledTimes(2);
});

test('a key that becomes ready long after its person has left is taken back then', async () => {
  jest.useFakeTimers();
  const after = (seconds: number) =>
    new Promise<void>((ready) => setTimeout(ready, seconds * 1000));
  const making = makeReady(KEY, () => after(15), onEnd);
  await jest.advanceTimersByTimeAsync(1000);
  void takeBackKey();
  await jest.advanceTimersByTimeAsync(13_000);
  takeBack.mockClear();
  await jest.advanceTimersByTimeAsync(1000);
  await making;
  expect(takeBack).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
