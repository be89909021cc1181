import type { MaintenanceRequestRecord } from '../records';
import { getOptions, isChosen } from './options';
import { idOf } from './references';
import { useMaintenanceChoices } from './useMaintenanceChoices';
import { valuesOf } from './values';

/** A request with the names of what was chosen, where its system stores ids. What has none stays as it is. */
export function useNamedRequest(request: MaintenanceRequestRecord): MaintenanceRequestRecord {
  const buildingId = idOf(request.buildingId);
  const { choices } = useMaintenanceChoices({ buildingId, isForNames: true });
  if (!choices) return request;

  const options = getOptions(choices, valuesOf(request));
  const nameOf = (field: 'category' | 'problem' | 'issue' | 'commonArea') =>
    options[field]?.find((option) => isChosen(option, request[field]))?.label ?? request[field];
  return {
    ...request,
    category: nameOf('category'),
    problem: nameOf('problem'),
    issue: nameOf('issue'),
    commonArea: nameOf('commonArea'),
    maintenanceIssueLocation: options.issueLocation?.find((option) =>
      isChosen(option, request.issueLocation),
    )?.label,
  };
}
