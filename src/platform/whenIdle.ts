/** Runs a task in the next pause. While the app starts, that is often a wait for the server. */
export function inPause(task: () => void) {
  // Not every browser has it.
  if (typeof requestIdleCallback === 'function') requestIdleCallback(task, { timeout: 5000 });
  else setTimeout(task, 1000);
}

let firstScreen = Promise.resolve();

/** Called when the app starts. Call what it returns once the first screen is there. */
export function beginStart() {
  let end = () => {};
  firstScreen = new Promise((resolve) => {
    end = resolve;
  });
  return end;
}

/**
 * Runs a task once the first screen is there and the app has nothing more urgent to do. Returns what
 * calls it off, for whoever is gone by then.
 */
export function whenIdle(task: () => void) {
  let isWanted = true;
  // Asked for only now: some tasks come with the app's code, right before the start begins.
  const isThere = Promise.resolve().then(() => firstScreen);
  void isThere.then(() => inPause(() => isWanted && task()));
  return () => {
    isWanted = false;
  };
}
