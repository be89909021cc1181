import { watchSession } from '@/core/store';

const FIRST_PAUSE = 2000;
const LONGEST_PAUSE = 60_000;

const pass = (milliseconds: number) =>
  new Promise<void>((resolve) => setTimeout(resolve, milliseconds));

/**
 * For what nobody else would ask for a second time: after a failure it asks again, more and more
 * rarely, until an answer comes. Never ends once it isn't wanted any more.
 */
export async function askAgain<Answer>(
  request: () => Promise<Answer>,
  isWanted = watchSession(),
): Promise<Answer> {
  for (let pause = FIRST_PAUSE; ; pause = Math.min(pause * 1.5, LONGEST_PAUSE)) {
    await pass(pause);
    if (!isWanted()) return new Promise<never>(() => {});
    try {
      return await request();
    } catch {
      // The server, or the connection, isn't back yet.
    }
  }
}
