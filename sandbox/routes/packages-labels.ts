/*
 * Answers label-reading requests from the fixed LABELS data and lists the known codes. The photo
 * itself is never looked at: a counter picks the next label, whereas names are really searched for
 * in the text that was sent.
 */
import { Hono } from 'hono';
import { PASS_CODES } from '../data/guest-access-passes.ts';
import { CODES, LABELS } from '../data/packages.ts';

/** Stands in for what reads the labels of packages: two of Google's services, and the scanner. */
export const labelRoutes = () => {
  const routes = new Hono();
  let photos = 0;

  routes.post('/v1/images:annotate', (c) => {
    // The remainder makes the labels repeat: with three of them, successive photos get 0, 1, 2,
    // then 0 again. A label without text gives an empty response object.
    const { text } = LABELS[photos++ % LABELS.length];
    return c.json({ responses: [text ? { fullTextAnnotation: { text } } : {}] });
  });

  routes.post('/v1/documents:analyzeEntities', async (c) => {
    const { document } = await c.req.json<{ document: { content: string } }>();
    // Names match as exact substrings, so case and spacing count.
    const people = LABELS.flatMap(({ names }) => names)
      .filter((name) => document.content.includes(name))
      .map((name) => ({ name, type: 'PERSON' }));
    return c.json({ entities: [{ name: 'Chicago', type: 'LOCATION' }, ...people] });
  });

  routes.get('/codes', (c) => c.json([...CODES, ...PASS_CODES]));

  return routes;
};
