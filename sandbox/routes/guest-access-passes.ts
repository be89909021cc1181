/*
 * Counts the guests that residents bring along against a yearly number of passes per household.
 * Check-ins go into `visits` and, with whoever made them, into `log`; both live in memory and
 * start with the demo's check-ins of the day. The passes used are summed from `visits` at each
 * request and stored nowhere, so a corrected visit changes the balance at once. The desk's routes
 * first find the host or visit, then check that its building is one of the desk's, then validate
 * the party, and write last.
 */
import { Hono, type Context } from 'hono';
import type { DemoAccount } from '../data/accounts.ts';
import {
  checkInsOfTheDay,
  passCode,
  usedBefore,
  YEARLY_PASSES,
} from '../data/guest-access-passes.ts';
import { bodyOf, buildingOf, peopleOf, personWithRole, refuse, type Routes } from '../server.ts';

type Party = { guestCount: number; memberIds: number[] };
type Visit = Party & { id: number; host: DemoAccount; createdAt: string };
type LogEntry = { visitId: number; action: string; createdAt: string; initiator: DemoAccount };

const MINUTE = 60_000;
const DEMO_BUILDING = 1;

const nameOf = ({ firstName, lastName, avatar }: DemoAccount) => ({ firstName, lastName, avatar });
/**
 * Ten digits are grouped for reading: 2125550123 becomes "+1 (212) 555-0123". The id is that of
 * the resident's record, not of the account.
 */
const pick = ({ record, ...person }: DemoAccount) => ({
  id: record.id,
  phone: `+1 ${String(record.phone).replace(/(...)(...)(....)/, '($1) $2-$3')}`,
  apartment: record.apartment,
  user: nameOf({ record, ...person }),
});

