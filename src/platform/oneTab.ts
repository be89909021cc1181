/** A phone runs the app only once. */
export async function inOneTab(_name: string, work: () => Promise<void>) {
  await work();
  return true;
}
