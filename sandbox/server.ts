import { Hono, type Context } from 'hono';
import { HTTPException } from 'hono/http-exception';
import type { DemoAccount } from './data/accounts.ts';
import type { World } from './world.ts';

/** An answer with an error status and `{message}`, as the platform's server gives it. */
export const refuse = (status: 400 | 401 | 403 | 404 | 409 | 410 | 422 | 500, message: string) =>
  new HTTPException(status, { message });

/** Who asks. Refuses a request without a valid session and one of a deactivated person. */
export function personOf(world: World, c: Context): DemoAccount {
  const person = world.sessions.get(c.req.header('token') ?? '');
  if (!person) throw refuse(401, 'Please sign in again.');
  if (person.isDeactivated) throw refuse(403, 'User deactivated');
  return person;
}

export function personWithRole(world: World, c: Context, ...roles: DemoAccount['role'][]) {
  const person = personOf(world, c);
  if (!roles.includes(person.role)) throw refuse(403, 'You may not do this.');
  return person;
}

/** The body as JSON; a body that isn't JSON is refused. */
export async function bodyOf(c: Context): Promise<Record<string, unknown>> {
  const body: unknown = await c.req.json().catch(() => undefined);
  if (!body || typeof body !== 'object') throw refuse(400, 'The request cannot be read.');
  return body as Record<string, unknown>;
}

/** A feature's calls: a Hono app whose paths lie under "/api". */
export type Routes = (world: World) => Hono;
