/*
 * Lets residents confirm, request and configure deliveries, working on the package list shared
 * with the staff routes. Handlers check for the Client role or resolve the building, then use find
 * to turn ids into the live package objects, which they change in place. Only the residents'
 * settings are held here, keyed by the id of the role record.
 */
import { Hono } from 'hono';
import type {
  ClientPackagesSettings,
  DeliveryRequest,
} from '../../src/features/packages/records.ts';
import { bodyOf, buildingOf, personOf, personWithRole, refuse } from '../server.ts';
import type { World } from '../world.ts';
import type { Packages } from './packages-store.ts';

/** What residents do with their own packages. */
export function residentPackagesRoutes(world: World, { packages, filled, find, isFull }: Packages) {
  const routes = new Hono();
  const ownSettings = new Map<number, ClientPackagesSettings>();

  routes.put('/packages/mark-received', async (c) => {
    personWithRole(world, c, 'Client');
    const checkoutAt = new Date().toISOString();
    // find resolves the whole list first and throws on a missing or foreign package, so either all
    // named packages change or none does.
    find(c, (await bodyOf(c)).ids).forEach((one) =>
      Object.assign(one, { status: 'Received', checkoutAt }),
    );
    return c.json({});
  });

  routes.put('/packages/request', async (c) => {
    const { record } = personWithRole(world, c, 'Client');
    const { ids, ...delivery } = (await bodyOf(c)) as DeliveryRequest;
    const wanted = find(c, ids);
    // The requested packages are left out of the count. Otherwise, asking again for a slot that
    // they already help to fill would be refused.
    if (isFull(record.buildingId, delivery.deliveryDate, delivery.deliveryHours, ids)) {
      throw refuse(409, 'This time range is fully booked.');
    }
    // Changes begin only after both the ownership and the capacity checks have passed. Clearing
    // failedDeliveryDate removes the trace of an earlier missed delivery.
    wanted.forEach((one) =>
      Object.assign(one, delivery, { status: 'Requested', failedDeliveryDate: null }),
    );
    return c.json(wanted.map(filled));
  });

  routes.get('/packages/delivery-availability', (c) => {
    const buildingId = buildingOf(personOf(world, c), c.req.query('buildingId'));
    const date = Number(c.req.query('deliveryDate'));
    // Only hours that some package already has on that date are listed, each once. An hour missing
    // from the answer therefore has no bookings.
    const starts = new Set(
      packages.flatMap((one) => (one.deliveryDate === date ? (one.deliveryHours ?? []) : [])),
    );
    return c.json(
      [...starts].map((deliveryHours) => ({
        deliveryHours,
        isFullyBooked: isFull(buildingId, date, deliveryHours),
      })),
    );
  });

  routes.get('/packages/client-settings', (c) =>
    c.json(ownSettings.get(personWithRole(world, c, 'Client').record.id) ?? {}),
  );

  routes.put('/packages/client-settings', async (c) => {
    const { id } = personWithRole(world, c, 'Client').record;
    // Fields in the body win and those left out keep their saved value. A first save spreads
    // undefined, which adds nothing.
    ownSettings.set(id, { ...ownSettings.get(id), ...(await bodyOf(c)) });
    return c.json({});
  });

  routes.post('/package-room/code', (c) => {
    personWithRole(world, c, 'Client');
    // The random part runs from 0 to 899,999, so the code has six digits and no leading zero.
    return c.json({ code: 100_000 + Math.floor(Math.random() * 900_000) });
  });

  return routes;
}
