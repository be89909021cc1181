/*
 * Lets a resident top up and share the parking balance, read its log, and list, add or remove
 * cars. Each route first settles who is asking, then narrows the garage's shared lists to that
 * resident's record. Guests are reached through guestOf, so a guest's cars are open only to the
 * resident the guest belongs to.
 */
import { Hono, type Context } from 'hono';
import { bodyOf, formOf, personWithRole, refuse } from '../server.ts';
import type { World } from '../world.ts';
import type { Garage } from './valet-parking-garage.ts';

/** What residents keep: a balance, their cars, and those of their guests. */
export function residentsParking(world: World, garage: Garage) {
  const routes = new Hono();
  const resident = (c: Context) => personWithRole(world, c, 'Client');
  // Both the guest's id and its resident must match; somebody else's guest gets the same 404 as
  // one that does not exist.
  const guestOf = (c: Context, wanted: unknown) => {
    const { record } = resident(c);
    const guest = world.guests.find(
      ({ id, clientId }) => id === Number(wanted) && clientId === record.id,
    );
    if (!guest) throw refuse(404, 'This guest does not exist.');
    return guest;
  };

  routes.get('/parking-balance', (c) =>
    c.json({ balance: garage.balances[resident(c).record.id] ?? 0 }),
  );

  routes.post('/parking-balance/payment', async (c) => {
    const person = resident(c);
    const { amount, cardToken } = await bodyOf(c);
    // Balances are kept in cents. Rounding is needed because 19.99 * 100 comes out slightly below
    // 1999.
    const cents = Math.round(Number(amount) * 100);
    // Written this way round so that NaN, from an amount that is no number, is refused too.
    if (!(cents > 0)) throw refuse(422, 'How much should be added?');
    // Charged first: if this throws, the balance stays as it was.
    world.payments.charge(person, { cents, what: 'parking balance', cardToken });
    garage.balances[person.record.id] = (garage.balances[person.record.id] ?? 0) + cents;
    return c.json({});
  });

  routes.get('/parking-balance/logs', (c) => {
    const { record } = resident(c);
    const own = garage.log.filter(({ clientId }) => clientId === record.id);
    return c.json(own.map(({ clientId: _, ...entry }) => entry));
  });

  routes.put('/parking-balance/sharing', async (c) => {
    const { guestId, parkingBalanceSharing } = await bodyOf(c);
    guestOf(c, guestId).parkingBalanceSharing = parkingBalanceSharing === true;
    return c.json({});
  });

  routes.get('/parking/my-vehicles', (c) => {
    const { record } = resident(c);
    const own = garage.vehicles.filter(({ clientId }) => clientId === record.id);
    return c.json(own.map(garage.parked));
  });

  routes.get('/parking/guest-vehicles/:id{[0-9]+}', (c) => {
    const guest = guestOf(c, c.req.param('id'));
    return c.json(garage.vehicles.filter(({ guestId }) => guestId === guest.id).map(garage.parked));
  });

  routes.post('/parking/vehicle', async (c) => {
    const { record } = resident(c);
    const form = (await formOf(world, c)) as Record<string, string>;
    const guest = guestOf(c, form.clientGuestId);
    const { licensePlate, make, model, color, photo } = form;
    if (!licensePlate?.trim()) throw refuse(422, 'A vehicle needs a license plate.');
    // Only the guest is stored, and clientId stays null; hostOf still finds the resident through
    // the guest.
    garage.add({
      buildingId: record.buildingId,
      guestId: guest.id,
      licensePlate: licensePlate.trim(),
      make,
      model,
      color,
      photo: photo === 'null' ? null : photo || null,
    });
    return c.json({});
  });

  routes.delete('/parking/vehicle/:id{[0-9]+}', (c) => {
    const { record } = resident(c);
    const vehicle = garage.vehicles.find(({ id }) => id === Number(c.req.param('id')));
    // Only guests' cars can be removed here. A resident's own car has no guestId and gets the 404.
    if (!vehicle?.guestId || garage.hostOf(vehicle)?.record.id !== record.id) {
      throw refuse(404, 'This vehicle is no longer there.');
    }
    // A car in the middle of a stay has to remain until it is handed back.
    if (vehicle.status !== 'checked-out') throw refuse(409, 'Vehicle is not checked-out');
    garage.vehicles.splice(garage.vehicles.indexOf(vehicle), 1);
    return c.json({});
  });

  return routes;
}
