import { Hono, type Context } from 'hono';
import type {
  ClientPackagesSettings,
  DeliveryRequest,
  PackagesSettings,
} from '../../src/features/packages/records.ts';
import { demoPackages, type DemoPackage } from '../data/packages.ts';
import {
  bodyOf,
  buildingOf,
  formOf,
  listOf,
  peopleOf,
  personOf,
  personWithRole,
  refuse,
  type Routes,
} from '../server.ts';

const TEAM = ['Staff', 'PropertyManager', 'ShiftManager'] as const;
/** As many deliveries fit into a slot. */
const CAPACITY = 3;

export const packagesRoutes: Routes = (world) => {
  const routes = new Hono();
  const packages = demoPackages();
  const ownSettings = new Map<number, ClientPackagesSettings>();

  const team = (c: Context) => personWithRole(world, c, ...TEAM);
  const settingsOf = (buildingId: number): PackagesSettings => world.settings[buildingId].packages;

  /** The record as the app gets it, with its resident. */
  const filled = (one: DemoPackage): DemoPackage => {
    const resident = world.accounts.find(({ record }) => record.id === one.clientId);
    return {
      ...one,
      residentName: resident && `${resident.firstName} ${resident.lastName}`,
      residentUnit: resident?.record.apartment,
      residentAvatar: resident?.avatar,
      residentPhone: resident?.record.phone,
      residentEmail: resident?.email,
      inHouse: Boolean(resident?.record.inHouse),
    };
  };

  /** The packages that a call names, as far as the person may work on them. */
  function find(c: Context, ids: unknown) {
    const { role, record } = personOf(world, c);
    return [ids].flat().map((id) => {
      const one = packages.find((each) => each.id === Number(id));
      if (!one) throw refuse(404, 'This package does not exist any more.');
      if (role === 'Client' && one.clientId !== record.id)
        throw refuse(403, 'You may not do this.');
      return one;
    });
  }

  const notify = (clientId: number, packageId: number, title: string) =>
    world.push.notify(`client${clientId}`, { packageId }, title);

  const isFull = (buildingId: number, deliveryDate: number, start: number, except: number[] = []) =>
    packages.filter(
      (one) =>
        one.buildingId === buildingId &&
        one.status === 'Requested' &&
        one.deliveryDate === deliveryDate &&
        one.deliveryHours === start &&
        !except.includes(one.id),
    ).length >= CAPACITY;

  routes.get('/packages/', (c) => {
    const person = personOf(world, c);
    const buildingId = buildingOf(person, c.req.query('buildingId'));
    const { skip = 0, limit = Infinity, clientId, deliveryDate, location, status } = c.req.query();
    if (person.role === 'Client' && Number(clientId) !== person.record.id) {
      throw refuse(403, 'These are not your packages.');
    }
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

  routes.post('/packages', async (c) => {
    team(c);
    const { clientId, buildingId, perishable, ...fields } = await formOf(world, c);
    const resident = world.accounts.find(({ record }) => record.id === Number(clientId));
    if (!resident) throw refuse(422, 'Choose a resident.');
    const isKnown =
      fields.trackingNumber &&
      packages.some(
        (one) => one.status !== 'Received' && one.trackingNumber === fields.trackingNumber,
      );
    if (isKnown) throw refuse(409, 'A package with this tracking number is here already.');
    const added: DemoPackage = {
      ...fields,
      id: Math.max(...packages.map(({ id }) => id)) + 1,
      clientId: Number(clientId),
      buildingId: Number(buildingId),
      perishable: perishable === 'true',
      status: 'Pending',
      checkinAt: new Date().toISOString(),
    };
    packages.push(added);
    notify(added.clientId, added.id, 'A package has arrived');
    return c.json(filled(added));
  });

  routes.put('/packages/:id{[0-9]+}', async (c) => {
    team(c);
    const [one] = find(c, c.req.param('id'));
    const { perishable, id, clientId, buildingId, ...fields } = await formOf(world, c);
    return c.json(filled(Object.assign(one, fields, { perishable: perishable === 'true' })));
  });

  routes.delete('/packages', async (c) => {
    team(c);
    const removed = find(c, (await bodyOf(c)).ids);
    removed.forEach((one) => packages.splice(packages.indexOf(one), 1));
    return c.json({});
  });

  routes.put('/packages/sign-out', async (c) => {
    team(c);
    const { ids, signature, deliveryImage } = await formOf(world, c);
    if (!signature === !deliveryImage) throw refuse(422, 'A signature or a photo is needed.');
    const checkoutAt = new Date().toISOString();
    find(c, listOf(ids as string[])).forEach((one) => {
      Object.assign(one, { status: 'Received', checkoutAt, signature, deliveryImage });
      notify(one.clientId, one.id, 'Your package was handed over');
    });
    return c.json({});
  });

  routes.put('/packages/reschedule', async (c) => {
    team(c);
    find(c, (await bodyOf(c)).ids).forEach((one) => {
      const failedDeliveryDate = one.deliveryDate;
      Object.assign(one, { status: 'Pending', failedDeliveryDate, deliveryDate: null });
      notify(one.clientId, one.id, 'Nobody was at home. Please choose another time.');
    });
    return c.json({});
  });

  routes.put('/packages/mark-received', async (c) => {
    personWithRole(world, c, 'Client');
    const checkoutAt = new Date().toISOString();
    find(c, (await bodyOf(c)).ids).forEach((one) =>
      Object.assign(one, { status: 'Received', checkoutAt }),
    );
    return c.json({});
  });

  routes.put('/packages/request', async (c) => {
    const { record } = personWithRole(world, c, 'Client');
    const { ids, ...delivery } = (await bodyOf(c)) as DeliveryRequest;
    const wanted = find(c, ids);
    if (isFull(record.buildingId, delivery.deliveryDate, delivery.deliveryHours, ids)) {
      throw refuse(409, 'This time range is fully booked.');
    }
    wanted.forEach((one) =>
      Object.assign(one, delivery, { status: 'Requested', failedDeliveryDate: null }),
    );
    return c.json(wanted.map(filled));
  });

  routes.get('/packages/delivery-availability', (c) => {
    const buildingId = buildingOf(personOf(world, c), c.req.query('buildingId'));
    const date = Number(c.req.query('deliveryDate'));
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

  routes.get('/packages/settings', (c) => {
    const own = settingsOf(buildingOf(personOf(world, c), c.req.query('buildingId')));
    const absolute = (url: string) => new URL(url, c.req.url).href;
    return c.json({
      ...own,
      packageRooms: own.packageRooms?.map((room) => ({ ...room, url: absolute(room.url) })),
    });
  });

  routes.get('/packages/client-settings', (c) =>
    c.json(ownSettings.get(personWithRole(world, c, 'Client').record.id) ?? {}),
  );

  routes.put('/packages/client-settings', async (c) => {
    const { id } = personWithRole(world, c, 'Client').record;
    ownSettings.set(id, { ...ownSettings.get(id), ...(await bodyOf(c)) });
    return c.json({});
  });

  routes.post('/package-room/code', (c) => {
    personWithRole(world, c, 'Client');
    return c.json({ code: 100_000 + Math.floor(Math.random() * 900_000) });
  });

  routes.post('/package-room/code-by-employee', (c) => {
    team(c);
    return c.json({ code: '2468' });
  });

  routes.post('/client/match-names', async (c) => {
    team(c);
    const { buildingId, possibleNames } = await bodyOf(c);
    const names = peopleOf(world, Number(buildingId)).map(
      (one) => `${one.firstName} ${one.lastName}`,
    );
    return c.json(names.filter((name) => (possibleNames as string[]).includes(name)));
  });

  routes.post('/building/:id/upsell/email', async (c) => {
    const { email } = team(c);
    const to = 'account-manager@halvardine.example';
    const { type } = await bodyOf(c);
    world.sent.push({ to, text: `${email} asks for ${type}.`, at: new Date().toISOString() });
    return c.json({});
  });

  return routes;
};
