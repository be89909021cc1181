import type {
  ListedAssignee,
  ListedResident,
  MaintenancePicture,
  MaintenanceRequestRecord,
} from '@/features/maintenance-requests/records';

/** The fields of a work order that one step of its repair changes. */
export type WorkOrderUpdate = Partial<
  Omit<MaintenanceRequestRecord, 'id' | 'assignee'> & { assignee: number }
>;

/** By the day of the month; the first place stays empty. `time` is a minute of the day. */
export type StaffMonthAvailability = { time: number; isAvailable: boolean }[][];

export type MaintenanceNote = {
  id: number;
  note: string;
  photos: MaintenancePicture[];
  author: string;
  updatedAt: string;
};

export type MaintenanceActivity = {
  id: number;
  /** The work order. */
  maintenanceid: number;
  variant: string;
  createdAt: string;
  additionalData?: Partial<{
    author: string;
    note: string;
    cancellationReason: string;
    newAssigneeName: string;
    newScheduledDate: number;
    oldScheduledDate: number;
    newStatus: string;
  }> | null;
};

// The staff's lists of work orders

/** One for each tab. */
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
  clients?: ListedResident[];
  assignees?: ListedAssignee[];
  buildingIds: number[];
  /** As shown: "Medium", not "Med". */
  priority: string[];
  phases?: string[];
};

/** What each part of an open work order is given. */
export type WorkOrderProps = { maintenanceRequest: MaintenanceRequestRecord };
