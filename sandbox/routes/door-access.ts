/*
 * Keeps each account's vendor logins in memory and opens the doors of three vendors for residents.
 * The door routes share one pattern: list the resident's doors of that vendor, look for the
 * requested one in that list, and only then tell `world.doors` to open it by name. A door outside
 * the caller's own list therefore ends in a 404 and never reaches `world.doors`.
 */
import { Hono, type Context } from 'hono';
import { doorsOf } from '../data/door-access.ts';
import { bodyOf, buildingOf, personWithRole, refuse, type Routes } from '../server.ts';

/** The logins that the server keeps, and the vendors to whom it talks itself. */
export const doorAccessRoutes: Routes = (world) => {
  const routes = new Hono();
  const residentOf = (c: Context) => personWithRole(world, c, 'Client');

  /** By the account's id and the vendor's name. */
  const kept = new Map<number, Map<string, string>>();
  // Stores the new map at once on first use, so callers can change what they get back and the
  // change is kept.
  const keptOf = (id: number) => {
    const own = kept.get(id) ?? new Map<string, string>();
    kept.set(id, own);
    return own;
  };

  // Wider than `residentOf`: logins are kept for the team's roles too, while the doors below are
  // for clients.
  const anybodyOf = (c: Context) =>
    personWithRole(
      world,
      c,
      'Client',
      'Staff',
      'PropertyManager',
      'ShiftManager',
      'Valet',
      'Trainer',
    );
  routes.get('/keyless/auth', (c) => {
    // Spreading the map gives pairs of vendor and token, which the next line names.
    const own = [...keptOf(anybodyOf(c).id)];
    return c.json(own.map(([provider, refreshToken]) => ({ provider, refreshToken })));
  });
  routes.post('/keyless/:provider/auth', async (c) => {
    const own = keptOf(anybodyOf(c).id);
    own.set(c.req.param('provider'), String((await bodyOf(c)).refreshToken));
    return c.json({});
  });
  routes.post('/keyless/:provider/logout', (c) => {
    keptOf(anybodyOf(c).id).delete(c.req.param('provider'));
    return c.json({});
  });

  const openpathDoors = (c: Context) => doorsOf(residentOf(c), 'Openpath');
  routes.post('/keyless/openpath/init', (c) => {
    const person = residentOf(c);
    if (openpathDoors(c).length === 0) throw refuse(404, 'User not found');
    // Derived from the account, so a repeated call gives the same id: account 12 gets 9012.
    person.record.openpathId = 9000 + person.id;
    return c.json({ openpathId: person.record.openpathId });
  });
  routes.delete('/keyless/openpath/init', (c) => {
    residentOf(c).record.openpathId = null;
    return c.json({});
  });
  // The ids leave as numbers, but the open route compares the text of its path with the door's own
  // id: "7" goes out as 7 and comes back as "7".
  routes.get('/keyless/openpath/entry', (c) =>
    c.json({ data: openpathDoors(c).map(({ id, name }) => ({ id: Number(id), name })) }),
  );
  routes.post('/keyless/openpath/entry/:id/open', (c) => {
    const door = openpathDoors(c).find(({ id }) => id === c.req.param('id'));
    if (!door) throw refuse(404, 'Entry not found');
    world.doors.open(residentOf(c), 'Openpath', door.name);
    return c.text('OK');
  });

  const accessPoints = (c: Context) =>
    doorsOf(residentOf(c), 'Swiftlane').map(({ id, name }) => ({ id_str: id, short_name: name }));
  routes.post('/swiftlane/resident', (c) => {
    const points = accessPoints(c);
    if (points.length === 0) throw refuse(404, 'Resident not found');
    // There is no token here. The entry makes Swiftlane appear among the logins of
    // `/keyless/auth`, with this word in place of one.
    keptOf(residentOf(c).id).set('swiftlane', 'registered');
    return c.json(points);
  });
  routes.get('/swiftlane/resident/access-point', (c) => c.json(accessPoints(c)));
  routes.post('/swiftlane/resident/access-point/:id/open', (c) => {
    const point = accessPoints(c).find(({ id_str }) => id_str === c.req.param('id'));
    if (!point) throw refuse(404, 'Access point not found');
    world.doors.open(residentOf(c), 'Swiftlane', point.short_name);
    return c.json({});
  });

  const intercomDoors = (c: Context) => {
    const person = residentOf(c);
    // The result is dropped, as the doors come from the person and not from the building in the
    // path.
    buildingOf(person, c.req.param('buildingId'));
    return doorsOf(person, '2N').map(({ id, name }) => ({ doorId: id, doorName: name }));
  };
  routes.get('/building/:buildingId/2n-integration/doors', (c) =>
    c.json({ doors: intercomDoors(c) }),
  );
  routes.post('/building/:buildingId/2n-integration/unlock-door', async (c) => {
    const { doorId } = await bodyOf(c);
    // The comparison is strict, so the id has to come back as the same text that the list gave.
    const door = intercomDoors(c).find((one) => one.doorId === doorId);
    if (!door) throw refuse(404, 'Door not found');
    world.doors.open(residentOf(c), '2N', door.doorName);
    return c.json({});
  });

  return routes;
};
