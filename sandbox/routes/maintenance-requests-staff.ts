/*
 * Validates and carries out what staff and managers do with repair requests: filter them, move
 * them on, and read or write their notes and history. `read` checks each filter, note and update
 * against a strict schema and refuses with 422 before anything is stored. `updateWorkOrder` takes
 * a request that its caller has already looked up, changes it in place, adds to its history and
 * sends the notices. The routes below it find the team member first, then the request through
 * `requestOf`, so the access check comes before the body of a note is read.
 */
import { Hono, type Context } from 'hono';
import { z } from 'zod';
import { formatInZone } from '../../src/core/time/zones.ts';
import type { DemoAccount } from '../data/accounts.ts';
import type { DemoMaintenanceRequest } from '../data/maintenance-requests.ts';
import {
  bodyOf,
  buildingOf,
  formOf,
  listOf,
  personWithRole,
  refuse,
  type Routes,
} from '../server.ts';
import type { World } from '../world.ts';
import {
  buildingsOf,
  byRecord,
  fullName,
  has,
  log,
  requestOf,
  seen,
  TEAM,
  tellResident,
  tellStaff,
} from './maintenance-requests-shared.ts';

/** The tab of each status. */
const TABS: Record<string, 'pending' | 'scheduled' | 'completed'> = {
  Pending: 'pending',
  'In Progress': 'scheduled',
  'On Hold': 'scheduled',
  Finished: 'completed',
  Canceled: 'completed',
};

const ids = z.array(z.number()).optional();
const texts = z.array(z.string()).optional();
/**
 * Unknown keys are refused rather than ignored, so a new filter of the app has to be added here
 * first. Only `limit` is required.
 */
const listQuery = z.strictObject({
  type: z.enum(['pending', 'scheduled', 'completed']).optional(),
  skip: z.number().optional(),
  limit: z.number().positive(),
  search: z.string().optional(),
  buildingId: ids,
  yardiPropertyId: texts,
  priority: texts,
  status: texts,
  dateFrom: z.number().optional(),
  dateTo: z.number().optional(),
  clientId: ids,
  assigneeId: ids,
});

// A form's "null" clears the field.
const moment = z.union([z.literal('null').transform(() => null), z.coerce.number().positive()]);
/**
 * A field given once comes as a string, given several times as an array. Both are accepted and go
 * through `listOf`.
 */
const photos = z.union([z.string(), z.array(z.string())]).transform(listOf);
/**
 * Form values are texts, hence the coercion to numbers. Each field may be missing, but an unknown
 * one fails the whole update.
 */
const update = z
  .strictObject({
    status: z.enum(Object.keys(TABS) as [string, ...string[]]),
    assignee: z.coerce.number(),
    scheduledDate: moment,
    startRepairDate: moment,
    completedDate: moment,
    beforeRepairPhotos: photos,
    jobSummaryPhotos: photos,
    jobSummaryMessage: z.string().min(1).max(500),
    cancellationReason: z.string().max(500),
  })
  .partial();

const note = z.strictObject({ note: z.string().min(1).max(500), photos });

function read<Schema extends z.ZodType>(schema: Schema, given: unknown): z.infer<Schema> {
  const { data, error } = schema.safeParse(given);
  if (error) throw refuse(422, z.prettifyError(error));
  return data;
}

/** One step of the repair. What changes goes into the history. */
export function updateWorkOrder(
  world: World,
  person: DemoAccount,
  request: DemoMaintenanceRequest,
  form: Record<string, unknown>,
) {
  // Comes before any change, so that a refused form leaves the request and its history as they
  // were.
  const changes = read(update, form);
  const { status, assignee, scheduledDate, startRepairDate, cancellationReason } = changes;
  // `Object.assign` below overwrites the request itself, so the old date and status have to be
  // copied first.
  const before = { ...request };

  if (assignee) {
    const somebody = byRecord(world, 'Staff', assignee);
    // Somebody may exist and still work elsewhere; both cases are refused while nothing is changed
    // yet.
    if (!somebody || !buildingsOf(somebody).includes(request.buildingId)) {
      throw refuse(422, 'This person does not work in this building.');
    }
    // Whoever takes over plans the visit anew.
    changes.status = 'Pending';
    const newAssigneeName = fullName(somebody);
    log(request, 'staff_assigned', { newAssigneeName, author: fullName(person) });
    // Whoever takes a repair themselves gets no notice of it.
    if (somebody !== person) tellStaff(world, request, assignee, 'This repair is yours');
  }
  // Writes only the keys that the form brought, along with the status set above. A date sent as
  // "null" is stored as null.
  Object.assign(request, changes);

  // The first case that fits is the only one logged here: a form with both a `scheduledDate` and a
  // `startRepairDate` leaves just the 'scheduled' entry. A date cleared to null is falsy and falls
  // through to the next cases.
  if (scheduledDate) {
    const oldScheduledDate = before.scheduledDate ?? undefined;
    log(request, 'scheduled', { newScheduledDate: scheduledDate, oldScheduledDate });
    // The notice gives the time in UTC, whatever the zone of the server.
    const visit = formatInZone(scheduledDate, 'MM/dd/yyyy hh:mm a', 'UTC');
    tellResident(world, request, `Your repair is planned for ${visit}`);
  } else if (startRepairDate) {
    log(request, 'repair_start');
  } else if (status === 'Finished') {
    log(request, 'completion');
    // Without a summary the parameter's default applies and the notice shows the category.
    tellResident(world, request, 'Your repair is finished', changes.jobSummaryMessage);
  } else if (status === 'Canceled') {
    log(request, 'cancelation', { cancellationReason });
    tellResident(world, request, 'Your repair was canceled');
  } else if (status && !assignee && status !== before.status) {
    // Reached for a move to 'Pending', 'In Progress' or 'On Hold' without a new assignee. Sending
    // the same status again writes nothing.
    log(request, 'status_update', { newStatus: status });
  }
}

