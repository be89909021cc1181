/*
 * Connects browsers to the push hub of the world: one route keeps an event stream open for the
 * topics asked for, the other hands a notice to the hub and reports what send returns as
 * delivered.
 */
import { Hono } from 'hono';
import { streamSSE } from 'hono/streaming';
import { z } from 'zod';
import type { Routes } from '../server.ts';

/**
 * The message object is required, but everything in it may be missing. Values in data must be
 * texts.
 */
const notice = z.object({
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

/** How browsers hear of notices, and how a person or a test sends one. */
export const pushRoutes: Routes = ({ push }) => {
  const routes = new Hono();

  routes.get('/events', (c) =>
    streamSSE(c, async (stream) => {
      // Splitting an empty text gives one empty topic, which the filter removes.
      const topics = (c.req.query('topics') ?? '').split(',').filter(Boolean);
      const stop = push.listen({ topics, send: (data) => void stream.writeSSE({ data }) });
      // The stream closes when this callback ends, so it waits here until the browser disconnects;
      // only then is the listener removed.
      await new Promise<void>((resolve) => stream.onAbort(resolve));
      stop();
    }),
  );

  routes.post('/send', async (c) => {
    // Unreadable JSON becomes null, which fails the schema and gives the same 400 as a wrong
    // shape.
    const { data, success } = notice.safeParse(await c.req.json().catch(() => null));
    if (!success) return c.json({ message: 'A topic and a message are needed.' }, 400);
    return c.json({ delivered: push.send(data) });
  });

  return routes;
};
