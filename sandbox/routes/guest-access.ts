/*
 * Lets residents list, add, change and remove their own guests in `world.guests`, and mounts the
 * guest pass routes beside them. A form passes through `guestOf`, which turns its texts into typed
 * fields, and then through `check`, before anything is stored. Adding and changing a guest both
 * credit a reward.
 */
import { Hono, type Context } from 'hono';
import type { DemoGuest } from '../data/guest-access.ts';
import { formOf, personWithRole, refuse, type Routes } from '../server.ts';
import type { World } from '../world.ts';
import { guestPassRoutes } from './guest-access-passes.ts';

/** What a resident can say of a guest. All of it comes as text. */
async function guestOf(world: World, c: Context): Promise<Partial<DemoGuest>> {
  const form = (await formOf(world, c)) as Record<string, string>;
  // These three are taken out so that a form cannot set them: the id and the owner come from the
  // server, and a ban stays as it is.
  const { id, clientId, banned, ...texts } = form;
  const fields = Object.fromEntries(
    Object.entries(texts).map(([name, text]) => [name, text === 'null' ? null : text]),
  );
  // Gives false for a field that the form lacks, and spreading false adds nothing. An update
  // therefore leaves that setting alone instead of switching it off.
  const isOn = (name: string) => name in texts && { [name]: texts[name] === 'true' };
  // The later entries replace the plain texts of the same name. A phone that is empty, "null" or
  // not a number ends up as null.
  return {
    ...fields,
    ...('phone' in fields && { phone: Number(fields.phone) || null }),
    ...(texts.periodicity && { periodicity: JSON.parse(texts.periodicity) }),
    ...isOn('keyAccess'),
    ...isOn('parkingBalanceSharing'),
  };
}

/**
 * Expects the guest as it would be stored, not merely the fields that were sent.
 */
function check({ name, startTime, endTime, keyAccess, email, phone }: Partial<DemoGuest>) {
  if (!name || !startTime || !endTime) throw refuse(422, 'A guest needs a name and a time.');
  if (keyAccess && !(email && phone)) throw refuse(422, 'A key needs an e-mail and a phone.');
}

/** The guests whom residents let in, and the passes with which they bring some along. */
export const guestAccessRoutes: Routes = (world) => {
  const routes = new Hono().route('/', guestPassRoutes(world));
  const resident = (c: Context) => personWithRole(world, c, 'Client');
  const find = (c: Context) => {
    const { record } = resident(c);
    const guest = world.guests.find(
      ({ id, clientId }) => id === Number(c.req.param('id')) && clientId === record.id,
    );
    if (!guest) throw refuse(404, 'This guest does not exist.');
    return guest;
  };

  routes.get('/client/guests', (c) => {
    const { record } = resident(c);
    return c.json(world.guests.filter(({ clientId }) => clientId === record.id));
  });

  routes.post('/client/guest', async (c) => {
    const person = resident(c);
    const fields = await guestOf(world, c);
    check(fields);
    // One above the highest id: 4 and 9 lead to 10. The extra 0 makes the first guest 1 when the
    // list is empty.
    const id = Math.max(0, ...world.guests.map((one) => one.id)) + 1;
    const known = { banned: false, parkingBalanceSharing: false, avatar: '' };
    // The order matters: the form overrides the defaults, and the server's id and owner override
    // the form.
    const guest = { ...known, ...fields, id, clientId: person.record.id } as DemoGuest;
    world.guests.unshift(guest);
    world.rewards.credit(person, 'guest-management:add-guest');
    return c.json(guest);
  });

  routes.put('/client/guest/:id{[0-9]+}', async (c) => {
    const guest = find(c);
    const fields = await guestOf(world, c);
    // Checks old and new fields together, so a form may carry just the changes. It runs before the
    // assignment, so a refused change leaves the guest untouched.
    check({ ...guest, ...fields });
    Object.assign(guest, fields);
    world.rewards.credit(resident(c), 'guest-management:add-guest');
    return c.json(guest);
  });

  routes.delete('/client/guest/:id{[0-9]+}', (c) => {
    // `find` throws if there is no such guest, so `indexOf` is never -1 here, which would remove
    // the last guest in the list.
    world.guests.splice(world.guests.indexOf(find(c)), 1);
    return c.json({});
  });

  return routes;
};