/** What staff and managers see and plan. */
export const workOrderRoutes: Routes = (world) => {
  const routes = new Hono();
  const teamMember = (c: Context) => personWithRole(world, c, ...TEAM);
  const residentOf = ({ clientId }: DemoMaintenanceRequest) => byRecord(world, 'Client', clientId);

  routes.post('/v2/maintenance/filter', async (c) => {
    const person = teamMember(c);
    const wanted = read(listQuery, await bodyOf(c));
    const { skip = 0, limit, search, type, dateFrom = 0, dateTo = Infinity } = wanted;
    // The result is dropped, so the call counts only for what it throws.
    wanted.buildingId?.forEach((id) => buildingOf(person, String(id)));
    const buildings = wanted.buildingId?.length ? wanted.buildingId : buildingsOf(person);
    // A missing or empty list lets everything pass. Once a list is given, a request without that
    // value is left out: with the priorities ['High'], one that has no priority doesn't match.
    const allows = <Value>(list: Value[] | undefined, value: Value | undefined) =>
      !list?.length || (value !== undefined && list.includes(value));

    // The tab is left out of this filter on purpose of the counts below, which need the matches of
    // all three tabs.
    const found = world.maintenanceRequests.filter((request) => {
      const resident = residentOf(request);
      // The request's own property wins over the resident's, while for the place the resident's
      // apartment comes before the request's unit.
      const phase = request.yardiPropertyId ?? resident?.record.yardiPropertyId;
      const place = resident?.record.apartment ?? request.unit ?? '';
      return (
        buildings.includes(request.buildingId) &&
        allows(wanted.yardiPropertyId, phase as string | undefined) &&
        allows(wanted.priority, request.priority) &&
        allows(wanted.status, request.status) &&
        allows(wanted.clientId, request.clientId) &&
        allows(wanted.assigneeId, request.assignee) &&
        request.createdAt >= dateFrom &&
        request.createdAt <= dateTo &&
        has(`${resident ? fullName(resident) : ''} ${place}`, search)
      );
    });
    const inTab = (tab: string) => found.filter(({ status }) => TABS[status] === tab);
    // Sorts a filtered copy, so the order of the world's own list stays as it is. With `skip` 20
    // and `limit` 10 the page holds the matches 21 to 30, newest first.
    const page = (type ? inTab(type) : found)
      .sort((one, other) => other.createdAt - one.createdAt)
      .slice(skip, skip + limit);
    // The counts cover every match of the filters, not just this page or the chosen tab.
    return c.json({
      maintenanceRequests: page.map((request) => seen(world, request, new URL(c.req.url).origin)),
      pendingCount: inTab('pending').length,
      scheduledCount: inTab('scheduled').length,
      completedCount: inTab('completed').length,
    });
  });

  routes.get('/v2/maintenance/:id/activity', (c) =>
    c.json(requestOf(world, teamMember(c), c.req.param('id')).activity),
  );

  routes.get('/v2/maintenance/:id/note', (c) =>
    c.json(requestOf(world, teamMember(c), c.req.param('id')).notes),
  );

  routes.post('/v2/maintenance/:id/note', async (c) => {
    const person = teamMember(c);
    const request = requestOf(world, person, c.req.param('id'));
    const written = read(note, await formOf(world, c));
    const [author, updatedAt] = [fullName(person), new Date().toISOString()];
    // The id comes from the length of the list: with two notes the new one gets 3 and goes to the
    // front.
    request.notes.unshift({ id: request.notes.length + 1, ...written, author, updatedAt });
    log(request, 'new_internal_note', { note: written.note, author });
    return c.json({}, 201);
  });

  return routes;
};
