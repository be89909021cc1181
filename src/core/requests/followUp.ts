import { reportFault, textOf } from './failures';

/**
 * What happens after the server has accepted something: reloading a card, storing a reward, asking
 * for a permission. It runs apart and never changes the outcome that the person is shown.
 */
export async function followUp(name: string, step: () => unknown) {
  try {
    await step();
  } catch (failure) {
    console.warn(`${name}:`, textOf(failure));
    reportFault(failure);
  }
}
