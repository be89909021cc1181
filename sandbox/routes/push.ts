import { Hono } from 'hono';
import { streamSSE } from 'hono/streaming';
import { z } from 'zod';

/**
 * Stands in for the push service: a browser holds a stream of its topics' messages, and a person or
 * a test sends one. With `opened` the browser treats it as a notice that was tapped.
 */
const sending = z.object({
  topic: z.string().min(1),
  opened: z.boolean().optional(),
  message: z.object({
    messageId: z.string().optional(),
    notification: z
      .object({ title: z.string().optional(), body: z.string().optional() })
      .optional(),
    data: z.record(z.string(), z.string()).optional(),
  }),
});

type Listener = { topics: string[]; send: (data: string) => void };
const listeners = new Set<Listener>();
let sent = 0;

export const pushRoutes = new Hono();

pushRoutes.get('/events', (c) =>
  streamSSE(c, async (stream) => {
    const topics = (c.req.query('topics') ?? '').split(',').filter(Boolean);
    const listener: Listener = { topics, send: (data) => void stream.writeSSE({ data }) };
    listeners.add(listener);
    await new Promise<void>((resolve) => stream.onAbort(resolve));
    listeners.delete(listener);
  }),
);

/** Answers how many browsers got it, so that a test can wait for its subscription. */
pushRoutes.post('/send', async (c) => {
  const parsed = sending.safeParse(await c.req.json().catch(() => null));
  if (!parsed.success) return c.json({ message: 'A topic and a message are needed.' }, 400);
  const { topic, opened, message } = parsed.data;
  sent += 1;
  const data = JSON.stringify({ opened, message: { messageId: `sandbox-${sent}`, ...message } });
  const reached = [...listeners].filter((listener) => listener.topics.includes(topic));
  reached.forEach((listener) => listener.send(data));
  return c.json({ delivered: reached.length });
});
