import type { MiddlewareHandler } from 'hono';

/** The pages of the demo's other companies lie where this server does: their links get its address. */
export const fullLinks: MiddlewareHandler = async (c, next) => {
  await next();
  if (!c.res.headers.get('content-type')?.includes('application/json')) return;
  const { origin } = new URL(c.req.url);
  const text = (await c.res.text()).replaceAll('"/sandbox/', `"${origin}/sandbox/`);
  const headers = new Headers(c.res.headers);
  headers.delete('content-length');
  c.res = new Response(text, { status: c.res.status, headers });
};
