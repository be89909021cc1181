import { browserStore } from './browserStore';
import type { Push, PushMessage } from './push';
import { settings } from './settings';

/**
 * A browser has no push service here. On a developer's machine the sandbox stands in for it: it
 * gives the setting PUSH_URL and streams the messages of the topics that this browser subscribes.
 */
const TOPICS_KEY = 'pushTopics';
type Handlers = Set<(message: PushMessage) => void>;

const url = () => (typeof settings.PUSH_URL === 'string' ? settings.PUSH_URL : '');
const messageHandlers: Handlers = new Set();
const openedHandlers: Handlers = new Set();
let topics: Promise<Set<string>> | undefined;
let events: EventSource | undefined;
let connectedTo = '';

/** Subscriptions outlive a reload, as they do on a phone. */
const getTopics = () =>
  (topics ??= browserStore
    .getItem(TOPICS_KEY)
    .then((stored) => new Set(stored ? stored.split(',') : [])));

/** Brings the connection in line with the topics; none is held while nobody listens. */
async function connect() {
  const list = await getTopics();
  const listening = messageHandlers.size + openedHandlers.size > 0;
  const wanted = url() && listening ? [...list].sort().join(',') : '';
  if (wanted === connectedTo) return;
  connectedTo = wanted;
  events?.close();
  events = wanted
    ? new EventSource(`${url()}/events?topics=${encodeURIComponent(wanted)}`)
    : undefined;
  events?.addEventListener('message', ({ data }) => {
    const { message, opened } = JSON.parse(data) as { message: PushMessage; opened?: boolean };
    (opened ? openedHandlers : messageHandlers).forEach((handler) => handler(message));
  });
}

async function changeTopics(change: (list: Set<string>) => void) {
  if (!url()) return;
  const list = await getTopics();
  change(list);
  await browserStore.setItem(TOPICS_KEY, [...list].join(','));
  await connect();
}

const listen = (handlers: Handlers, handler: (message: PushMessage) => void) => {
  handlers.add(handler);
  connect();
  return () => {
    handlers.delete(handler);
    connect();
  };
};

export const push: Push = {
  getPermission: async () => (url() ? 'granted' : 'denied'),
  requestPermission: async () => (url() ? 'granted' : 'denied'),
  getToken: async () => (url() ? 'browser' : ''),
  subscribe: (topic) => changeTopics((list) => list.add(topic)),
  unsubscribe: (topic) => changeTopics((list) => list.delete(topic)),
  onMessage: (handler) => listen(messageHandlers, handler),
  onNoticeOpened: (handler) => listen(openedHandlers, handler),
  getInitialNotice: async () => null,
  setBackgroundHandler() {},
};
