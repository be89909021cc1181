import type { UserRecord } from '@/core/session/records';
import type { MaintenanceChoices } from '../records';
import { getRequestBuilding, isManagement } from './buildings';
import { MaintenanceRequestLocationType } from './constants';
import type { MaintenanceRequestValues } from './validation';

type Values = MaintenanceRequestValues;

/** Of each value, what the system takes, under its own names. */
function fieldsFor(choices: MaintenanceChoices | null, values: Values, apartment?: string) {
  const { category, description, enterPermission, pets, entryNote, images: photos } = values;
  const { briefDescription, priority, problem, locationType } = values;

  switch (choices?.system) {
    case 'realPage':
      return {
        locationType,
        problem,
        issue: values.issue,
        issueLocation: values.issueLocation,
        category,
        description,
        enterPermission,
        pets,
        realPage: true,
        ...(locationType === MaintenanceRequestLocationType.commonArea && {
          commonArea: values.commonArea,
        }),
      };
    case 'entrata': {
      const { categories, filterByCategory, filterByLocation } = choices.config;
      return {
        problemId: problem,
        locationId: values.issueLocation,
        description,
        entryNote,
        enterPermission,
        pets,
        entrata: true,
        filterByCategory,
        filterByLocation,
        ...(categories && { problemCategoryId: category }),
      };
    }
    case 'yardi':
      return {
        briefDescription,
        category,
        subcategory: values.subcategory,
        priority,
        description,
        enterPermission,
        photos,
        entryNote,
        pets,
        yardi: true,
        ...(values.yardiPropertyId && { yardiPropertyId: values.yardiPropertyId }),
      };
    case 'salesforce':
      return {
        briefDescription,
        category,
        description,
        maintenanceIssueLocation: values.maintenanceIssueLocation,
        problem,
        bestTimesToPerform: values.bestTimesToPerform,
        enterPermission,
        pets,
        photos,
        entryNote,
        covid: values.covid,
        flu: values.flu,
        salesforce: true,
      };
    case 'resman':
      return {
        priority,
        sourceCategoryId: category,
        location: values.location,
        // Its units are among its locations.
        sourceLocationId:
          choices.config.locations?.find(({ name }) => name === apartment)?.id ?? '',
        description,
        enterPermission,
        resman: true,
      };
    default:
      return { category, description, enterPermission, pets, photos };
  }
}

/** A common area has neither a resident nor a unit. */
function forWhom({ simpleResident, requestType }: Values) {
  if (requestType === MaintenanceRequestLocationType.commonArea || !simpleResident) return {};
  const { buildingId, clientId, unit } = simpleResident;
  return { ...(buildingId && { buildingId }), ...(clientId ? { clientId } : { unit }) };
}

/** What is sent of a filled-in form. Residents file for themselves; staff and managers say for whom. */
export function getRequestBody(
  choices: MaintenanceChoices | null,
  values: Values,
  user: UserRecord | null,
) {
  const { enterPermission, clientTimeframePreference, simpleAssigneeUser } = values;
  const isForOthers = isManagement(user?.user.role);
  return {
    ...(isForOthers && {
      // Also where it was taken from them meanwhile: then it is refused, not filed for the one that is left.
      buildingId: values.buildingId ?? getRequestBuilding(user)?.id,
      ...forWhom(values),
    }),
    ...(!enterPermission && clientTimeframePreference && { clientTimeframePreference }),
    ...(simpleAssigneeUser && { assignee: simpleAssigneeUser.id }),
    ...fieldsFor(choices, values, isForOthers ? undefined : user?.apartment),
  };
}
