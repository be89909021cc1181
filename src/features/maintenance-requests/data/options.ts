import { listOf } from '@/core/api/lists';
import type {
  EntrataConfig,
  MaintenanceChoices,
  RealPageConfig,
  ResmanConfig,
  SalesforceConfig,
  YardiConfig,
} from '../records';
import {
  MAINTENANCE_MANAGEMENT_REQUEST_TYPES,
  MAINTENANCE_REQUEST_ENTRATA_LOCATION_TYPES,
  MAINTENANCE_REQUEST_REALPAGE_LOCATION_TYPES,
  MAINTENANCE_REQUEST_TYPES,
} from './constants';
import type { MaintenanceRequestValues } from './validation';

type Values = MaintenanceRequestValues;
export type Option = { value: string | number; label: string };
/** What can be chosen for each field at present. */
export type Options = Partial<Record<keyof Values, Option[]>>;

const isSame = (one: unknown, other: unknown) => String(one) === String(other);
const texts = (list?: string[] | null): Option[] =>
  listOf(list).map((text) => ({ value: text, label: text }));

const list = <Entry extends object>(
  entries: Entry[] | null | undefined,
  value: keyof Entry,
  label: keyof Entry,
): Option[] =>
  listOf(entries).map((entry) => ({ value: String(entry[value]), label: String(entry[label]) }));

/** Each problem belongs to a category, and each issue to a problem. */
function realPageOptions(config: RealPageConfig, { category, problem }: Values): Options {
  const problems = listOf(config.problems?.data).filter(({ pcID }) => isSame(pcID, category));
  const issues = listOf(config.issues?.data).filter(({ piID }) => isSame(piID, problem));
  return {
    locationType: MAINTENANCE_REQUEST_REALPAGE_LOCATION_TYPES,
    commonArea: list(config.commonAreas?.data, 'CommonAreaID', 'CommonAreaName'),
    category: list(config.categories?.data, 'catID', 'catName'),
    problem: list(problems, 'piID', 'piItemName'),
    issue: list(issues, 'psID', 'psDescription'),
    issueLocation: list(config.locations?.data, 'codeName', 'codeDisplayName'),
  };
}

/** The property says whether its problems follow the category, the location or both. */
function entrataOptions(config: EntrataConfig, values: Values): Options {
  const { categories, locations, filterByCategory, filterByLocation } = config;
  const { category, issueLocation, locationType } = values;
  const entries = (found?: { '@attributes': { Id: string; Name: string } }[] | null) =>
    list(
      listOf(found).map((entry) => entry['@attributes']),
      'Id',
      'Name',
    );

  const type = MAINTENANCE_REQUEST_ENTRATA_LOCATION_TYPES.find(
    ({ value }) => value === locationType,
  );
  const byCategory = filterByCategory && categories && category;
  const byLocation = filterByLocation && Number(issueLocation) !== 0;
  const problems = listOf(config.problems?.data)
    .filter((one) => !byCategory || isSame(one['@attributes'].CategoryId, category))
    .filter(
      (one) =>
        !byLocation ||
        listOf(one.locations?.location).some((place) =>
          isSame(place['@attributes'].Id, issueLocation),
        ),
    );
  return {
    locationType: MAINTENANCE_REQUEST_ENTRATA_LOCATION_TYPES,
    issueLocation: entries(
      listOf(locations?.data).filter((place) => place['@attributes'].Type === type?.label),
    ),
    category: entries(categories?.data),
    problem: entries(problems),
  };
}

function yardiOptions({ categories, prioriries }: YardiConfig, { category }: Values): Options {
  const subcategories = categories?.find(({ Name }) => Name === category)?.SubCategory ?? [];
  return {
    category: list(categories, 'Name', 'Name'),
    subcategory: texts([subcategories].flat()),
    priority: texts(prioriries),
  };
}

function salesforceOptions(config: SalesforceConfig, values: Values): Options {
  const areas = config.categories?.find(({ value }) => value === values.category)?.areas;
  const area = areas?.find(({ value }) => value === values.maintenanceIssueLocation);
  return {
    category: list(config.categories, 'value', 'value'),
    maintenanceIssueLocation: list(areas, 'value', 'value'),
    problem: list(area?.problems, 'value', 'value'),
    bestTimesToPerform: texts(config.bestTimesToPerform),
  };
}

const resmanOptions = ({ categories, areas, priorities }: ResmanConfig): Options => ({
  category: list(categories, 'categoryId', 'name'),
  location: texts(areas),
  priority: texts(priorities),
});

function optionsOfSystem(choices: MaintenanceChoices | null, values: Values): Options {
  switch (choices?.system) {
    case 'realPage':
      return realPageOptions(choices.config, values);
    case 'entrata':
      return entrataOptions(choices.config, values);
    case 'yardi':
      return yardiOptions(choices.config, values);
    case 'salesforce':
      return salesforceOptions(choices.config, values);
    case 'resman':
      return resmanOptions(choices.config);
    default:
      return { category: texts(MAINTENANCE_REQUEST_TYPES) };
  }
}

/** The lists of the form's steps. Some follow what has been chosen before. */
export const getOptions = (choices: MaintenanceChoices | null, values: Values): Options => ({
  requestType: MAINTENANCE_MANAGEMENT_REQUEST_TYPES,
  covid: texts(['Yes', 'No']),
  flu: texts(['Yes', 'No']),
  ...optionsOfSystem(choices, values),
});

export const isChosen = ({ value }: Option, chosen: unknown) =>
  Array.isArray(chosen) ? chosen.includes(value) : isSame(value, chosen);
