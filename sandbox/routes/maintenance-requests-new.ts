/*
 * Turns a submitted form into a stored maintenance request. The form's marker picks the schema,
 * then the place, the property ids, the person it is for and the assignee are checked, and the
 * system's take step checks the choices. The request joins the shared list only after all these
 * checks, so a refused form leaves nothing behind. Residents' requests also earn a credit and are
 * announced to the building's staff.
 */
import { z } from 'zod';
import type { DemoAccount } from '../data/accounts.ts';
import type { DemoMaintenanceRequest } from '../data/maintenance-requests.ts';
import { buildingOf, refuse } from '../server.ts';
import type { World } from '../world.ts';
import { check, FORMS, plainForm, type Place, type Request } from './maintenance-requests-forms.ts';
import {
  buildingsOf,
  byRecord,
  fullName,
  isTeam,
  log,
  tellStaff,
} from './maintenance-requests-shared.ts';

/** The building and whom the request is for, if the person may file it there. */
function placeOf(
  world: World,
  person: DemoAccount,
  { buildingId, clientId }: { buildingId?: number; clientId?: number },
): Place {
  const isForOthers = isTeam(person);
  // The team has to name a building. Residents may name neither a building nor a person, since
  // both follow from their own account.
  check(isForOthers ? buildingId : !buildingId && !clientId);
  const id = isForOthers ? buildingOf(person, String(buildingId)) : person.record.buildingId;
  const building = world.buildings.find((one) => one.id === id);
  const resident = isForOthers ? byRecord(world, 'Client', clientId) : person;
  // Refuses an unknown resident, and one who lives in another building.
  if (clientId) check(resident?.record.buildingId === id);
  if (!building) throw refuse(404, 'This building does not exist.');
  return { building, resident };
}

/** Takes a filled-in request form, if everything in it is right for its building. */
export function fileRequest(world: World, person: DemoAccount, form: Record<string, unknown>) {
  // The first system whose name is a key of the form is taken; its strict schema then refuses a
  // second marker as an unknown field.
  const system = Object.keys(FORMS).find((name) => name in form) as keyof typeof FORMS | undefined;
  const { data, error } = (system ? FORMS[system].fields : plainForm).safeParse(form);
  if (error) throw refuse(422, z.prettifyError(error));
  const place = placeOf(world, person, data);
  const { assignee, clientId, unit } = data;

  // The building has to be connected to that system. For ResMan this means three ids, and one
  // missing is enough to refuse.
  if (system) check(FORMS[system].property.every((field) => place.building[field]));
  // Only Yardi takes requests for a common area without a unit.
  if (isTeam(person) && system !== 'yardi') check(clientId || unit);
  const newAssignee = byRecord(world, 'Staff', assignee);
  if (assignee) check(newAssignee);

  // Drops the marker, which has done its work and doesn't belong in the record.
  const { [system ?? '']: _marker, ...fields } = data as Record<string, unknown>;
  const taken: Request = system ? FORMS[system].take(fields, place) : fields;
  // The order matters: the form's values replace the defaults above them, and the values below
  // replace the form's. So a plain form, which has no priority, gets "Med", and the building and
  // the resident come from the checked place.
  const request: DemoMaintenanceRequest = {
    priority: 'Med',
    photos: [],
    ...taken,
    id: Math.max(...world.maintenanceRequests.map((one) => one.id)) + 1,
    buildingId: place.building.id,
    clientId: place.resident?.record.id,
    status: 'Pending',
    emergency: taken.priority === 'Emergency',
    createdAt: Date.now(),
    notes: [],
    activity: [],
  };
  log(request, 'submission');
  if (newAssignee) {
    const newAssigneeName = fullName(newAssignee);
    log(request, 'staff_assigned', { newAssigneeName, author: fullName(person) });
  }
  world.maintenanceRequests.push(request);
  // Requests filed by the team earn nothing and aren't announced to the staff.
  if (!isTeam(person)) {
    world.rewards.credit(person, 'maintenance:request');
    const title = `${fullName(person)} asks for a repair`;
    world.accounts
      .filter((one) => one.role === 'Staff' && buildingsOf(one).includes(request.buildingId))
      .forEach(({ record }) => tellStaff(world, request, record.id, title));
  }
  return request;
}
