import { Hono } from 'hono';
import { buildingOf, personOf, type Routes } from '../server.ts';

export const packagesRoutes: Routes = (world) => {
  const routes = new Hono();

  routes.get('/packages/settings', (c) => {
    const wanted = buildingOf(personOf(world, c), c.req.query('buildingId'));
    const own = world.settings[wanted].packages;
    const rooms = own.packageRooms as { url: string }[] | undefined;
    const absolute = (url: string) => new URL(url, c.req.url).href;
    return c.json({
      ...own,
      packageRooms: rooms?.map((room) => ({ ...room, url: absolute(room.url) })),
    });
  });

  return routes;
};
