import { Hono } from 'hono';
import { personOf, refuse, type Routes } from '../server.ts';

export const buildingRoutes: Routes = (world) => {
  const routes = new Hono();

  // The welcome screen shows its building before anybody has signed in; a session must be a good one.
  routes.get('/building/:id{[0-9]+}', (c) => {
    if (c.req.header('token')) personOf(world, c);
    const building = world.buildings.find(({ id }) => id === Number(c.req.param('id')));
    if (!building) throw refuse(404, 'This building does not exist.');
    return c.json(building);
  });

  return routes;
};
