import { readFile } from 'node:fs/promises';
import { Hono } from 'hono';

const FOLDERS = /^\/(tolvary-(avatar|images|building|invoices)|inspection_photos|vehicle-images)\//;
const TYPES: Record<string, string> = {
  png: 'image/png',
  jpg: 'image/jpeg',
  pdf: 'application/pdf',
};

/** The files of the demo community, each under its bare name whatever folder is asked for. */
export const fileRoutes = new Hono();

fileRoutes.get('*', async (c, next) => {
  if (!FOLDERS.test(c.req.path)) return next();
  const name = /\/([\w-]+)\.(png|jpg|pdf)$/.exec(c.req.path);
  if (!name) return c.notFound();
  const [, file, type] = name;
  try {
    const content = await readFile(new URL(`../pictures/${file}.${type}`, import.meta.url));
    return new Response(content, { headers: { 'Content-Type': TYPES[type] } });
  } catch {
    return c.notFound();
  }
});
