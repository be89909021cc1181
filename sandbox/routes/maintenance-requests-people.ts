/*
 * Gives the team what it needs to fill in a work order: Yardi phases, residents, empty units,
 * staff and their free times. Each route starts with teamMember, and those about a building pass
 * the requested id through buildingOf together with that person. Long lists are filtered by the
 * search text first and cut into pages afterwards.
 */
import { Hono, type Context } from 'hono';
import type { DemoAccount } from '../data/accounts.ts';
import { yardiPhases } from '../data/maintenance-requests-systems.ts';
import { emptyUnits, slotsOf } from '../data/maintenance-requests.ts';
import { buildingOf, peopleOf, personWithRole, refuse, type Routes } from '../server.ts';
import { byRecord, fullName, has, isClosed, TEAM } from './maintenance-requests-shared.ts';

/** Whom a work order can be for, who does it, and when they have time. */
export const maintenancePeopleRoutes: Routes = (world) => {
  const routes = new Hono();
  const teamMember = (c: Context) => personWithRole(world, c, ...TEAM);

  routes.get('/yardi/property-id/', (c) => {
    const person = teamMember(c);
    // The parameter may be repeated to ask for several buildings. Without it the answer is an
    // empty list.
    const buildings = (c.req.queries('buildingId') ?? []).map((id) => buildingOf(person, id));
    return c.json(yardiPhases.filter(({ buildingId }) => buildings.includes(buildingId)));
  });

  // Months count from 1, and so do the days in the answer.
  routes.get('/staff/:id/availability/:year{[0-9]{4}}/:month{[1-9]|1[0-2]}', (c) => {
    teamMember(c);
    const { id, year, month } = c.req.param();
    const staff = byRecord(world, 'Staff', Number(id));
    if (!staff) throw refuse(404, 'Nobody of the staff has this number.');
    // Closed requests are left out, so their times become free again.
    const visits = world.maintenanceRequests
      .filter((request) => request.assignee === staff.record.id && !isClosed(request))
      .map(({ scheduledDate }) => scheduledDate);
    // Date.UTC counts months from 0, so the number in the path already means the following month,
    // and day 0 of that is the last day of the wanted one. For 2024 and 2 this gives 29.
    const days = new Date(Date.UTC(Number(year), Number(month), 0)).getUTCDate();
    // A slot's time is in minutes after midnight UTC: 540 stands for 09:00. Turned into
    // milliseconds and added to the day, it can be compared with the scheduled dates, so a slot
    // with a visit isn't available.
    const slotsOn = (day: Date) =>
      slotsOf(staff.record.id, day).map(({ time, isAvailable }) => ({
        time,
        isAvailable: isAvailable && !visits.includes(day.getTime() + time * 60_000),
      }));
    // The empty first entry moves day 1 to index 1.
    return c.json([
      [],
      ...Array.from({ length: days }, (_, index) =>
        slotsOn(new Date(Date.UTC(Number(year), Number(month) - 1, index + 1))),
      ),
    ]);
  });

  // Pickers

  const PAGE = ':skip{[0-9]+}/:limit{[0-9]+}/:building';

  // Skip 20 and limit 10 give the entries at index 20 to 29. Past the end, the page is empty.
  const paged = <Item>(c: Context, items: Item[]) => {
    const [skip, limit] = [c.req.param('skip'), c.req.param('limit')].map(Number);
    return items.slice(skip, skip + limit);
  };
  const named = ({ record, firstName, lastName }: DemoAccount) => ({
    id: record.id,
    firstName,
    lastName,
  });

  // Registers each picker twice, without and with a search text in the path. Without one, has
  // receives undefined.
  for (const end of ['/', '/:search']) {
    routes.get(`/client-maintenance/${PAGE}${end}`, (c) => {
      const building = buildingOf(teamMember(c), c.req.param('building'));
      // Residents are found by apartment as well as by name, staff by name alone.
      const found = peopleOf(world, building).filter((one) =>
        has(`${fullName(one)} ${one.record.apartment}`, c.req.param('search')),
      );
      const clients = found.map((one) => ({ ...named(one), unitNo: one.record.apartment }));
      return c.json({ clients: paged(c, clients) });
    });

    routes.get(`/staff/${PAGE}${end}`, (c) => {
      const building = buildingOf(teamMember(c), c.req.param('building'));
      const staff = peopleOf(world, building, 'Staff');
      const found = staff.filter((one) => has(fullName(one), c.req.param('search')));
      return c.json({ assignees: paged(c, found.map(named)) });
    });
  }

  routes.get('/client-or-unit', (c) => {
    const { buildingId, search, skip, limit, yardiPropertyId } = c.req.query();
    const building = buildingOf(teamMember(c), buildingId);
    const residents = peopleOf(world, building)
      .filter(({ record }) => !yardiPropertyId || record.yardiPropertyId === yardiPropertyId)
      .map((one) => ({
        clientId: one.record.id,
        clientName: fullName(one),
        unit: one.record.apartment,
        entrataPropertyId: one.record.entrataPropertyId,
      }));
    // Empty units get an empty name, so they can be searched and listed together with the
    // residents. They carry no clientId, which tells the two apart.
    const units = (emptyUnits[building] ?? []).map((unit) => ({ clientName: '', unit }));
    const found = [...residents, ...units].filter(({ clientName, unit }) =>
      has(`${clientName} ${unit}`, search),
    );
    // Both numbers have to be sent: a missing one becomes NaN, which slice treats as 0, so without
    // a limit the answer is empty.
    return c.json(found.slice(Number(skip), Number(skip) + Number(limit)));
  });

  return routes;
};
