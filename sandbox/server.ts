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

export const belongsTo = ({ record }: DemoAccount, buildingId: number) =>
  record.buildingId === buildingId || Boolean(record.buildingIds?.includes(buildingId));

/** The building that a call names, if it is one of the person's own. */
export function buildingOf(person: DemoAccount, id: string | undefined) {
  if (!belongsTo(person, Number(id))) throw refuse(403, 'This is not your building.');
  return Number(id);
}

/** Who lives in a building, or works there in that role. */
export const peopleOf = (world: World, buildingId: number, role: DemoAccount['role'] = 'Client') =>
  world.accounts.filter(
    (person) => person.role === role && !person.isDeactivated && belongsTo(person, buildingId),
  );

/** The record of a person's role as the app reads it: account, buildings and household are in it. */
export function roleRecordOf(world: World, person: DemoAccount) {
  const { id, role, firstName, lastName, email, avatar, record } = person;
  const building = (id: number) => world.buildings.find((one) => one.id === id);
  return {
    ...record,
    user: { id, role, firstName, lastName, email, avatar },
    buildingId: building(record.buildingId),
    buildingIds: record.buildingIds?.map(building),
    householdMembers: world.accounts
      .filter((one) => record.householdMembers?.includes(one.record.id))
      .map((one) => ({
        id: one.record.id,
        user: { id: one.id, firstName: one.firstName, lastName: one.lastName, avatar: one.avatar },
      })),
  };
}

/** The body as JSON; a body that isn't JSON is refused. */
export async function bodyOf(c: Context): Promise<Record<string, unknown>> {
  const body: unknown = await c.req.json().catch(() => undefined);
  if (!body || typeof body !== 'object') throw refuse(400, 'The request cannot be read.');
  return body as Record<string, unknown>;
}

/** A form's fields. Its files go to the store; in their places stand the names for the record. */
export async function formOf(world: World, c: Context) {
  const fields = await c.req.parseBody({ all: true });
  const keep = (value: string | File) => (value instanceof File ? world.files.keep(value) : value);
  return Object.fromEntries(
    Object.entries(fields).map(([name, value]) => [
      name,
      Array.isArray(value) ? value.map(keep) : keep(value),
    ]),
  );
}

/** A list of a form comes as a field for each element, or as an empty one. */
export const listOf = (field: string | string[] = []) => [field].flat().filter(Boolean);

/**
 * A feature's calls, under "/api"; app.ts has a line for each feature. What is there at the start
 * stands in `data`, in functions, so that each sandbox gets its own. The routes keep it:
 *
 *   export const guestAccessRoutes: Routes = (world) => {
 *     const routes = new Hono();
 *     const guests = demoGuests();
 *
 *     routes.post('/guest', async (c) => {
 *       const person = personWithRole(world, c, 'Client');
 *       const { name, avatar } = await formOf(world, c); // The picture is kept, `avatar` names it.
 *       const guest = { id: guests.length + 1, name, avatar, endTime: at('18:00', 3) };
 *       guests.push(guest);
 *       world.rewards.credit(person, 'guest-management:add-guest');
 *       world.push.notify(`client${person.record.id}`, { guestId: guest.id }, 'A guest is expected');
 *       return c.json(guest);
 *     });
 *
 *     return routes;
 *   };
 *
 * What other features work on too, such as the maintenance requests, `world` keeps.
 */
export type Routes = (world: World) => Hono;
