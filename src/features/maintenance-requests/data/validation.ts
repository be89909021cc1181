import type { Rule, Schema } from '@/core/forms/schema';
import type {
  ListedAssignee,
  MaintenanceIntegration,
  MaintenancePicture,
  ResidentOrUnit,
} from '../records';
import { MaintenanceRequestLocationType } from './constants';

/** The values of the request form. What is chosen for a system goes by that system's own ids. */
export type MaintenanceRequestValues = {
  buildingId: number | null;
  requestType: number;
  locationType: number | '';
  commonArea: string;
  category: string;
  subcategory: string;
  priority: string;
  problem: string;
  issue: string;
  issueLocation: string | number;
  maintenanceIssueLocation: string;
  location: string[];
  description: string;
  briefDescription: string;
  entryNote: string;
  bestTimesToPerform: string;
  covid: string;
  flu: string;
  pets: boolean;
  enterPermission: boolean;
  clientTimeframePreference: string | null;
  images: MaintenancePicture[];
  /** What staff and managers choose besides: the phase, whom it is for and who does it. */
  yardiPropertyId: string | null;
  simpleResident: ResidentOrUnit | null;
  simpleAssigneeUser: ListedAssignee | null;
};

const isEmpty = (value: unknown) => value === undefined || value === null || value === '';

/** A number will do, too. */
const text =
  (message = 'Required'): Rule<unknown> =>
  (value) =>
    isEmpty(value) && message;

/** So will a text of digits. */
const number =
  (message = 'Required'): Rule<unknown> =>
  (value) =>
    (isEmpty(value) || Number.isNaN(Number(value))) && message;

const upTo255: Rule<string> = (value) =>
  (value ?? '').length > 255 && 'Max length of description is 255 characters';

type LocationType = Pick<MaintenanceRequestValues, 'locationType'>;
const ifCommonArea: Rule<unknown, LocationType> = (value, { locationType }) =>
  locationType === MaintenanceRequestLocationType.commonArea && isEmpty(value) && 'Required';

export const maintenanceRequestValidation = {
  category: [text()],
  building: [text()],
  clientObject: [text('Client object is required')],
  yardiPropertyId: [text()],
  status: [text()],
  description: [text(), upTo255],
};

export const maintenanceRequestValidationAdvanced = {
  locationType: [number()],
  commonArea: [ifCommonArea],
  location: [(areas: string[]) => areas.length === 0 && 'Required'],
  requiredString: [text()],
  priority: [text()],
  problem: [text()],
  issue: [text()],
  issueLocation: [number()],
  entryNote: [text(), upTo255],
  simpleResident: [(chosen: ResidentOrUnit | null) => isEmpty(chosen?.unit) && 'Required'],
};

const { category, description } = maintenanceRequestValidation;
const { requiredString, ...advanced } = maintenanceRequestValidationAdvanced;
type RequestSchema = Schema<MaintenanceRequestValues>;

export const validationSchema: RequestSchema = { category, description };

export const validationSchemaRealPage: RequestSchema = {
  locationType: advanced.locationType,
  commonArea: advanced.commonArea,
  category,
  problem: advanced.problem,
  issue: advanced.issue,
  issueLocation: advanced.issueLocation,
  description,
};

export const validationSchemaEntrata: RequestSchema = {
  problem: advanced.problem,
  issueLocation: [
    number('Issue location is required'),
    (location) => Number(location) === 0 && 'Issue location cannot be 0',
  ],
  description,
  entryNote: advanced.entryNote,
};

export const validationSchemaYardi: RequestSchema = {
  category,
  priority: advanced.priority,
  briefDescription: description,
  description,
  entryNote: advanced.entryNote,
};

/** Only there a category of this name asks for more. */
export const isHeatingOrCooling = (chosen: unknown) => chosen === 'Heating/Cooling';

export const validationSchemaSalesforce: RequestSchema = {
  briefDescription: requiredString,
  description: requiredString,
  category: requiredString,
  maintenanceIssueLocation: requiredString,
  problem: [
    (problem, values) => isHeatingOrCooling(values.category) && isEmpty(problem) && 'Required',
  ],
  covid: requiredString,
};

export const validationSchemaResman: RequestSchema = {
  category,
  priority: advanced.priority,
  description,
  location: advanced.location,
};

const SCHEMAS: Record<MaintenanceIntegration, RequestSchema> = {
  realPage: validationSchemaRealPage,
  entrata: validationSchemaEntrata,
  yardi: validationSchemaYardi,
  salesforce: validationSchemaSalesforce,
  resman: validationSchemaResman,
};

/** What a request to the system, or a plain one, must hold. */
export const getValidationSchema = (system?: MaintenanceIntegration | null) =>
  system ? SCHEMAS[system] : validationSchema;
