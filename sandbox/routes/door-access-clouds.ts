/*
 * Plays the clouds of Akuvox and Rently, which follow one pattern: a login with an account issues
 * tokens, later requests find their person by the token, and doorsOf gives that person's doors.
 * Each cloud has tokens of its own, so a login to one is separate from the other. Both open doors
 * through the shared openDoor.
 */
import { Hono, type Context } from 'hono';
import type { DemoAccount } from '../data/accounts.ts';
import { doorsOf } from '../data/door-access.ts';
import { oauthTokens, vendorAccount, VendorTokens } from '../doors.ts';
import { bodyOf, refuse } from '../server.ts';
import type { World } from '../world.ts';

/** The cloud of the Akuvox intercoms. */
export function akuvoxRoutes(world: World) {
  const routes = new Hono();
  const tokens = new VendorTokens();
  // Akuvox passes its token in the query, whereas Rently uses the authorization header.
  const personOf = (c: Context) => tokens.personOf(c.req.query('token'));

  routes.post('/oauth/login', async (c) => {
    const { user, pwd } = await bodyOf(c);
    return c.json({ datas: oauthTokens(tokens.issue(vendorAccount(world, user, pwd))) });
  });
  routes.get('/oauth/token', (c) =>
    c.json({ datas: oauthTokens(tokens.renew(c.req.query('refresh_token'))) }),
  );
  routes.get('/userinfo', (c) => {
    // Each door becomes a device with a single relay. The `mac` is the door's id, which the app
    // sends back to open it.
    const devices = doorsOf(personOf(c), 'Akuvox').map(({ id, name }) => ({
      mac: id,
      relay: [{ door_name: name }],
    }));
    return c.json({ datas: { dev_list: devices } });
  });
  routes.post('/opendoor/remote', async (c) => {
    const { mac } = await bodyOf(c);
    openDoor(world, personOf(c), 'Akuvox', mac);
    return c.json({});
  });

  return routes;
}

/** The cloud of the Rently locks: accounts and devices. */
export function rentlyRoutes(world: World) {
  const routes = new Hono();
  const tokens = new VendorTokens();
  const personOf = (c: Context) => tokens.personOf(c.req.header('authorization'));

  routes.post('/oauth/token', async (c) => {
    const { email, password } = await bodyOf(c);
    return c.json(oauthTokens(tokens.issue(vendorAccount(world, email, password))));
  });
  routes.post('/api/refreshtoken', async (c) =>
    c.json(oauthTokens(tokens.renew((await bodyOf(c)).refreshtoken))),
  );
  routes.get('/api/properties/', (c) => {
    // The way to the devices starts here: property 31 leads to community 7, and that to its
    // devices. A person without Rently doors gets no property to start from.
    const hasDoors = doorsOf(personOf(c), 'Rently').length > 0;
    return c.json({ properties: hasDoors ? [{ id: 31 }] : [] });
  });
  // The person is looked up only to check the token; the id in the answer is 7.
  routes.get('/api/properties/31', (c) => c.json({ community_id: personOf(c) && 7 }));
  routes.get('/api/communities/7/devices', (c) => {
    const doors = doorsOf(personOf(c), 'Rently');
    const devices = doors.map(({ id }) => ({ device_id: id }));
    // All doors are put into one home named after the first of them. Without doors the name is
    // undefined, so JSON leaves it out.
    return c.json({ community_doors: { home: { home_name: doors[0]?.name, devices } } });
  });
  routes.put('/api/devices/:id', (c) => {
    openDoor(world, personOf(c), 'Rently', c.req.param('id'));
    return c.json({ message: 'Success' });
  });

  return routes;
}

/**
 * Searches only this person's doors of this vendor, so somebody else's door gives the same 404 as
 * an unknown id, and nothing is opened.
 */
function openDoor(world: World, person: DemoAccount, vendor: 'Akuvox' | 'Rently', id: unknown) {
  const door = doorsOf(person, vendor).find((one) => one.id === id);
  if (!door) throw refuse(404, 'Door not found');
  world.doors.open(person, vendor, door.name);
}
