import type { MiddlewareHandler } from 'hono';

/** What a test, or a curious person, can make the next answers to a path do. */
export type Trouble = {
  /** The beginning of the path, such as "/api/session". */
  path: string;
  method?: string;
  /** Answer with this status, and with `message` when one is given. */
  status?: number;
  message?: string;
  /** Never answer. */
  hang?: boolean;
  /** Answer as usual, but this many milliseconds late. */
  delay?: number;
  /** Answer as usual, once this has happened. A delay would be over too early on a slow machine. */
  after?: Promise<unknown>;
  /** Do the work, but lose the answer: the connection breaks. */
  lose?: boolean;
  /** How many answers it concerns; one unless said otherwise. */
  times?: number;
};

/** What a request in the same process, without a connection to break, fails with. */
export class LostAnswer extends TypeError {}

export function createTroubles() {
  const planned: (Trouble & { left: number })[] = [];

  const handler: MiddlewareHandler = async (c, next) => {
    const trouble = planned.find(
      ({ path, method, left }) =>
        left > 0 && c.req.path.startsWith(path) && (!method || method === c.req.method),
    );
    if (!trouble) return next();
    trouble.left -= 1;
    if (trouble.hang) return new Promise<never>(() => {});
    if (trouble.delay) await new Promise((resolve) => setTimeout(resolve, trouble.delay));
    await trouble.after;
    if (trouble.lose) {
      await next();
      if (!c.env?.outgoing) throw new LostAnswer('The connection was lost.');
      // A browser repeats by itself what ends without a byte, so it gets some that are no answer.
      c.env.outgoing.socket.end('lost');
      return new Promise<never>(() => {});
    }
    if (!trouble.status) return next();
    const body = trouble.message === undefined ? {} : { message: trouble.message };
    return Response.json(body, { status: trouble.status });
  };

  return {
    handler,
    next: (trouble: Trouble) => void planned.push({ ...trouble, left: trouble.times ?? 1 }),
    clear: () => void planned.splice(0),
  };
}
