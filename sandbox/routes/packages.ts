import { Hono } from 'hono';
import { packagesSettings } from '../data/packages.ts';
import { personOf, refuse, type Routes } from '../server.ts';

export const packagesRoutes: Routes = (world) => {
  const routes = new Hono();
  const settings = packagesSettings();

  routes.get('/packages/settings', (c) => {
    const { buildingId, buildingIds } = personOf(world, c).record;
    const wanted = Number(c.req.query('buildingId'));
    const managed = (buildingIds ?? []) as { id: number }[];
    if (wanted !== buildingId && !managed.some(({ id }) => id === wanted)) {
      throw refuse(403, 'This is not your building.');
    }
    return c.json(settings[wanted] ?? {});
  });

  return routes;
};
