import { Hono } from 'hono';
import type { Routes } from '../server.ts';

const FOLDERS =
  /^\/(tolvary-(avatar|images|building|invoices)|inspection_(photos|attachments)|vehicle-images)\//;

/** Every file, in whatever folder the app looks for it. */
export const fileRoutes: Routes = ({ files }) => {
  const routes = new Hono();

  routes.get('*', async (c, next) => {
    if (!FOLDERS.test(c.req.path)) return next();
    const file = await files.read(c.req.path.split('/').pop() ?? '');
    if (!file) return c.notFound();
    const { type, bytes } = file;
    const headers = { 'content-type': type, 'accept-ranges': 'bytes' };

    // A player can only jump within a sound or film that comes in parts.
    const range = /^bytes=(\d+)-(\d*)$/.exec(c.req.header('range') ?? '');
    if (!range) return c.body(bytes, 200, headers);
    const start = Number(range[1]);
    const end = Math.min(Number(range[2] || Infinity), bytes.byteLength - 1);
    return c.body(bytes.slice(start, end + 1), 206, {
      ...headers,
      'content-range': `bytes ${start}-${end}/${bytes.byteLength}`,
    });
  });

  return routes;
};
