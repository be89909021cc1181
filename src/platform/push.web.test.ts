import { push } from './push.web';
import { settings } from './settings';

// Here is no second tab.
jest.mock('./browserTabs', () => ({ belongsToOthers: () => false, followToken: () => {} }));

/** The browser's event streams; `send` is what the sandbox does with them. */
const streams = new Set<TestEventSource>();
class TestEventSource extends EventTarget {
  topics: string[];

  constructor(url: string) {
    super();
    this.topics = new URL(url).searchParams.get('topics')!.split(',');
    streams.add(this);
  }
  close() {
    streams.delete(this);
  }
}
function send(topic: string, opened = false) {
  const data = JSON.stringify({ opened, message: { data: { topic } } });
  for (const stream of streams) {
    if (!stream.topics.includes(topic)) continue;
    stream.dispatchEvent(Object.assign(new Event('message'), { data }));
  }
}

test('a browser hears of the topics it subscribes, until it drops them or stops listening', async () => {
  Object.assign(globalThis, { EventSource: TestEventSource });
  settings.PUSH_URL = 'http://localhost/sandbox/push';
  const heard: string[] = [];
  const stops = [
    push.onMessage(({ data }) => heard.push(`message ${data?.topic}`)),
    push.onNoticeOpened(({ data }) => heard.push(`opened ${data?.topic}`)),
  ];
  await Promise.all([push.subscribe('building7'), push.subscribe('chat40')]);
  await push.unsubscribe('building7');

  send('building7');
  send('chat40');
  send('chat40', true);
  expect(heard).toEqual(['message chat40', 'opened chat40']);

  stops.forEach((stop) => stop());
  await push.subscribe('all');
  expect(streams.size).toBe(0);
});
