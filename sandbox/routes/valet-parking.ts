/*
 * Joins the parking routes for valets, residents and visitors around one garage, and holds the
 * valets' part itself. A valet's request is tied to the building in the valet's record, finds its
 * car there by vehicle or ticket id, and changes it through the garage or directly. Answers that
 * show a car go through garage.seen, which fills in names, unit and phone from the resident or
 * guest.
 */
import { Hono, type Context } from 'hono';
import type { ValetAction } from '../../src/features/valet-parking/records.ts';
import type { DemoVehicle } from '../data/valet-parking.ts';
import { bodyOf, buildingOf, formOf, listOf, personWithRole, refuse } from '../server.ts';
import type { World } from '../world.ts';
import { Garage, samePlate } from './valet-parking-garage.ts';
import { parkingPages } from './valet-parking-page.ts';
import { residentsParking } from './valet-parking-residents.ts';

/** The garage of the demo community: for valets, residents, and visitors, who have a page. */
export function parking(world: World) {
  // One instance for all three groups of routes: a payment on the visitors' page must show up in
  // the valets' list.
  const garage = new Garage(world);
  const api = new Hono()
    .route('/', valetRoutes(world, garage))
    .route('/', residentsParking(world, garage));
  return { api, pages: parkingPages(world, garage) };
}

/** A form's fields are texts; "null" stands for nothing. */
function fieldsOf(form: Record<string, unknown>): Partial<DemoVehicle> {
  // These ids are dropped so that saving a form cannot renumber a car, swap its ticket or give it
  // to another resident.
  const { id: _id, ticketId: _ticket, clientId: _client, ...texts } = form;
  const read = ([name, text]: [string, unknown]) => {
    // These fields are not texts and arrive as JSON: "12" becomes 12 and "true" becomes true. The
    // rest stays as sent, so a license plate "123" remains a text.
    const isOther = ['ticketPhotos', 'paid', 'serviceFee', 'tip', 'keyTag'].includes(name);
    return [name, text === 'null' ? null : isOther ? JSON.parse(String(text)) : text];
  };
  return Object.fromEntries(Object.entries(texts).map(read));
}

