/*
 * Joins the vendors into three routers: the platform's api, the vendors' clouds, and the calls by
 * which a simulated phone runs a module's function by name. Each vendor is created once here, so
 * its routes and its module work on the same tokens and keys.
 */
import { Hono } from 'hono';
import { bodyOf, refuse } from '../server.ts';
import type { World } from '../world.ts';
import { brivo } from './door-access-brivo.ts';
import { dormakaba } from './door-access-dormakaba.ts';
import { latch } from './door-access-latch.ts';
import { remoteLock } from './door-access-remote-lock.ts';
import { saltoKs } from './door-access-salto-ks.ts';
import { saltoSpace } from './door-access-salto-space.ts';

/** A call of the app to a vendor's module; `phone` tells one phone from another. */
type ModuleCall = (phone: string, ...values: never[]) => unknown;

/** The vendors whose locks a phone opens by itself, with the modules of a simulated phone. */
export function phoneLocks(world: World) {
  const [ks, space, dorma] = [saltoKs(world), saltoSpace(world), dormakaba(world)];
  const others = [brivo(world), latch(world), remoteLock(world)];

  const api = new Hono();
  // `ks` is not in this list because it has a cloud and a module but no api.
  for (const vendor of [space, dorma, ...others]) api.route('/', vendor.api);

  const clouds = new Hono();
  clouds.route('/salto-ks', ks.cloud);
  clouds.route('/dormakaba', dorma.cloud);

  const Phone = {
    getBluetooth: () => (world.doors.phoneMeets === 'Bluetooth refused' ? 'blocked' : 'granted'),
  };
  // Modules are merged by name, so two vendors with the same module name would not be combined:
  // the later would replace the earlier.
  const modules: Record<string, Record<string, ModuleCall>> = Object.assign(
    { Phone },
    ...[ks, space, dorma, ...others].map((vendor) => vendor.modules),
  );
  const calls = new Hono();
  calls.post('/:module/:call', async (c) => {
    const { module, call } = c.req.param();
    const run = modules[module]?.[call];
    if (!run) throw refuse(404, `${module} has no ${call}.`);
    const { phone, values } = await bodyOf(c);
    // The phone comes first and `values` follow as separate arguments, so they must be a list. An
    // undefined result becomes null, because JSON would drop the field.
    return c.json({ answer: (await run(String(phone), ...(values as never[]))) ?? null });
  });

  return { api, clouds, calls };
}