/** Residents bring guests along; the desk checks them in, and each guest uses up a pass. */
export const guestPassRoutes: Routes = (world) => {
  const routes = new Hono();
  const desk = (c: Context) => personWithRole(world, c, 'PropertyManager', 'ShiftManager');
  const log: LogEntry[] = [];
  const visits: Visit[] = [];

  const write = (visitId: number, action: string, initiator: DemoAccount, createdAt: string) =>
    log.push({ visitId, action, initiator, createdAt });
  // The id follows from the length of the list, which works because visits are only ever added.
  // The first one gets 1.
  const checkIn = (host: DemoAccount, party: Party, by: DemoAccount, createdAt: string) => {
    const visit = { ...party, id: visits.length + 1, host, createdAt };
    visits.push(visit);
    write(visit.id, 'checked in', by, createdAt);
  };

  const residents = peopleOf(world, DEMO_BUILDING);
  // The demo's own check-ins need somebody who made them, so the building's first shift manager
  // stands in the log.
  const [manager] = peopleOf(world, DEMO_BUILDING, 'ShiftManager');
  checkInsOfTheDay(residents.map(({ record }) => record.id)).forEach(
    ({ clientId, guestCount, minutesAgo }) => {
      // A check-in whose client is not among the residents is skipped.
      const host = residents.find(({ record }) => record.id === clientId);
      const createdAt = new Date(Date.now() - minutesAgo * MINUTE).toISOString();
      if (host) checkIn(host, { guestCount, memberIds: [] }, manager, createdAt);
    },
  );

  /** Those who live together share their passes. */
  const householdOf = ({ record }: DemoAccount) =>
    peopleOf(world, record.buildingId).filter((one) => one.record.apartment === record.apartment);
  // Adds the passes used before the sandbox started to the guests of all visits by the household.
  // If two members had used 3 and 1 before and their visits brought 2 and 4 guests, 10 are used.
  // `before` is the starting value of the second sum.
  const standingOf = (person: DemoAccount) => {
    const ids = householdOf(person).map(({ record }) => record.id);
    const before = ids.reduce((sum, id) => sum + (usedBefore[id] ?? 0), 0);
    const used = visits
      .filter(({ host }) => ids.includes(host.record.id))
      .reduce((sum, { guestCount }) => sum + guestCount, before);
    return { totalPasses: YEARLY_PASSES, usedPasses: used };
  };

  // `isWanted` gets the id of each client's record, so one search serves both plain ids and pass
  // codes. The building is checked after the search, since it is known only from the resident who
  // was found.
  const host = (c: Context, isWanted: (clientId: number) => boolean) => {
    const found = world.accounts.find(
      ({ role, record }) => role === 'Client' && isWanted(record.id),
    );
    if (!found) throw refuse(404, 'This code belongs to no guest pass.');
    buildingOf(desk(c), String(found.record.buildingId));
    return found;
  };
  const visitOf = (c: Context) => {
    const visit = visits.find(({ id }) => id === Number(c.req.param('id')));
    if (!visit) throw refuse(404, 'This visit does not exist.');
    buildingOf(desk(c), String(visit.host.record.buildingId));
    return visit;
  };
  /** `free` are the guests of the visit itself when it is corrected. */
  const partyOf = async (c: Context, person: DemoAccount, free = 0): Promise<Party> => {
    const { guestCount, householdMembersIds } = await bodyOf(c);
    // A count sent as text is accepted: "3" becomes 3, while "three" becomes NaN and fails the
    // check below.
    const count = Number(guestCount);
    const memberIds = householdMembersIds as number[];
    const ids = householdOf(person).map(({ record }) => record.id);
    // Zero guests are allowed, so household members can be noted without using a pass. An empty
    // list of members passes as well, but one id from another household refuses the whole party.
    const isSound =
      Number.isInteger(count) && count >= 0 && memberIds.every((id) => ids.includes(id));
    if (!isSound) throw refuse(422, 'This party cannot come in.');
    const { totalPasses, usedPasses } = standingOf(person);
    // A corrected visit is already part of `usedPasses`, so its guests are given back first. With
    // 10 passes, 9 used and a visit of 4, up to 5 may come. The lower bound of 0 applies before
    // that: with 12 used, the same visit could still keep its 4.
    const left = Math.max(0, totalPasses - usedPasses) + free;
    if (count > left) throw refuse(409, `There are only ${left} guest passes left.`);
    return { guestCount: count, memberIds };
  };

  routes.get('/guest-pass/checkin/history', (c) => {
    const { from, to, search = '', skip = 0, limit = 100 } = c.req.query();
    const buildingId = buildingOf(desk(c), c.req.query('buildingId'));
    // `from` and `to` are milliseconds and both ends count. If either is absent, it becomes NaN,
    // the comparison fails and nothing is found.
    const found = visits.filter(({ host: { record, firstName, lastName }, createdAt }) => {
      const time = Date.parse(createdAt);
      const isNamed = `${firstName} ${lastName}`.toLowerCase().includes(search.toLowerCase());
      const isThen = time >= Number(from) && time <= Number(to);
      return record.buildingId === buildingId && isNamed && isThen;
    });
    // `filter` has made a new array, so sorting in place leaves `visits` in the order of check-in.
    // ISO times in UTC sort correctly as text.
    const newestFirst = found.sort((one, two) => two.createdAt.localeCompare(one.createdAt));
    const history = newestFirst.slice(Number(skip), Number(skip) + Number(limit)).map((visit) => ({
      id: visit.id,
      userCode: passCode(visit.host.record.id),
      client: nameOf(visit.host),
      guestCount: visit.guestCount,
      householdMembers: visit.memberIds.map((id) => ({ clientId: { id } })),
      createdAt: visit.createdAt,
    }));
    // The total is counted before the page is cut out, so that the app can tell whether more
    // follow.
    return c.json({ history, total: found.length });
  });

  routes.get('/guest-pass/:id{[0-9]+}', (c) => {
    const person = personWithRole(world, c, 'Client');
    const { id } = person.record;
    if (id !== Number(c.req.param('id'))) throw refuse(403, 'This is not your pass.');
    return c.json({ id: passCode(id), ...standingOf(person) });
  });

  routes.get('/guest-pass/:code/details', (c) => {
    // Codes are not stored: each client's code is worked out again and compared with the one in
    // the path.
    const person = host(c, (id) => passCode(id) === c.req.param('code'));
    const others = householdOf(person).filter((one) => one !== person);
    return c.json({
      id: person.record.id,
      client: pick(person),
      clients: others.map(pick),
      ...standingOf(person),
    });
  });

  routes.post('/guest-pass/:id{[0-9]+}/checkIn', async (c) => {
    const person = host(c, (id) => id === Number(c.req.param('id')));
    // The party is awaited before `checkIn` runs, so a refused one leaves neither a visit nor a
    // log entry.
    checkIn(person, await partyOf(c, person), desk(c), new Date().toISOString());
    return c.json({});
  });

  routes.put('/guest-pass/visit/:id', async (c) => {
    const visit = visitOf(c);
    const party = await partyOf(c, visit.host, visit.guestCount);
    // Has to be put into words before `Object.assign` below overwrites the old count. Going from 2
    // to 3 reads "guests corrected from 2 to 3".
    const action = `guests corrected from ${visit.guestCount} to ${party.guestCount}`;
    const isSameCount = party.guestCount === visit.guestCount;
    const now = new Date().toISOString();
    write(visit.id, isSameCount ? 'household members corrected' : action, desk(c), now);
    Object.assign(visit, party);
    return c.json({});
  });

  routes.get('/guest-pass/visit/:id/logs', (c) => {
    const { id } = visitOf(c);
    const entries = log.filter(({ visitId }) => visitId === id);
    return c.json(
      entries.map(({ initiator, ...entry }) => ({ ...entry, initiator: nameOf(initiator) })),
    );
  });

  return routes;
};
