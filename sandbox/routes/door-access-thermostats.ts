/*
 * Plays the cloud of a thermostat vendor. Signing in trades a name and password for a token, and
 * the unit routes find the caller by the token in the `x-access-token` header. Reads and controls
 * share one list of units, so a setting that is changed shows in the next read.
 */
import { Hono, type Context } from 'hono';
import { thermostats } from '../data/door-access-thermostats.ts';
import { VendorTokens } from '../doors.ts';
import { bodyOf, refuse } from '../server.ts';
import type { World } from '../world.ts';

const DAY = 24 * 60 * 60_000;

/** The cloud of the thermostats. Its accounts have the demo's e-mail addresses and password. */
export function thermostatRoutes(world: World) {
  const routes = new Hono();
  const units = thermostats();
  const tokens = new VendorTokens(DAY);

  const unitsOf = (c: Context) => {
    const { email } = tokens.personOf(c.req.header('x-access-token'));
    return units.filter((unit) => unit.email === email);
  };
  // Searches the caller's own units, so somebody else's unit gets the same 404 as an unknown id.
  const unitOf = (c: Context) => {
    const unit = unitsOf(c).find(({ id }) => id === c.req.param('id'));
    if (!unit) throw refuse(404, 'Unit not found');
    return unit;
  };

  routes.post('/users/authenticate', async (c) => {
    const { username, password } = await bodyOf(c);
    const person = world.accounts.find(({ email }) => email === username);
    // An account without a thermostat is answered like an unknown one.
    if (!person || !units.some(({ email }) => email === username)) {
      throw refuse(404, 'User not found');
    }
    if (password !== 'Welcome1') throw refuse(401, 'Wrong password');
    return c.json({ data: { token: tokens.issue(person).accessToken } });
  });

  routes.get('/units', (c) =>
    c.json({ data: Object.fromEntries(unitsOf(c).map((unit) => [unit.id, unit])) }),
  );
  routes.get('/units/:id', (c) => c.json({ data: unitOf(c) }));

  // Adds one PUT route: `field` is the name in the request, `setting` the property of the unit
  // that takes the value. For `setpoints`, a body with `setpoint` 21 makes `activeSetpoint` 21.
  const control = (path: string, field: string, setting: keyof (typeof units)[number]) =>
    routes.put(`/units/:id/controls/${path}`, async (c) => {
      const unit = unitOf(c);
      const value = (await bodyOf(c))[field];
      // Zero passes, as it is a number, but the text "21" is refused.
      if (typeof value !== 'number') throw refuse(400, `${field} is missing`);
      Object.assign(unit, { [setting]: value });
      return c.json({ data: true });
    });
  control('operation-statuses', 'operationStatus', 'activeOperationStatus');
  control('setpoints', 'setpoint', 'activeSetpoint');
  control('operation-modes', 'operationMode', 'activeOperationMode');
  control('swing-modes', 'swingMode', 'activeSwingMode');
  control('fan-modes', 'fanMode', 'activeFanMode');

  return routes;
}
