import { Hono } from 'hono';
import { packagesSettings } from '../data/packages.ts';
import { buildingOf, personOf, type Routes } from '../server.ts';

export const packagesRoutes: Routes = (world) => {
  const routes = new Hono();
  const settings = packagesSettings();

  routes.get('/packages/settings', (c) => {
    const wanted = buildingOf(personOf(world, c), c.req.query('buildingId'));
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
