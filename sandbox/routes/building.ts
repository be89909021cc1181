import { Hono } from 'hono';
import { z } from 'zod';
import { bodyOf, personOf, refuse, type Routes } from '../server.ts';
import type { World } from '../world.ts';

function find({ buildings }: World, id: string) {
  const building = buildings.find((one) => one.id === Number(id));
  if (!building) throw refuse(404, 'This building does not exist.');
  return building;
}

export const buildingRoutes: Routes = (world) => {
  const routes = new Hono();

  // The welcome screen shows its building before anybody has signed in; a session must be a good one.
  routes.get('/building/:id{[0-9]+}', (c) => {
    if (c.req.header('token')) personOf(world, c);
    return c.json(find(world, c.req.param('id')));
  });

  return routes;
};

const fields = z.record(z.string(), z.unknown()).optional();
const change = z.strictObject({
  building: fields,
  homePage: fields,
  packages: fields,
  loyalty: fields,
  valet: fields,
});

/** For a person or a test: what a building is and offers, and how to change it meanwhile. */
export const buildingSettingsRoutes: Routes = (world) => {
  const routes = new Hono();
  const all = (id: string) => ({
    building: find(world, id),
    ...world.settings[Number(id)],
  });

  routes.get('/:id', (c) => c.json(all(c.req.param('id'))));

  routes.post('/:id', async (c) => {
    const { data, error } = change.safeParse(await bodyOf(c));
    if (error) throw refuse(422, z.prettifyError(error));
    const { building, homePage, packages, loyalty, valet } = all(c.req.param('id'));
    Object.assign(building, data.building);
    Object.assign(homePage, data.homePage);
    Object.assign(packages, data.packages);
    Object.assign(loyalty, data.loyalty);
    Object.assign(valet, data.valet);
    return c.json(all(c.req.param('id')));
  });

  return routes;
};
