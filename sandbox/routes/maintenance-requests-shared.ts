/*
 * Holds the lookups, the access check and the history and notice helpers that the maintenance
 * routes share. A handler gets its request through `requestOf`, which throws for an id that
 * doesn't exist or isn't open to the person, and then changes that stored object in place. `log`
 * writes the change into the request's own history, and `tellResident` and `tellStaff` push a
 * notice about it. `seen` builds the answer last, so that it shows the changed fields, and joins
 * the building and the people by their ids.
 */
import type { DemoAccount } from '../data/accounts.ts';
import type { DemoMaintenanceRequest } from '../data/maintenance-requests.ts';
import { refuse } from '../server.ts';
import type { World } from '../world.ts';

export const TEAM = ['Staff', 'PropertyManager', 'ShiftManager'] as const;
/**
 * The cast is needed because `includes` on the tuple itself takes only its three roles, while an
 * account can have others.
 */
export const isTeam = ({ role }: DemoAccount) => (TEAM as readonly string[]).includes(role);

export const isClosed = ({ status }: DemoMaintenanceRequest) =>
  status === 'Canceled' || status === 'Finished';

export const fullName = ({ firstName, lastName }: DemoAccount) => `${firstName} ${lastName}`;

/** What every search of a list does. */
export const has = (text: unknown, search = '') =>
  String(text).toLowerCase().includes(search.trim().toLowerCase());

/**
 * Callers can use `includes` whether a record has a list of buildings or a single one. An empty
 * list stays empty: `??` falls back only for null and undefined.
 */
export const buildingsOf = ({ record }: DemoAccount) => record.buildingIds ?? [record.buildingId];

/**
 * The id is that of the role's record, not of the account, so the role has to match as well.
 */
export const byRecord = (world: World, role: DemoAccount['role'], id: number | undefined) =>
  world.accounts.find((person) => person.role === role && person.record.id === id);

/** The request as the app reads it, with the records of its building and its people. */
export function seen(world: World, request: DemoMaintenanceRequest, origin: string) {
  // Notes and history stay out of the answer, which residents get too. The default for `photos`
  // covers undefined but not null, hence the second fallback below.
  const { notes: _notes, activity: _activity, photos = [], ...fields } = request;
  const building = world.buildings.find(({ id }) => id === request.buildingId);
  const resident = byRecord(world, 'Client', request.clientId);
  const assignee = byRecord(world, 'Staff', request.assignee);
  const isInSalesforce = request.typeOfWorkOrder === 'salesforce';
  return {
    ...fields,
    buildingId: building && { id: building.id, name: building.name },
    clientId: resident && {
      id: resident.record.id,
      userId: resident.id,
      firstName: resident.firstName,
      lastName: resident.lastName,
      email: resident.email,
      avatar: resident.avatar,
      phone: resident.record.phone,
      apartment: resident.record.apartment,
      yardiPropertyId: resident.record.yardiPropertyId,
    },
    assignee: assignee && {
      id: assignee.record.id,
      user: {
        id: assignee.id,
        firstName: assignee.firstName,
        lastName: assignee.lastName,
        avatar: assignee.avatar,
      },
    },
    // Salesforce keeps the pictures itself and tells their addresses.
    ...(isInSalesforce
      ? {
          attachments: (photos ?? []).map((name, index) => ({
            Id: `a-${request.id}-${index}`,
            url: `${origin}/tolvary-building/${String(name)}`,
          })),
        }
      : { photos }),
  };
}

/** The request, if it is the resident's own or one of a building of the team. */
export function requestOf(world: World, person: DemoAccount, id: string) {
  // An id that is no number becomes NaN, which equals nothing, and so ends in the 404.
  const request = world.maintenanceRequests.find((one) => one.id === Number(id));
  if (!request) throw refuse(404, 'This request does not exist.');
  const isOwn = isTeam(person)
    ? buildingsOf(person).includes(request.buildingId)
    : request.clientId === person.record.id;
  if (!isOwn) throw refuse(403, 'You may not see this request.');
  return request;
}

type Entry = DemoMaintenanceRequest['activity'][number];

export function log(
  { id, activity }: DemoMaintenanceRequest,
  variant: string,
  additionalData?: Entry['additionalData'],
) {
  // The 0 gives an empty history the first id 1, where `Math.max` alone would return -Infinity.
  // With the entries 3, 2 and 1 the next one gets 4.
  const last = Math.max(0, ...activity.map((entry) => entry.id));
  const createdAt = new Date().toISOString();
  // This is the request's own array, so the entry is stored at once, with the newest in front.
  activity.unshift({ id: last + 1, maintenanceid: id, variant, createdAt, additionalData });
}

/** A notice for whoever asked for the repair. */
export function tellResident(
  world: World,
  { id, category, clientId }: DemoMaintenanceRequest,
  title: string,
  text = category,
) {
  // A request without a resident has nobody to tell.
  if (clientId) world.push.notify(`client${clientId}`, { maintenanceId: id }, title, text);
}

export const tellStaff = (
  world: World,
  { id, category }: DemoMaintenanceRequest,
  staffId: number,
  title: string,
) => world.push.notify(`staff${staffId}`, { maintenanceId: id }, title, category);
