/**
 * Does the work, unless another tab of the browser is at it: tells whether it did. A tab that is closed
 * or loaded anew stands in nobody's way.
 */
export async function inOneTab(name: string, work: () => Promise<void>) {
  let hasBegun = false;
  const run = async () => {
    hasBegun = true;
    await work();
    return true;
  };
  try {
    const options = { ifAvailable: true };
    return await navigator.locks.request(name, options, (lock) => lock !== null && run());
  } catch (failure) {
    if (hasBegun) throw failure;
    // A browser has no locks for a page that came without https, or while all storage is turned off.
    return run();
  }
}
