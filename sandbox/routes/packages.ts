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
    const own = settings[wanted] ?? {};
    const rooms = own.packageRooms as { url: string }[] | undefined;
    const absolute = (url: string) => new URL(url, c.req.url).href;
    return c.json({
      ...own,
      packageRooms: rooms?.map((room) => ({ ...room, url: absolute(room.url) })),
    });
  });

  return routes;
};
