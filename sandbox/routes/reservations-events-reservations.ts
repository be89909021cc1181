/*
 * Offers amenities and takes, lists and cancels residents' reservations, held in memory per world.
 * A booking runs in a fixed order: find the amenity, look for a problem, look for a reward claim,
 * work out the price, charge, settle the claim and credits, then store. problemOf and the
 * availability route both count through takenAt, which leaves out cancelled reservations, so
 * cancelling frees a place without removing the entry.
 */
import { Hono } from 'hono';
import { toZone } from '../../src/core/time/zones.ts';
import type { AmenityRecord } from '../../src/features/reservations-events/records.ts';
import type { DemoAccount } from '../data/accounts.ts';
import {
  amenities,
  reservations,
  type DemoReservation,
} from '../data/reservations-events-reservations.ts';
import { belongsTo, bodyOf, personWithRole, refuse, type Routes } from '../server.ts';

/**
 * Days are compared in this zone, not in the server's: a moment at 03:00 UTC still belongs to the
 * previous day there.
 */
const ZONE = 'America/Chicago';
const DAY = 24 * 60 * 60_000;
/** Amenities open at eight. */
const OPENING = 8 * 60;
/** The grill terrace, whose reservations the desk confirms. */
const CONFIRMED_BY_DESK = 3;

/**
 * date and endDate are moments in milliseconds, startTime and endTime minutes of the day, so 600
 * is ten o'clock. Stays use endDate, bookings by the hour the two times.
 */
type Wish = { date: number; startTime?: number; endTime?: number; endDate?: number };

const weekdayOf = (moment: number) => toZone(moment, ZONE).getDay();
const isSameDay = (one: number, other: number) =>
  toZone(one, ZONE).toDateString() === toZone(other, ZONE).toDateString();

/** When others have it, or the management keeps it for itself, even if only for a day. */
const overlaps = (wish: Wish, start: number, end: number) =>
  wish.date < Math.max(end, start + DAY / 2) && (wish.endDate ?? 0) > start;

/**
 * Regular closures hold on one calendar day, weekly ones on a weekday. The remainder lets 7 as
 * well as 0 mean Sunday, which is how getDay counts.
 */
function closuresOf({ unavailableSlots }: AmenityRecord, moment: number) {
  const { regular, weekly } = unavailableSlots;
  return [
    ...regular.filter(({ date }) => isSameDay(Number(date), moment)),
    ...weekly.filter(({ date }) => date % 7 === weekdayOf(moment)),
  ];
}

