import { Client } from '@twilio/conversations';
import type { ConversationsClient } from './conversations';

const LONGEST_START = 30_000;

/** Before it has started its answers are odd or never come, so nobody gets it until then. */
export async function startClient(token: string): Promise<ConversationsClient> {
  const client = new Client(token);
  let timer: ReturnType<typeof setTimeout> | undefined;
  try {
    await new Promise<void>((resolve, reject) => {
      client.on('initialized', resolve);
      client.on('initFailed', ({ error }) => reject(new Error(error?.message)));
      timer = setTimeout(reject, LONGEST_START, new Error('No answer came in time.'));
    });
    return client;
  } catch (failure) {
    // It would go on trying, beside the one that takes its place.
    client.shutdown().catch(() => {});
    throw new Error('The connection was lost.', { cause: failure });
  } finally {
    clearTimeout(timer);
  }
}