function valetRoutes(world: World, garage: Garage) {
  const routes = new Hono();
  const valet = (c: Context) => personWithRole(world, c, 'Valet');
  // Checks the role before searching, and treats a car in another building as not there.
  const find = (c: Context, by: 'id' | 'ticketId') => {
    const { record } = valet(c);
    const found = garage.vehicles.find(
      (one) => one[by] === Number(c.req.param('id')) && one.buildingId === record.buildingId,
    );
    if (!found) throw refuse(404, 'This vehicle is no longer there.');
    return found;
  };

  routes.get('/valet/settings', (c) => {
    const person = personWithRole(world, c, 'Valet', 'Client');
    return c.json(garage.settingsOf(buildingOf(person, c.req.query('buildingId'))));
  });

  // Residents find their own cars and those of their guests.
  routes.get('/valet/vehicle', (c) => {
    const { role, record } = personWithRole(world, c, 'Valet', 'Client');
    const { phone, ticketNumber, licensePlate, search = '' } = c.req.query();
    // An empty "status=" is dropped, so it means every status rather than none.
    const statuses = (c.req.queries('status') ?? []).filter(Boolean);
    const isOwn = (one: DemoVehicle) =>
      role === 'Valet' || garage.hostOf(one)?.record.id === record.id;
    // Cars are turned into their visible form before the filters run, because the phone and names
    // to search may come from the resident or guest and not from the car.
    const found = garage.vehicles
      .filter((one) => one.buildingId === record.buildingId && isOwn(one))
      .map((one) => garage.seen(one))
      .filter((one) => {
        const { visitorName, clientName, apartment } = one;
        const names = [visitorName, clientName, apartment];
        // Joined into one text, so the search may match in any of them. An empty search is part of
        // every text and keeps all cars.
        const facts = [one.phone, one.licensePlate, one.ticketNumber, ...names];
        return (
          (statuses.length === 0 || statuses.includes(one.status)) &&
          (!phone || String(one.phone) === phone) &&
          (!ticketNumber || one.ticketNumber === ticketNumber) &&
          (!licensePlate || samePlate(one.licensePlate, licensePlate)) &&
          facts.join(' ').toLowerCase().includes(search.trim().toLowerCase())
        );
      });
    return c.json(found);
  });

  // A new car is here, whatever state it comes with.
  routes.post('/valet/vehicle/', async (c) => {
    const { record } = valet(c);
    const { licensePlate, phone } = fieldsOf(await formOf(world, c));
    if (!licensePlate) throw refuse(422, 'A vehicle needs a license plate.');
    const vehicle = garage.add({ licensePlate, phone, buildingId: record.buildingId });
    // The garage adds cars as checked out, which is where this step begins; it gives the ticket
    // number and the start of the stay.
    garage.step(vehicle, 'check-in');
    return c.json(garage.seen(vehicle));
  });

  routes.put('/valet/vehicle/:id{[0-9]+}', async (c) => {
    const vehicle = find(c, 'id');
    const fields = fieldsOf(await formOf(world, c));
    if (!fields.licensePlate) throw refuse(422, 'A vehicle needs a license plate.');
    // Passing the car's own id lets it keep its plate. This runs before the fields are copied, so
    // a refused edit changes nothing.
    garage.refuseTaken(fields.licensePlate, vehicle.buildingId, vehicle.id);
    Object.assign(vehicle, fields);
    return c.json(garage.seen(vehicle));
  });

  // Has to be registered before the ":action" route, which would otherwise take "send-sms" for a
  // step and answer 404.
  routes.post('/valet/vehicle/:id{[0-9]+}/send-sms', (c) => {
    const vehicle = find(c, 'id');
    const { phone } = garage.seen(vehicle);
    if (!phone) throw refuse(422, 'This vehicle has no phone number.');
    const { origin } = new URL(c.req.url);
    // The ticket stands behind the "#", where the script on the parking page picks up the last
    // part: "#/parking/204125" leads on to the page of ticket 204125.
    world.sent.push({
      to: String(phone),
      text: `Pay for ${vehicle.licensePlate}, and ask for it when you leave:`,
      link: `${origin}/sandbox/parking/#/parking/${vehicle.ticketNumber}`,
      at: new Date().toISOString(),
    });
    return c.json({});
  });

  routes.post('/valet/vehicle/:id{[0-9]+}/:action', async (c) => {
    const vehicle = find(c, 'id');
    garage.step(vehicle, c.req.param('action') as ValetAction);
    // A step may come without a body, so the body is read only when a content type announces one.
    const { phone } = c.req.header('content-type') ? await bodyOf(c) : {};
    // The sent number is kept only if neither the car nor its resident or guest has one. A step
    // that was refused above never gets this far.
    if (phone && !garage.seen(vehicle).phone) vehicle.phone = String(phone);
    return c.json({});
  });

  routes.put('/valet/ticket/:id{[0-9]+}/key-tag', async (c) => {
    const vehicle = find(c, 'ticketId');
    const { keyTag } = await bodyOf(c);
    if (typeof keyTag !== 'number') throw refuse(422, 'A key tag is a number.');
    // Compared with the cars of all buildings, not just this one. The car itself is left out, so
    // sending its present tag again is accepted.
    const isTaken = garage.vehicles.some((one) => one !== vehicle && one.keyTag === keyTag);
    if (isTaken) throw refuse(409, `The key tag ${keyTag} is in use.`);
    vehicle.keyTag = keyTag;
    return c.json({});
  });

  routes.post('/valet/ticket/:id{[0-9]+}/photos', async (c) => {
    const vehicle = find(c, 'ticketId');
    const { photos } = await formOf(world, c);
    const createdAt = new Date().toISOString();
    const added = listOf(photos).map((photo) => ({ photo, createdAt }));
    // New photos go behind the earlier ones; a ticket without photos holds null and starts a list
    // here.
    vehicle.ticketPhotos = [...(vehicle.ticketPhotos ?? []), ...added];
    return c.json({});
  });

  // The pattern lets the photo's name contain slashes.
  routes.delete('/valet/ticket/:id{[0-9]+}/:photo{.+}', (c) => {
    const vehicle = find(c, 'ticketId');
    const left = vehicle.ticketPhotos?.filter(({ photo }) => photo !== c.req.param('photo')) ?? [];
    // An unchanged length means that no photo had this name.
    if (left.length === vehicle.ticketPhotos?.length) throw refuse(404, 'This photo is gone.');
    vehicle.ticketPhotos = left;
    return c.json({});
  });

  return routes;
}
