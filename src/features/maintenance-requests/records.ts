import type { BuildingRecord } from '@/core/building/records';
import type { FormPhoto } from '@/core/utils/pictures';

/** The name of a stored file; or a picture of this device or of another system, at its address. */
export type MaintenancePicture = FormPhoto;

export type MaintenanceClient = {
  id: number;
  /** The account's id. */
  userId: number;
  firstName: string;
  lastName: string;
  avatar?: string | null;
  phone?: number | null;
  email?: string;
  apartment?: string;
  yardiPropertyId?: string;
};

type MaintenanceAssignee = {
  id: number;
  /** Null once the account has been deleted. */
  user?: { id?: number; firstName: string; lastName: string; avatar?: string | null } | null;
};

export type MaintenanceComment = {
  id: string | number;
  author: string;
  message: string;
  createdAt: number | string;
};

/** A resident's request; for the staff the same record is a work order. */
export type MaintenanceRequestRecord = { id: number } & Partial<{
  status: string;
  /** Not de-escalated by the staff yet. */
  emergency: boolean;
  priority: string;
  createdAt: number | string;
  /** "salesforce" for a service request of that system. */
  typeOfWorkOrder: string;

  category: string;
  subcategory: string;
  problem: string;
  issue: string;
  issueLocation: number;
  locationType: number;
  commonArea: string;
  location: string[] | string;
  maintenanceIssueLocation: string;
  description: string;
  briefDescription: string;
  shortDescription: string;
  entryNote: string;
  bestTimesToPerform: string;
  covid: string;
  flu: string;

  enterPermission: boolean;
  pets: boolean;
  clientTimeframePreference: string;

  /** An id, or the record itself when the server sends it along. */
  buildingId: number | Pick<BuildingRecord, 'id' | 'name'> | null;
  clientId: number | MaintenanceClient | null;
  assignee: number | MaintenanceAssignee | null;
  unit: string;
  yardiPropertyId: string;

  /** The chosen wall-clock time, read as UTC. */
  scheduledDate: number | null;
  startRepairDate: number | null;
  completedDate: number | null;
  /** The lists of older requests are `null` while they are empty. */
  beforeRepairPhotos: MaintenancePicture[] | null;
  jobSummaryMessage: string;
  jobSummaryPhotos: MaintenancePicture[] | null;
  cancellationReason: string;

  photos: MaintenancePicture[] | null;
  attachments: { Id: string; url: string }[] | null;
  comments: MaintenanceComment[] | null;
}>;

// What the pickers of residents, units and staff list

export type ListedResident = { id: number; firstName: string; lastName: string; unitNo: string };
export type ListedAssignee = { id: number; firstName: string; lastName: string };
/** A unit without a resident has no `clientId`. */
export type ResidentOrUnit = {
  /** Where it was found: whoever searches may be given another building before they file. */
  buildingId?: number;
  clientId?: number;
  clientName?: string;
  unit: string;
  entrataPropertyId?: string;
};

/** One of the phases that Yardi divides a building into. */
export type YardiPhase = { buildingId: number; yardiPropertyId: string };

// The choices that a property-management system offers

type EntrataEntry<Own = object> = { '@attributes': { Id: string; Name: string } & Own };

export type RealPageConfig = Partial<{
  categories: { data: { catID: string; catName: string }[] };
  problems: { data: { pcID: string; piID: string; piItemName: string }[] };
  issues: { data: { piID: string; psID: string; psDescription: string }[] };
  locations: { data: { codeName: string; codeDisplayName: string }[] };
  commonAreas: { data: { CommonAreaID: string; CommonAreaName: string }[] };
}>;

export type EntrataConfig = Partial<{
  categories: { data: EntrataEntry[] };
  problems: {
    data: (EntrataEntry<{ CategoryId: number }> & {
      locations?: { location: { '@attributes': { Id: string } }[] };
    })[];
  };
  locations: { data: EntrataEntry<{ Type: string }>[] };
  filterByCategory: boolean;
  filterByLocation: boolean;
}>;

export type YardiConfig = Partial<{
  categories: { Name: string; SubCategory?: string | string[] }[];
  /** The server spells it so. */
  prioriries: string[];
}>;

export type SalesforceConfig = Partial<{
  categories: {
    value: string;
    areas: { value: string; problems?: { value: string }[] }[];
  }[];
  bestTimesToPerform: string[];
}>;

export type ResmanConfig = Partial<{
  categories: { name: string; categoryId: string }[];
  locations: { id: string; name: string }[];
  areas: string[];
  priorities: string[];
}>;

type Configs = {
  realPage: RealPageConfig;
  entrata: EntrataConfig;
  yardi: YardiConfig;
  salesforce: SalesforceConfig;
  resman: ResmanConfig;
};

/** The property-management system that a request goes to. A new request names it by this field. */
export type MaintenanceIntegration = keyof Configs;
export type MaintenanceIntegrationConfig = Configs[MaintenanceIntegration];

/** A system with its choices: `choices.system === 'yardi'` tells the fields of `choices.config`. */
export type MaintenanceChoices = {
  [System in MaintenanceIntegration]: { system: System; config: Configs[System] };
}[MaintenanceIntegration];

declare module '@/core/requests/records' {
  interface Records {
    maintenance: true;
    maintenanceChoices: true;
    'maintenance/emergencies': true;
    'maintenance/notes': true;
    'maintenance/activity': true;
  }
}
