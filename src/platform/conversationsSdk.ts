import { Client } from '@twilio/conversations';
import { provideBrowserGlobals, reconnect } from './browserGlobals';
import type { ConversationsClient } from './conversations';

/** None is called that. Who asks for it learns whether the service answers. */
const NO_CONVERSATION = '-';
const LONGEST_SILENCE = 10_000;

/**
 * Before it has its list its answers are odd or never come, so nobody gets it until then. If the list
 * fails, it tells nobody and never answers.
 */
export async function startClient(token: string): Promise<ConversationsClient> {
  provideBrowserGlobals();
  const client = new Client(token);
  const ask = () =>
    client.getConversationByUniqueName(NO_CONVERSATION).catch((failure) => {
      if (failure.status === undefined) throw failure;
    });
  const started = new Promise<void>((resolve, reject) => {
    client.on('initialized', resolve);
    client.on('initFailed', ({ error }) => reject(new Error(error?.message)));
  });
  const everything = client.getSubscribedConversations();
  try {
    await Promise.race([started.then(ask), everything]);
  } catch (failure) {
    // It would go on trying, beside the one that takes its place.
    client.shutdown().catch(() => {});
    throw new Error('The connection was lost.', { cause: failure });
  }

  // Hundreds of conversations may take it a minute, and every answer waits behind them.
  let isBusy = true;
  const rest = () => void (isBusy = false);
  everything.then(rest, rest);
  return Object.assign(client, {
    checkConnection() {
      if (isBusy) return;
      isBusy = true;
      const timer = setTimeout(() => {
        // Once it knows, it connects anew by itself.
        if (client.connectionState === 'connected') reconnect();
      }, LONGEST_SILENCE);
      ask()
        .catch(() => {})
        .finally(() => {
          clearTimeout(timer);
          rest();
        });
    },
  });
}
