/*
 * Runs inspections from setup to completion for a building's team. A template is copied into one
 * or more inspections, which are then started, filled out room by room, given photos and
 * completed. No status is stored: `statusOf` derives it from the date, `isStarted` and `summary`
 * whenever it is asked for. Routes that change an inspection get it through `findOpen`, which
 * checks the building and refuses completed ones, and they change the shared object in place.
 */
import { Hono, type Context } from 'hono';
import { addDays, addMonths } from '../../src/core/time/days.ts';
import { formatInZone } from '../../src/core/time/zones.ts';
import type { InspectionRoom } from '../../src/features/inspections-checklists/records.ts';
import {
  demoInspections,
  demoTemplates,
  unitTypes,
  type DemoInspection,
} from '../data/inspections-checklists-inspections.ts';
import { emptyUnits } from '../data/maintenance-requests.ts';
import {
  belongsTo,
  bodyOf,
  buildingOf,
  formOf,
  listOf,
  peopleOf,
  personWithRole,
  refuse,
  type Routes,
} from '../server.ts';

const DAY = 24 * 60 * 60_000;
const MOST_PHOTOS = 3;
/** How many a repetition sets up at once. */
const MOST_REPETITIONS = 52;

/**
 * Each function counts from the first day, not from the previous repetition: weekly with a count
 * of 2 is 14 days on, yearly with 3 is 36 months on. A type without an entry here means no
 * repetition.
 */
const NEXT: Partial<Record<string, (day: string, count: number) => string>> = {
  weekly: (day, count) => addDays(day, 7 * count),
  monthly: addMonths,
  yearly: (day, count) => addMonths(day, 12 * count),
};

