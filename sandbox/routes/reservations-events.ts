/*
 * Serves the event calendar and lets residents join or leave, staff check people in or remove
 * them, and managers cancel or delete events. Each handler settles who is asking, finds the event
 * in the store from createEvents and changes that shared record, so the next request sees the
 * result. Money goes through world.payments: joining charges, while removing or canceling refunds
 * only when the request asks for it.
 */
import { Hono } from 'hono';
import { UNNAMED, type DemoEvent, type DemoGuest } from '../data/reservations-events-events.ts';
import { belongsTo, bodyOf, personOf, personWithRole, refuse, type Routes } from '../server.ts';
import { createEvents } from './reservations-events-store.ts';

const CHECK_IN = ['Trainer', 'PropertyManager', 'ShiftManager'] as const;
const CANCEL = ['Staff', 'PropertyManager', 'ShiftManager'] as const;

export const reservationsEventsRoutes: Routes = (world) => {
  const routes = new Hono();
  const events = createEvents(world);
  // Shared by all events, so a named guest's id, from 1001 on, is unique among named guests and
  // removeguest can find one by it.
  let lastGuest = 1000;

  const between = (start: string, end: string) => (one: { date: number }) =>
    one.date >= Number(start) && one.date <= Number(end);
  const byDate = (one: { date: number }, next: { date: number }) => one.date - next.date;

  // The digit patterns keep paths such as /training/5/attendees from being read as a range.
  routes.get('/training/:start{[0-9]+}/:end{[0-9]+}', (c) => {
    const person = personOf(world, c);
    const { start, end } = c.req.param();
    const skip = Number(c.req.query('skip') ?? 0);
    const limit = Number(c.req.query('limit') ?? Infinity);
    // The range is checked after filled, because filled sets the date of an event that is always
    // running.
    const own = events.planned
      .filter(({ buildingId }) => belongsTo(person, buildingId))
      .filter(({ trainerId }) => person.role !== 'Trainer' || trainerId)
      .map((event) => events.filled(event, person))
      .filter(between(start, end));
    // Sorting works on the new array that the filters made, so the store keeps its own order.
    // Without a limit, slice runs to Infinity, the end of the list.
    return c.json(own.sort(byDate).slice(skip, skip + limit));
  });

  // The calendar of a leisure building is open to everybody who knows its code.
  routes.get('/training-for-building/:start{[0-9]+}/:end{[0-9]+}/:code', (c) => {
    const { start, end, code } = c.req.param();
    const building = world.buildings.find((one) => String(one.code) === code);
    if (!building) throw refuse(404, 'This building does not exist.');
    const open = events.planned
      .filter(({ buildingId }) => buildingId === building.id)
      .map((event) => events.filled(event))
      .filter(between(start, end));
    return c.json(open.sort(byDate));
  });

  routes.get('/training/:id/attendees', (c) => {
    personWithRole(world, c, ...CHECK_IN);
    return c.json(events.attendeesOf(events.find(c.req.param('id')), c.req.query('search') ?? ''));
  });

  routes.put('/checkIn/:id', async (c) => {
    personWithRole(world, c, ...CHECK_IN);
    const coming = events.comingTo(events.find(c.req.param('id')));
    const body = await bodyOf(c);
    // Both lists arrive as JSON text, such as "[3,7]". They are parsed before the loop, so
    // malformed text throws before anybody is marked.
    const [clients, guests] = [body.clients, body.guests].map(
      (ids) => JSON.parse(String(ids)) as number[],
    );
    // Check-in only adds: leaving an id out doesn't undo an earlier one. The resident must be
    // marked before the guests, since unnamed guests follow the resident's participation.
    coming.forEach((one) => {
      if (clients.includes(one.clientId)) one.participation = true;
      // Guests who are only counted come with their resident.
      const named = one.guests.filter(({ id, firstName }) =>
        firstName ? guests.includes(id ?? 0) : one.participation,
      );
      named.forEach((guest) => (guest.participation = true));
    });
    return c.json({});
  });

  routes.delete('/training/removeclient/:id/:clientId', (c) => {
    personWithRole(world, c, ...CHECK_IN);
    const event = events.find(c.req.param('id'));
    const clientId = Number(c.req.param('clientId'));
    const signUp = events.comingTo(event).find((one) => one.clientId === clientId);
    if (!signUp) throw refuse(404, 'This resident is not signed up any more.');
    if (c.req.query('refund') === 'true') events.refund(event, signUp);
    // The sign-up is flagged, not deleted, so attendeesOf still lists it while its seats become
    // free. Coming back replaces the flagged entry.
    signUp.isRemoved = true;
    signUp.guests.forEach((guest) => (guest.isRemoved = true));
    return c.json({});
  });

  routes.delete('/training/removeguest/:id/:guestId', (c) => {
    personWithRole(world, c, ...CHECK_IN);
    const event = events.find(c.req.param('id'));
    // A guest already removed doesn't match, so repeating the request gives a 404 and no second
    // refund.
    const isMeant = ({ id, isRemoved }: DemoGuest) =>
      id === Number(c.req.param('guestId')) && !isRemoved;
    const signUp = events.comingTo(event).find(({ guests }) => guests.some(isMeant));
    const guest = signUp?.guests.find(isMeant);
    if (!signUp || !guest) throw refuse(404, 'This guest is not signed up any more.');
    if (c.req.query('refund') === 'true') events.refund(event, signUp, event.cost * 100);
    guest.isRemoved = true;
    return c.json({});
  });

  // With a body somebody joins; without one they stay at home.
  routes.put('/training/:id', async (c) => {
    const person = personWithRole(world, c, 'Client');
    const event = events.find(c.req.param('id'));
    const clientId = person.record.id;
    // An empty body means leaving. The sign-up is then deleted outright, so unlike somebody
    // removed by staff, this resident no longer shows among the attendees.
    if (!(await c.req.text())) {
      if (event.cost > 0) throw refuse(409, 'Please write to us about a paid event.');
      event.signUps = event.signUps.filter((one) => one.clientId !== clientId);
      return c.json({});
    }
    const { guests, householdMembers, cardToken } = await bodyOf(c);
    const isCounted = typeof guests === 'number';
    // A number of guests makes that many separate copies of UNNAMED, so a flag set on one doesn't
    // show on the others; anything else is read as JSON text. Household members may be missing,
    // single or a list: nothing gives [], "4" gives [4].
    const signUp = {
      clientId,
      guests: isCounted ? Array.from({ length: guests }, () => ({ ...UNNAMED })) : named(guests),
      householdMembers: [householdMembers ?? []].flat().map(Number),
      paidCents: 0,
    };
    // Joining comes before charging, so a full event is refused before any money moves. If the
    // charge throws, this untouched array goes back, including an earlier removed entry.
    const earlier = event.signUps;
    events.join(event, signUp);
    if (event.cost > 0) {
      // The resident, one guest and one household member at a cost of 12.50 make 3 people and 3750
      // cents.
      const people = 1 + signUp.guests.length + signUp.householdMembers.length;
      const cents = Math.round(event.cost * people * 100);
      try {
        world.payments.charge(person, { cents, what: event.name, cardToken });
      } catch (refusal) {
        event.signUps = earlier;
        throw refusal;
      }
      // Set only after the charge went through, as refund gives back no more than this amount.
      signUp.paidCents = cents;
    }
    world.rewards.credit(person, 'event:sign-up');
    return c.json({});
  });

  type Entry = Record<'guestFirstName' | 'guestLastName' | 'guestEmail' | 'guestPhone', string>;
  // Handlers above use this constant before its declaration; that works because they run only once
  // the whole function has finished.
  const named = (guests: unknown): DemoGuest[] =>
    (JSON.parse(String(guests)) as Entry[]).map((guest) => ({
      id: ++lastGuest,
      firstName: guest.guestFirstName,
      lastName: guest.guestLastName,
      email: guest.guestEmail,
      phone: guest.guestPhone,
    }));

  routes.put('/training/:id/false', async (c) => {
    personWithRole(world, c, ...CANCEL);
    const event = events.find(c.req.param('id'));
    const { refund } = await bodyOf(c);
    // Canceling twice doesn't pay twice, since each refund lowers paidCents to zero.
    if (refund === true) refundAll(event);
    // A canceled event stays in the list, where join refuses newcomers.
    event.canceled = true;
    tell(events.comingTo(event), `${event.name} was canceled`, event.id);
    return c.json({});
  });

  routes.delete('/training/:id/false', (c) => {
    personWithRole(world, c, ...CANCEL);
    const event = events.find(c.req.param('id'));
    if (c.req.query('refund') === 'true') refundAll(event);
    // From here on find answers 404 for this id. Unlike canceling, deleting sends no message to
    // those signed up.
    events.remove(event);
    return c.json({});
  });

  /** Whoever was removed before has had an answer of their own. */
  const refundAll = (event: DemoEvent) =>
    events.comingTo(event).forEach((signUp) => events.refund(event, signUp));

  const tell = (people: { clientId: number }[], title: string, eventId: number) =>
    people.forEach(({ clientId }) => world.push.notify(`client${clientId}`, { eventId }, title));

  return routes;
};
