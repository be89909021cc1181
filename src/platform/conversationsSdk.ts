import { Client } from '@twilio/conversations';
import { provideBrowserGlobals } from './browserGlobals';
import { NO_CONVERSATION, type ConversationsClient } from './conversations';

const LONGEST_START = 30_000;

/**
 * Before it has its list its answers are odd or never come, so nobody gets it until then. If the list
 * fails, it tells nobody and never answers.
 */
export async function startClient(token: string): Promise<ConversationsClient> {
  provideBrowserGlobals();
  const client = new Client(token);
  let timer: ReturnType<typeof setTimeout> | undefined;
  try {
    await new Promise<void>((resolve, reject) => {
      client.on('initFailed', ({ error }) => reject(new Error(error?.message)));
      client.getSubscribedConversations().catch(reject);
      // It asks for one only once it has the list.
      const ready = () => resolve();
      client.on('initialized', () => {
        client.getConversationByUniqueName(NO_CONVERSATION).then(ready, ready);
      });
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