/** The inspections of the staff. */
export const inspectionsRoutes: Routes = (world) => {
  const routes = new Hono();
  const inspections = demoInspections();
  const templates = demoTemplates();
  const team = (c: Context) => personWithRole(world, c, 'Staff', 'PropertyManager', 'ShiftManager');

  const zoneOf = (buildingId: number) =>
    String(world.buildings.find(({ id }) => id === buildingId)?.timezone);
  // A date that divides evenly by a day is midnight in UTC and stands for a calendar day, so it is
  // read in UTC. In a zone west of that it would slip back: 86,400,000 is January 2, 1970, but
  // still January 1 in New York. Other dates are moments and are read in the building's zone.
  const dayOf = (date: number, buildingId: number) =>
    formatInZone(date, 'yyyy-MM-dd', date % DAY === 0 ? 'UTC' : zoneOf(buildingId));
  // The order of the cases decides: a completed inspection is never late, and a late one shows as
  // late even when it has been started. Days are compared as text, which works for year-month-day,
  // and "9999" puts an inspection without a date after them all.
  const statusOf = ({ date, buildingId, isStarted, summary }: DemoInspection) => {
    if (summary) return 'completed';
    const due = date ? dayOf(date, buildingId) : '9999';
    const today = formatInZone(Date.now(), 'yyyy-MM-dd', zoneOf(buildingId));
    if (due < today) return 'over-due';
    if (isStarted) return 'in-progress';
    return due === today ? 'due-today' : 'created';
  };

  const seen = (inspection: DemoInspection) => {
    // Both fields stay on the server; the app learns of them through `status`.
    const { summary: _summary, isStarted: _isStarted, ...fields } = inspection;
    const assignees = world.accounts
      .filter(({ id }) => fields.assigneeIds.includes(id))
      .map(({ id, firstName, lastName }) => ({ id, firstName, lastName }));
    return { ...fields, status: statusOf(inspection), assignees };
  };
  // A list such as ["Gym", "Pool"] becomes objects with a `label` each; a single place stays as it
  // is.
  const placesOf = ({ locationValue }: DemoInspection) =>
    Array.isArray(locationValue) ? locationValue.map((label) => ({ label })) : locationValue;
  /** Several places are a text when the inspection comes alone. */
  const whole = (inspection: DemoInspection) => {
    const places = placesOf(inspection);
    const locationValue = Array.isArray(places) ? JSON.stringify(places) : places;
    return { ...seen(inspection), locationValue };
  };
  // The rooms are set to undefined, which JSON leaves out, so the list stays short. Unlike in
  // `whole`, several places remain a list.
  const listed = (inspection: DemoInspection) => {
    const building = world.buildings.find(({ id }) => id === inspection.buildingId);
    return {
      ...seen(inspection),
      rooms: undefined,
      locationValue: placesOf(inspection),
      building: building && { id: building.id, name: building.name },
    };
  };

  // An inspection in a building that is not the person's gets the same answer as one that does not
  // exist.
  const find = (c: Context) => {
    const person = team(c);
    const found = inspections.find(({ id }) => id === Number(c.req.param('id')));
    if (!found || !belongsTo(person, found.buildingId)) {
      throw refuse(404, 'This inspection is no longer there.');
    }
    return found;
  };
  // The summary is the mark of completion, so nothing that goes through here can change an
  // inspection afterwards.
  const findOpen = (c: Context) => {
    const found = find(c);
    if (found.summary) throw refuse(409, 'This inspection has been completed already.');
    return found;
  };
  // The ids are those of accounts and must all belong to the building's team. Repeated ones are
  // dropped, so [4, 4, 7] becomes [4, 7], and an empty list is accepted.
  const assigneesOf = (buildingId: number, ids: unknown) => {
    const people = (['Staff', 'PropertyManager', 'ShiftManager'] as const).flatMap((role) =>
      peopleOf(world, buildingId, role).map(({ id }) => id),
    );
    if (!Array.isArray(ids) || !ids.every((id) => people.includes(id))) {
      throw refuse(422, 'Somebody of these does not work in this building.');
    }
    return [...new Set<number>(ids)];
  };

  routes.get('/inspection/scheduled', (c) => {
    const person = team(c);
    // Without a building in the query, the person's own is used.
    const asked = c.req.queries('buildingId') ?? [String(person.record.buildingId)];
    const buildings = asked.map((id) => buildingOf(person, id));
    // A request that names no status finds nothing, as the filter needs a match.
    const statuses = c.req.queries('status') ?? [];
    const found = inspections.filter(
      (one) => buildings.includes(one.buildingId) && statuses.includes(statusOf(one)),
    );
    return c.json({ data: found.map(listed) });
  });

  routes.get('/inspection/template', (c) => {
    const person = team(c);
    // Before a building is chosen, the app asks for "null".
    const asked = (c.req.queries('buildingId') ?? []).filter((id) => id !== 'null');
    const buildings = asked.map((id) => buildingOf(person, id));
    const [skip, limit] = [Number(c.req.query('skip')), Number(c.req.query('limit'))];
    const found = templates.filter(({ buildingId }) => buildings.includes(buildingId));
    // Skipping 20 with a limit of 10 gives the entries at 20 to 29, or fewer at the end of the
    // list.
    const page = found.slice(skip, skip + limit);
    return c.json({ data: page.map(({ id, name, buildingId }) => ({ id, name, buildingId })) });
  });

  routes.get('/inspection/:id{[0-9]+}', (c) => c.json(whole(find(c))));

  routes.put('/inspection/scheduled/:id{[0-9]+}', async (c) => {
    const found = findOpen(c);
    const { date, assigneeIds, rooms } = await bodyOf(c);
    // `assigneesOf` runs while the new values are being put together, so if it refuses, the
    // inspection keeps its old ones.
    Object.assign(found, {
      date,
      assigneeIds: assigneesOf(found.buildingId, assigneeIds),
      rooms: rooms as InspectionRoom[],
    });
    return c.json(whole(found));
  });

  routes.post('/inspection/scheduled/:id{[0-9]+}/start', (c) => {
    const found = findOpen(c);
    if (found.isStarted) throw refuse(409, 'This inspection has been started already.');
    found.isStarted = true;
    return c.json({ id: found.id, status: statusOf(found) });
  });

  routes.post('/inspection/scheduled/:id{[0-9]+}/fill-out', async (c) => {
    const found = findOpen(c);
    const rooms = (await bodyOf(c)) as unknown as InspectionRoom[];
    // Each room of the inspection has to come back, matched by its id, because the list that was
    // sent replaces the old one as a whole.
    const isComplete =
      Array.isArray(rooms) && found.rooms.every(({ id }) => rooms.some((one) => one.id === id));
    if (!isComplete) throw refuse(422, 'Rooms are missing.');
    // Filling out counts as starting, even if the start route was never called.
    Object.assign(found, { rooms, isStarted: true });
    return c.json(whole(found));
  });

  routes.post('/inspection/scheduled/:id/room/:room/item/:item/image', async (c) => {
    const room = findOpen(c).rooms.find(({ id }) => id === Number(c.req.param('room')));
    const item = room?.roomItems.find(({ id }) => id === Number(c.req.param('item')));
    if (!item) throw refuse(404, 'This item is no longer there.');
    const { image } = await formOf(world, c);
    // New photos are added behind those already there. The limit applies to the sum and is checked
    // before storing: 2 plus 2 is refused and the item keeps its 2.
    const images = [...(item.images ?? []), ...listOf(image)];
    if (images.length > MOST_PHOTOS) throw refuse(422, 'An item has three photos at most.');
    item.images = images;
    return c.json(images);
  });

  routes.post('/image', async (c) => {
    team(c);
    const { image } = await formOf(world, c);
    // Attaches the pictures to nothing; the caller gets the list and can send it on, for example
    // as the `photos` of a completion.
    return c.json(listOf(image));
  });

  routes.post('/inspection/scheduled/:id{[0-9]+}/complete', async (c) => {
    const found = findOpen(c);
    const { note, photos } = (await bodyOf(c)) as { note: string; photos: string[] };
    // Relies on the marks saved by filling out, so the rooms have to be sent before completing.
    if (!found.rooms.every(({ isCheckedByUser }) => isCheckedByUser)) {
      throw refuse(422, 'Some rooms are still to be checked.');
    }
    if (found.noteRequired && !note) throw refuse(422, 'A note is needed.');
    if (found.photosRequired && photos.length === 0) throw refuse(422, 'A photo is needed.');
    // This alone completes the inspection: `statusOf` and `findOpen` both look for the summary.
    found.summary = { note, photos };
    return c.json({});
  });

  routes.get('/unit/type', (c) =>
    c.json(unitTypes[buildingOf(team(c), c.req.query('buildingId'))] ?? []),
  );

  routes.get('/unit', (c) => {
    const buildingId = buildingOf(team(c), c.req.query('buildingId'));
    const { propertyId, search = '' } = c.req.query();
    const lived = peopleOf(world, buildingId)
      .filter(({ record }) => !propertyId || record.yardiPropertyId === propertyId)
      .map(({ record }) => record.apartment ?? '');
    // The set lists an apartment once even if several people live there. Sorting is by text, so
    // "10" comes before "9".
    const units = [...new Set([...lived, ...(emptyUnits[buildingId] ?? [])])].sort();
    const found = units.filter((unit) => unit.toLowerCase().includes(search.trim().toLowerCase()));
    return c.json({ data: found.map((unit) => ({ unit })) });
  });

  routes.post('/inspection/setup/from-template', async (c) => {
    const person = team(c);
    const body = await bodyOf(c);
    const template = templates.find(({ id }) => id === body.templateId);
    // The building asked for has to be the template's own, besides being one that the person may
    // use.
    if (!template || buildingOf(person, String(body.buildingId)) !== template.buildingId) {
      throw refuse(422, 'This template is no longer there.');
    }
    const { locationType, locationValue } = body as Pick<
      DemoInspection,
      'locationType' | 'locationValue'
    >;
    if (!locationType || !locationValue) throw refuse(422, 'Choose a place.');
    const date = Number(body.date);
    const assigneeIds = assigneesOf(template.buildingId, body.assigneeIds);

    const next = NEXT[String(body.recurrenceType)];
    const first = dayOf(date, template.buildingId);
    // The last day counts itself. Without an end date the comparison fails for each day, and just
    // the first inspection is set up.
    const isWanted = (day: number) => day <= Number(body.recurrenceEndDate);
    // Counting starts at 1 because the first date is added separately below. The days are parsed
    // as midnight in UTC, the form that `dayOf` takes for a calendar day. Weekly from the 3rd
    // until the 20th keeps the 10th and the 17th, which makes three inspections.
    const repetitions = next
      ? Array.from({ length: MOST_REPETITIONS }, (_, index) => Date.parse(next(first, index + 1)))
      : [];

    const { id: _, ...copied } = template;
    // Each inspection needs its own deep copy of the template, or a room checked in one would be
    // checked in all of them. The list of assignees is shared between them, which works as long as
    // it is replaced and not changed in place.
    for (const day of [date, ...repetitions.filter(isWanted)]) {
      inspections.push({
        ...structuredClone(copied),
        id: inspections.length + 1,
        date: day,
        locationType,
        locationValue,
        assigneeIds,
      });
    }
    return c.json({});
  });

  return routes;
};
