import { nameOf } from '@/core/utils/text';
import type { MaintenanceRequestRecord } from '../records';
import { MaintenanceRequestLocationType } from './constants';
import { assigneeOf, idOf, residentOf } from './references';
import type { MaintenanceRequestValues } from './validation';

const { unit, commonArea } = MaintenanceRequestLocationType;

/** What Salesforce is sent as the problem where the chosen area has none to choose from. */
export const NO_PROBLEMS = 'null';

/** What is chosen from the lists of one building, and means nothing in another one. */
export const NOTHING_CHOSEN = {
  requestType: unit as number,
  locationType: unit as number,
  commonArea: '',
  category: '',
  subcategory: '',
  priority: '',
  problem: '',
  issue: '',
  issueLocation: 0,
  maintenanceIssueLocation: '',
  location: [],
  bestTimesToPerform: '',
} satisfies Partial<MaintenanceRequestValues>;

/** A new request. */
export const NEW_VALUES: MaintenanceRequestValues = {
  ...NOTHING_CHOSEN,
  buildingId: null,
  description: '',
  briefDescription: '',
  entryNote: '',
  covid: '',
  flu: '',
  pets: false,
  enterPermission: true,
  clientTimeframePreference: null,
  images: [],
  yardiPropertyId: null,
  simpleResident: null,
  simpleAssigneeUser: null,
};

/** Salesforce tells the addresses of its pictures; else they stand in several fields. */
export function picturesOf(request: MaintenanceRequestRecord) {
  if (request.attachments?.length) {
    return request.attachments.map(({ Id, url }) => ({ id: Id, uri: url }));
  }
  return Object.entries(request)
    .filter(([field, value]) => /image|photos/.test(field) && value)
    .flatMap(([, pictures]) => pictures as MaintenanceRequestValues['images']);
}

function forWhom(request: MaintenanceRequestRecord) {
  const resident = residentOf(request);
  if (!resident) return request.unit ? { unit: request.unit } : null;
  const { id, apartment } = resident;
  return { clientId: id, clientName: nameOf(resident), unit: apartment ?? request.unit ?? '' };
}

/** A request that has been sent, in the fields of the form. */
export function valuesOf(request: MaintenanceRequestRecord): MaintenanceRequestValues {
  const { location, issueLocation } = request;
  const simpleResident = forWhom(request);
  const assignee = assigneeOf(request);
  return {
    ...NEW_VALUES,
    ...request,
    buildingId: idOf(request.buildingId) ?? null,
    requestType: simpleResident ? unit : commonArea,
    locationType: request.locationType ?? '',
    // Entrata tells its problem as the issue, and its place as the location.
    problem: (request.problem === NO_PROBLEMS ? '' : request.problem || request.issue) ?? '',
    issueLocation: issueLocation || (typeof location === 'string' ? location : 0),
    location: Array.isArray(location) ? location : [],
    enterPermission: request.enterPermission ?? false,
    images: picturesOf(request),
    yardiPropertyId: request.yardiPropertyId ?? null,
    simpleResident,
    simpleAssigneeUser: assignee && { ...assignee.user, id: assignee.id },
  };
}
