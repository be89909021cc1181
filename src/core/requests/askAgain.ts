import { watchSession } from '@/core/store';
import { appState } from '@/platform/appState';
import { network } from '@/platform/network';

const FIRST_PAUSE = 2000;
const LONGEST_PAUSE = 60_000;

/** After each failure it is longer. */
export const nextPause = (pause = 0, longest = LONGEST_PAUSE) =>
  Math.min(pause * 1.5 || FIRST_PAUSE, longest);

/** Ends early, and tells so, when the device is online again or somebody takes it out again. */
export const pass = (milliseconds: number) =>
  new Promise<boolean>((resolve) => {
    const end = (isEarly: boolean) => {
      clearTimeout(timer);
      stops.forEach((stop) => stop());
      resolve(isEarly);
    };
    const timer = setTimeout(end, milliseconds, false);
    const stops = [
      network.onReturn(() => end(true)),
      appState.onChange((state) => state === 'active' && end(true)),
    ];
  });

/**
 * For what nobody else would ask for a second time: after a failure it asks again, more and more
 * rarely, until an answer comes. Never ends once it isn't wanted any more.
 */
export async function askAgain<Answer>(
  request: () => Promise<Answer>,
  isWanted = watchSession(),
  longestPause = () => LONGEST_PAUSE,
): Promise<Answer> {
  for (let pause = nextPause(); ; pause = nextPause(pause, longestPause())) {
    if (await pass(pause)) pause = nextPause();
    if (!isWanted()) return new Promise<never>(() => {});
    try {
      return await request();
    } catch {
      // The server, or the connection, isn't back yet.
    }
  }
}
