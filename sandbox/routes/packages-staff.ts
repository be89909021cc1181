/*
 * Serves the staff's side of packages: check-in, editing, removal, handover and failed deliveries,
 * plus a few helpers for the desk. Every handler begins with the team guard, and most then use
 * find for the shared package objects and change them in place, so residents see the result at
 * once. Check-in, sign-out and reschedule also notify the resident, after the package has been
 * updated.
 */
import { Hono, type Context } from 'hono';
import type { DemoPackage } from '../data/packages.ts';
import { bodyOf, formOf, listOf, peopleOf, personWithRole, refuse } from '../server.ts';
import type { World } from '../world.ts';
import type { Packages } from './packages-store.ts';

/** The front desk and the delivery round. */
export function staffPackagesRoutes(world: World, { packages, filled, find, notify }: Packages) {
  const routes = new Hono();
  // Called mostly for its refusal; only the upsell route uses the person it returns.
  const team = (c: Context) => personWithRole(world, c, 'Staff', 'PropertyManager', 'ShiftManager');

  routes.post('/packages', async (c) => {
    team(c);
    // Form values are texts, so perishable is compared with 'true' below; a plain truth test would
    // take 'false' for yes.
    const { clientId, buildingId, perishable, ...fields } = await formOf(world, c);
    const resident = world.accounts.find(({ record }) => record.id === Number(clientId));
    if (!resident) throw refuse(422, 'Choose a resident.');
    // Packages already received don't count, so a tracking number can return after a handover.
    // Without a tracking number the check is skipped.
    const isKnown =
      fields.trackingNumber &&
      packages.some(
        (one) => one.status !== 'Received' && one.trackingNumber === fields.trackingNumber,
      );
    if (isKnown) throw refuse(409, 'A package with this tracking number is here already.');
    // The form's fields are spread first so that the id, status and check-in time set here win
    // over values of the same name. The id is one above the highest: after 4 and 7 comes 8.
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
    notify(added, 'A package has arrived');
    return c.json(filled(added));
  });

  // The digits-only pattern keeps paths such as /packages/sign-out, registered further down, from
  // being taken for an id.
  routes.put('/packages/:id{[0-9]+}', async (c) => {
    team(c);
    const [one] = find(c, c.req.param('id'));
    // The ids are taken out of the form so that an edit can't renumber the package or move it to
    // another resident or building.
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
    // Exactly one proof is accepted: the negations are equal when both are missing and also when
    // both are present, and either case is refused.
    if (!signature === !deliveryImage) throw refuse(422, 'A signature or a photo is needed.');
    const checkoutAt = new Date().toISOString();
    find(c, listOf(ids as string[])).forEach((one) => {
      Object.assign(one, { status: 'Received', checkoutAt, signature, deliveryImage });
      notify(one, 'Your package was handed over');
    });
    return c.json({});
  });

  routes.put('/packages/reschedule', async (c) => {
    team(c);
    find(c, (await bodyOf(c)).ids).forEach((one) => {
      // Has to be read before the assignment below empties deliveryDate. The slot is free again as
      // soon as the status is Pending, because isFull counts only requested packages.
      const failedDeliveryDate = one.deliveryDate;
      Object.assign(one, { status: 'Pending', failedDeliveryDate, deliveryDate: null });
      notify(one, 'Nobody was at home. Please choose another time.');
    });
    return c.json({});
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
    // Only an exact 'First Last' match counts, including case, and the answer follows the order of
    // the residents, not of possibleNames.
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
}
