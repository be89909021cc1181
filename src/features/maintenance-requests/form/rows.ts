import { MaintenanceRequestLocationType } from '../data/constants';
import type { Options } from '../data/options';
import { isHeatingOrCooling, type MaintenanceRequestValues } from '../data/validation';
import type { MaintenanceChoices } from '../records';
import type { StepName } from '../steps';

type Values = MaintenanceRequestValues;

/** A value that has a step of its own. */
export type ValueRow = {
  label: string;
  field: keyof Values;
  step: StepName;
  /** Whether a new request has the row yet; one that was sent shows all that it holds. */
  isDue: boolean;
};
export type Row = ValueRow | 'permission' | 'timeframe' | 'pets' | 'photos' | 'image';

const row = (label: string, field: keyof Values, step: StepName, isDue: unknown = true) => ({
  label,
  field,
  step,
  isDue: Boolean(isDue),
});

const CATEGORY = row('Category *', 'category', 'maintenanceAdditionalCategory');
const DESCRIPTION = row('Description *', 'description', 'maintenanceDescription');
const ENTRY_NOTE = row('Entry Note *', 'entryNote', 'maintenanceEntryNote');
const PRIORITY = row('Priority *', 'priority', 'maintenancePriority');

/** What a request says, in the order of the system that it goes to. */
export function rowsOf(
  choices: MaintenanceChoices | null,
  values: Values,
  options: Options,
): Row[] {
  const { locationType, category, problem, maintenanceIssueLocation: area } = values;
  const isInCommonArea = locationType === MaintenanceRequestLocationType.commonArea;

  switch (choices?.system) {
    case 'realPage':
      return [
        row('Please choose location type *', 'locationType', 'maintenanceLocationType'),
        row('Please choose a common area *', 'commonArea', 'maintenanceCommonArea', isInCommonArea),
        CATEGORY,
        row('Problem with *', 'problem', 'maintenanceProblem'),
        row('Issue *', 'issue', 'maintenanceIssue', problem),
        row('Issue location *', 'issueLocation', 'maintenanceIssueLocation', problem),
        DESCRIPTION,
        'permission',
        'timeframe',
        'pets',
      ];
    case 'entrata': {
      const { categories, filterByCategory } = choices.config;
      return [
        row('Please choose location type', 'locationType', 'maintenanceLocationType'),
        row('Location *', 'issueLocation', 'maintenanceIssueLocation'),
        { ...CATEGORY, label: filterByCategory ? 'Category *' : 'Category', isDue: !!categories },
        row('Problem *', 'problem', 'maintenanceProblem', !categories || category),
        DESCRIPTION,
        'permission',
        'timeframe',
        ENTRY_NOTE,
        'pets',
      ];
    }
    case 'yardi':
      return [
        row('Brief description *', 'briefDescription', 'maintenanceBriefDescription'),
        CATEGORY,
        row('Subcategory', 'subcategory', 'maintenanceSubcategory', category),
        PRIORITY,
        DESCRIPTION,
        'permission',
        'photos',
        'timeframe',
        'pets',
        ENTRY_NOTE,
      ];
    case 'salesforce': {
      const problemLabel = isHeatingOrCooling(category) ? 'Problem *' : 'Problem';
      const hasProblems = area && options.problem?.length;
      return [
        row('Subject *', 'briefDescription', 'maintenanceShortDescription'),
        DESCRIPTION,
        CATEGORY,
        row('Area of Concern *', 'maintenanceIssueLocation', 'maintenanceIssueLocation', category),
        row(problemLabel, 'problem', 'maintenanceProblem', hasProblems),
        'image',
        row(
          'Best time to perform maintenance?',
          'bestTimesToPerform',
          'maintenanceBestTimesToPerform',
        ),
        'permission',
        'timeframe',
        'pets',
        { ...ENTRY_NOTE, label: 'Entry Note' },
        row('Have you tested positive for Covid? *', 'covid', 'maintenanceBoolean'),
        row('Do you have a fever or flu-like symptoms?', 'flu', 'maintenanceBoolean'),
      ];
    }
    case 'resman':
      return [
        DESCRIPTION,
        CATEGORY,
        row('Areas *', 'location', 'maintenanceIssueLocation'),
        'permission',
        'timeframe',
        PRIORITY,
      ];
    default:
      return [
        { ...CATEGORY, step: 'maintenanceCategory' },
        DESCRIPTION,
        'photos',
        'permission',
        'timeframe',
        'pets',
      ];
  }
}

type Management = { hasSeveralBuildings: boolean; hasBuilding: boolean; hasPhases: boolean };

/** What staff and managers say besides: where it is, whom it is for and who does it. */
export function managementRowsOf(
  choices: MaintenanceChoices | null,
  { requestType }: Values,
  { hasSeveralBuildings, hasBuilding, hasPhases }: Management,
): Row[] {
  const isYardi = choices?.system === 'yardi';
  const isForUnit = requestType === MaintenanceRequestLocationType.unit;
  const onlyInYardi = [
    row('Phase *', 'yardiPropertyId', 'maintenanceYardiPhase', hasPhases),
    row('Request Type', 'requestType', 'maintenanceRequestType'),
  ];
  return [
    ...(hasSeveralBuildings ? [row('Building *', 'buildingId', 'maintenanceBuilding')] : []),
    ...(isYardi ? onlyInYardi : []),
    row('Unit *', 'simpleResident', 'maintenanceResidentOrUnit', hasBuilding && isForUnit),
    row('Assignee', 'simpleAssigneeUser', 'maintenanceAssignee'),
  ];
}
