/**
 * Does the work, unless another tab of the browser is at it: tells whether it did. A tab that is closed
 * or loaded anew stands in nobody's way.
 */
export async function inOneTab(name: string, work: () => Promise<void>) {
  // Browsers have locks only for pages that came over https, or from this machine.
  const locks = navigator.locks as LockManager | undefined;
  if (!locks) {
    await work();
    return true;
  }
  return locks.request(name, { ifAvailable: true }, async (lock) => {
    if (lock) await work();
    return lock !== null;
  });
}