export const reservationsRoutes: Routes = (world) => {
  const routes = new Hono();
  const offered = amenities();
  const booked = reservations();

  // The amenities belong to building 1. Someone from another building gets the same 404 as for an
  // unknown id.
  const amenityOf = (person: DemoAccount, id: unknown) => {
    const amenity = offered.find((one) => one.id === Number(id));
    if (!amenity || !belongsTo(person, 1)) throw refuse(404, 'This amenity does not exist.');
    return amenity;
  };
  // Replaces the amenity's id with the whole amenity under the same key, and leaves out whose
  // reservation it is.
  const withAmenity = ({ clientId: _, ...booking }: DemoReservation) => ({
    ...booking,
    amenityId: offered.find(({ id }) => id === booking.amenityId),
  });
  const takenAt = (amenityId: number) =>
    booked.filter((booking) => booking.amenityId === amenityId && !booking.cancelled);
  // The end is exclusive: a booking from 600 to 660 counts at 600 but not at 660, so another can
  // follow directly.
  const countAt = (amenityId: number, date: number, minute: number) =>
    takenAt(amenityId).filter(
      ({ startTime = 0, endTime = 0, ...booking }) =>
        isSameDay(booking.date, date) && startTime <= minute && minute < endTime,
    ).length;

  /** Why the wish can't be granted, if it can't. */
  function problemOf(amenity: AmenityRecord, wish: Wish, clientId: number) {
    const { id, capacity, timeInterval, weeklyLimiter, managerialBooking } = amenity;
    // Stays are judged by their days alone; capacity, closures and the weekly limit below don't
    // apply to them. A stay may begin at the very moment another ends: with the 10th to the 12th
    // taken, the 12th to the 14th is free. A block that starts and ends at the same moment still
    // counts as half a day, so it can't be overlooked.
    if (amenity.multiDayBooking) {
      const isTaken = [
        ...takenAt(id).map(({ date, endDate = date }) => [date, endDate]),
        ...managerialBooking.map(({ startDate, endDate }) => [Number(startDate), Number(endDate)]),
      ].some(([start, end]) => overlaps(wish, start, end));
      return isTaken && 'These days have been reserved meanwhile.';
    }
    const { date, startTime = 0, endTime = 0 } = wish;
    // Tests the start of each interval: 600 to 720 in steps of 60 checks 600 and 660. One full
    // interval is enough to refuse the whole wish.
    for (let minute = startTime; minute < endTime; minute += timeInterval) {
      // A capacity of 0 or none means no limit.
      if (capacity && countAt(id, date, minute) >= capacity) {
        return 'This time has been reserved meanwhile. Please choose another one.';
      }
    }
    // Touching is allowed: a closure from 720 to 780 doesn't block a booking from 660 to 720.
    const isClosed = closuresOf(amenity, date).some(
      (closure) => startTime < closure.endTime && endTime > closure.startTime,
    );
    if (isClosed) return 'The amenity is closed at this time.';
    // Counts the person's own reservations of this amenity less than seven days before or after
    // the wish. With a limit of 2, two of them refuse a third.
    const own = takenAt(id).filter(
      (booking) => booking.clientId === clientId && Math.abs(booking.date - date) < 7 * DAY,
    );
    return Boolean(weeklyLimiter && own.length >= weeklyLimiter) && 'You have been here often.';
  }

  /** The code that came for a claimed reward counts once. */
  function claimOf({ record }: DemoAccount, code: unknown) {
    // 'LARK-1042' gives claim 42, in upper or lower case. Any other text gives NaN, which matches
    // no claim.
    const id = Number(/^LARK-(\d+)$/i.exec(String(code))?.[1]) - 1000;
    const { rewards } = world;
    const claim = rewards.claims.find((one) => one.id === id && one.clientId === record.id);
    // The claim must be unredeemed and its reward of the amenity type. Without a claim the first
    // comparison is already false, so the reward isn't looked up.
    const isGood =
      claim?.status === 'not-redeemed' && rewards.reward(claim.rewardId).type === 'amenity';
    return isGood ? claim : undefined;
  }

  routes.get('/amenity', (c) =>
    c.json(belongsTo(personWithRole(world, c, 'Client'), 1) ? offered : []),
  );

  routes.get('/reservation', (c) => {
    const { record } = personWithRole(world, c, 'Client');
    return c.json(booked.filter(({ clientId }) => clientId === record.id).map(withAmenity));
  });

  routes.get('/amenity/:id/availability/:day{[0-9]+}', (c) => {
    const amenity = amenityOf(personWithRole(world, c, 'Client'), c.req.param('id'));
    const { id, timeInterval, availableEndTime } = amenity;
    const slots = [];
    // Starts at 480 and stops before the closing minute, so with steps of 60 the first slots are
    // 480 and 540.
    for (let start = OPENING; start < availableEndTime; start += timeInterval) {
      const reservations = countAt(id, Number(c.req.param('day')), start);
      slots.push({ startTime: start, reservations });
    }
    return c.json(slots);
  });

  routes.get('/reservation/multiday/amenity/:id/:now{[0-9]+}', (c) => {
    const { id } = amenityOf(personWithRole(world, c, 'Client'), c.req.param('id'));
    // Reservations without an endDate count as 0 and so drop out for any later moment.
    const isToCome = ({ endDate = 0 }) => endDate >= Number(c.req.param('now'));
    return c.json(takenAt(id).filter(isToCome).map(withAmenity));
  });

  routes.get('/reward/reservation/:code', (c) => {
    const claim = claimOf(personWithRole(world, c, 'Client'), c.req.param('code'));
    if (!claim) throw refuse(404, 'This code is not valid.');
    return c.json({ amount: claim.cents / 100 });
  });

  routes.post('/amenity/:id/reservation', async (c) => {
    const person = personWithRole(world, c, 'Client');
    const amenity = amenityOf(person, c.req.param('id'));
    const body = await bodyOf(c);
    const { date, startTime, endTime, endDate, price } = body as Wish & { price?: number };
    // Picks out these four fields because the wish is spread into the reservation later; other
    // parts of the body must not get in with it.
    const wish = { date, startTime, endTime, endDate };
    const problem = problemOf(amenity, wish, person.record.id);
    // Sent as an ordinary answer with a message, not as a refusal, so callers have to look for the
    // message.
    if (problem) return c.json({ message: problem });

    const claim = claimOf(person, body.promoCode);
    // From 600 to 720 with an interval of 60 makes 2 slots. The figure is used only when no price
    // came, so a stay without times doesn't need it.
    const slots = (Number(endTime) - Number(startTime)) / amenity.timeInterval;
    // A stay comes with its price, from which the app has taken the discount.
    const dollars =
      price ?? amenity.price * slots + (amenity.extraFee ?? 0) - (claim?.cents ?? 0) / 100;
    // Rounds to whole cents and stops at zero: 2 slots at 20 plus a fee of 5, less a claim worth
    // 50, would be -5 and costs nothing.
    const cents = Math.max(Math.round(dollars * 100), 0);
    // A free booking never reaches the payment. If charging throws, the claim stays unredeemed and
    // nothing is booked.
    if (cents > 0) {
      world.payments.charge(person, { cents, what: amenity.name, cardToken: body.cardToken });
    }
    if (claim) world.rewards.decide(claim, 'redeemed');
    const kind = cents > 0 ? 'amenity:paid' : 'amenity:free';
    // The credit for a first booking is tried before the ordinary one, which follows only if the
    // first call returns something falsy.
    if (!world.rewards.credit(person, `${kind}:first`)) world.rewards.credit(person, kind);

    const reservation: DemoReservation = {
      id: booked.length + 1,
      clientId: person.record.id,
      amenityId: amenity.id,
      ...wish,
      approved: amenity.id !== CONFIRMED_BY_DESK,
      chargeAmount: cents / 100,
    };
    // Entries are never removed from this list, which is why its length plus one can serve as the
    // next id.
    booked.push(reservation);
    return c.json(withAmenity(reservation));
  });

  routes.post('/reservation/:id/cancel', (c) => {
    const { record } = personWithRole(world, c, 'Client');
    // The id and the owner are matched together, so another resident's reservation looks the same
    // as one that doesn't exist.
    const reservation = booked.find(
      ({ id, clientId }) => id === Number(c.req.param('id')) && clientId === record.id,
    );
    if (!reservation) throw refuse(404, 'This reservation does not exist.');
    if (reservation.cancelled) throw refuse(409, 'This reservation was cancelled already.');
    // The entry stays for the resident's history, while takenAt no longer counts it.
    Object.assign(reservation, { cancelled: true, cancelledBy: 'Client' });
    return c.json(withAmenity(reservation));
  });

  return routes;
};
