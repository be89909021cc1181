import { Hono } from 'hono';
import { streamSSE } from 'hono/streaming';
import { z } from 'zod';

/**
 * Stands in for the push service: a browser holds a stream of its topics' messages, and a person or
 * a test sends one. With `opened` the browser treats it as a notice that was tapped; with `starts`
 * the tap waits for the next browser that has the topic, as if it had started the app.
 */
const sending = z.object({
  topic: z.string().min(1),
  opened: z.boolean().optional(),
  starts: z.boolean().optional(),
  message: z.object({
    messageId: z.string().optional(),
    notification: z
      .object({ title: z.string().optional(), body: z.string().optional() })
      .optional(),
    data: z.record(z.string(), z.string()).optional(),
  }),
});

/** A browser connects anew with each topic that it takes. After that long it has them all. */
const QUIET = 500;

type Listener = { topics: string[]; send: (data: string) => void };

export function pushRoutes() {
  const routes = new Hono();
  const listeners = new Set<Listener>();
  const waiting = new Map<string, string>();
  let sent = 0;

  function sendWaiting(listener: Listener) {
    if (!listeners.has(listener)) return;
    for (const topic of listener.topics) {
      const tap = waiting.get(topic);
      if (tap && waiting.delete(topic)) listener.send(tap);
    }
  }

  routes.get('/events', (c) =>
    streamSSE(c, async (stream) => {
      const topics = (c.req.query('topics') ?? '').split(',').filter(Boolean);
      const listener: Listener = { topics, send: (data) => void stream.writeSSE({ data }) };
      listeners.add(listener);
      setTimeout(() => sendWaiting(listener), QUIET);
      await new Promise<void>((resolve) => stream.onAbort(resolve));
      listeners.delete(listener);
    }),
  );

  /** Answers how many browsers got it, so that a test can wait for its subscription. */
  routes.post('/send', async (c) => {
    const parsed = sending.safeParse(await c.req.json().catch(() => null));
    if (!parsed.success) return c.json({ message: 'A topic and a message are needed.' }, 400);
    const { topic, opened, starts, message } = parsed.data;
    sent += 1;
    const data = JSON.stringify({
      opened: opened || starts,
      message: { messageId: `sandbox-${sent}`, ...message },
    });
    if (starts) {
      waiting.set(topic, data);
      return c.json({ delivered: 0 });
    }
    const reached = [...listeners].filter((listener) => listener.topics.includes(topic));
    reached.forEach((listener) => listener.send(data));
    return c.json({ delivered: reached.length });
  });

  return routes;
}
