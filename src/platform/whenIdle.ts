/** Runs a task once the app has nothing more urgent to do, such as showing the first screen. */
export function whenIdle(task: () => void) {
  // Not every browser has it.
  if (typeof requestIdleCallback === 'function') requestIdleCallback(task, { timeout: 5000 });
  else setTimeout(task, 1000);
}
