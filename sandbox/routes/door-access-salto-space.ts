/*
 * Hands a resident or team member a random key and remembers whose it is. The native module later
 * looks up the person by that key alone and opens the front door in their name, so both halves
 * depend on `world.doors.spaceKeys`.
 */
import { randomBytes } from 'node:crypto';
import { Hono } from 'hono';
import { personWithRole, refuse } from '../server.ts';
import type { World } from '../world.ts';

/** Salto Space: the platform's own server hands out the keys, to residents and to the team. */
export function saltoSpace(world: World) {
  const api = new Hono();

  api.get('/salto-space/key-binary', (c) => {
    const roles = ['Client', 'Staff', 'PropertyManager', 'ShiftManager'] as const;
    // 48 bytes make 64 base64 characters, with no padding.
    const key = randomBytes(48).toString('base64');
    world.doors.spaceKeys.set(key, personWithRole(world, c, ...roles));
    return c.json({ BinaryData: key });
  });

  const SaltoJustINMobileNativeModule = {
    async unlock(_phone: string, key: string) {
      const person = world.doors.spaceKeys.get(key);
      if (!person) throw refuse(403, 'This key opens nothing.');
      await world.doors.meetLock();
      world.doors.open(person, 'Salto Space', 'Front door');
    },
  };
  return { api, modules: { SaltoJustINMobileNativeModule } };
}
