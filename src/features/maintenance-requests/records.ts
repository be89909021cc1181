export type StoredOrTakenPicture = string | { uri: string; name: string };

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

export type MaintenanceAssignee = { id: number; user: { firstName: string; lastName: string } };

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
  buildingId: number | { id: number; name: string };
  clientId: number | MaintenanceClient;
  assignee: number | MaintenanceAssignee | null;
  unit: string;
  yardiPropertyId: string;

  /** The chosen wall-clock time, read as UTC. */
  scheduledDate: number | null;
  startRepairDate: number | null;
  completedDate: number | null;
  beforeRepairPhotos: StoredOrTakenPicture[];
  jobSummaryMessage: string;
  jobSummaryPhotos: StoredOrTakenPicture[];
  cancellationReason: string;

  photos: StoredOrTakenPicture[];
  attachments: { Id: string; url: string }[];
  comments: MaintenanceComment[];
}>;

/** The choices of the one property-management system in use. Each system fills fields of its own. */
export type MaintenanceIntegrationConfig = Record<string, unknown>;

/** The lists of the staff's work orders, one for each tab. */
export const MAINTENANCE_REQUEST_TYPE = {
  PENDING: 'maintenanceRequestsPending',
  SCHEDULED: 'maintenanceRequestsScheduled',
  COMPLETED: 'maintenanceRequestsCompleted',
} as const;
export type MaintenanceRequestType =
  (typeof MAINTENANCE_REQUEST_TYPE)[keyof typeof MAINTENANCE_REQUEST_TYPE];

/** What the staff filters its work orders by. */
export type MaintenanceFilter = {
  statuses: string[];
  /** Calendar days, "yyyy-MM-dd". */
  startDay?: string;
  endDay?: string;
  clients?: { id: number }[];
  assignees?: { id: number }[];
  buildingIds: number[];
  priority: string[];
  phases?: string[];
};
