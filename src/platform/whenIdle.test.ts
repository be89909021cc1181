import { whenIdle } from './whenIdle';

test('what waits for a pause and is called off never runs', async () => {
  jest.useFakeTimers();
  const [early, late] = [jest.fn(), jest.fn()];
  whenIdle(early);
  whenIdle(late)();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(early).toHaveBeenCalledTimes(1);
  expect(late).not.toHaveBeenCalled();
});
