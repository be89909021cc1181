/*
 * Lists packages and a building's package settings, and joins the resident and staff routes into
 * one router. All three work on the single store created here, so a change made through one is
 * visible through the others. The store begins anew with each call for a world.
 */
import { Hono } from 'hono';
import type { PackagesSettings } from '../../src/features/packages/records.ts';
import { buildingOf, personOf, refuse, type Routes } from '../server.ts';
import { residentPackagesRoutes } from './packages-resident.ts';
import { staffPackagesRoutes } from './packages-staff.ts';
import { createPackages } from './packages-store.ts';

export const packagesRoutes: Routes = (world) => {
  const routes = new Hono();
  const shared = createPackages(world);
  const { packages, filled } = shared;

  routes.get('/packages/', (c) => {
    const person = personOf(world, c);
    const buildingId = buildingOf(person, c.req.query('buildingId'));
    // Without a limit, slice runs to Infinity and returns everything after skip.
    const { skip = 0, limit = Infinity, clientId, deliveryDate, location, status } = c.req.query();
    // A resident has to name their own record id. Leaving clientId out gives NaN, which equals
    // nothing, so that is refused as well.
    if (person.role === 'Client' && Number(clientId) !== person.record.id) {
      throw refuse(403, 'These are not your packages.');
    }
    // filter makes a new array, so sorting by highest id first leaves the shared list in its
    // order.
    const found = packages
      .filter(
        (one) =>
          one.buildingId === buildingId &&
          (!clientId || one.clientId === Number(clientId)) &&
          (!deliveryDate || one.deliveryDate === Number(deliveryDate)) &&
          (!location || one.location === location) &&
          (!status || one.status === status),
      )
      .sort((one, other) => other.id - one.id);
    const page = found.slice(Number(skip), Number(skip) + Number(limit));
    return c.json({ packages: page.map(filled) });
  });

  routes.get('/packages/settings', (c) => {
    const buildingId = buildingOf(personOf(world, c), c.req.query('buildingId'));
    const own: PackagesSettings = world.settings[buildingId].packages;
    // Relative room addresses are resolved against the address of the request; absolute ones stay
    // as they are.
    const absolute = (url: string) => new URL(url, c.req.url).href;
    return c.json({
      ...own,
      packageRooms: own.packageRooms?.map((room) => ({ ...room, url: absolute(room.url) })),
    });
  });

  routes.route('/', residentPackagesRoutes(world, shared));
  routes.route('/', staffPackagesRoutes(world, shared));
  return routes;
};
