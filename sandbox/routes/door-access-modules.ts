import { Hono } from 'hono';
import { bodyOf, refuse } from '../server.ts';
import type { World } from '../world.ts';

/** What a vendor's module on a phone does; `phone` tells one phone from another. */
export type ModuleCalls = Record<string, (phone: string, ...values: never[]) => unknown>;

/** Plays the modules with which phones open some vendors' locks. */
export function doorModulesRoutes(world: World) {
  const routes = new Hono();
  const modules: Record<string, ModuleCalls> = {
    Phone: {
      getBluetooth: () => (world.doors.phoneMeets === 'Bluetooth refused' ? 'blocked' : 'granted'),
    },
  };

  routes.post('/:module/:call', async (c) => {
    const { module, call } = c.req.param();
    const run = modules[module]?.[call];
    if (!run) throw refuse(404, `${module} has no ${call}.`);
    const { phone, values } = await bodyOf(c);
    const answer = await run(String(phone), ...(values as never[]));
    return c.json({ answer: answer ?? null });
  });

  return routes;
}
