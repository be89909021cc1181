/** As the server has it. It is only compared, and sent back as it came. */
export type Id = number | string;

/** The rooms and their items are the same for residents' checklists and the staff's inspections. */
export type RoomItem = {
  id: number;
  name: string;
  description?: string | null;
  isCheckedByUser: boolean;
  requirePhoto?: boolean;
  requireRating?: boolean;
  rating?: 'Poor' | 'Fair' | 'Good' | '' | null;
  questions?: { id: number; question: string; answer?: boolean | null }[];
  /** Stored file names, three at most. */
  images?: string[] | null;
  hasIssue?: boolean | null;
  notes?: string | null;
  revisionRequested?: boolean;
};

export type InspectionRoom = {
  id: number;
  name: string;
  isCheckedByUser: boolean;
  roomItems: RoomItem[];
  revisionRequested?: boolean;
};

export const ChecklistType = { Task: 'task', MoveIn: 'move-in', MoveOut: 'move-out' } as const;
export type ChecklistType = (typeof ChecklistType)[keyof typeof ChecklistType];

export type ChecklistStatus =
  | 'Not Started'
  | 'Started'
  | 'Past Due'
  | 'Revision Requested'
  | 'Pending Approval'
  | 'Completed'
  | 'Approved';

/** One field of a task's form. What `answers` holds depends on `inputType`. */
export type TaskInput = {
  id: number;
  inputType: string;
  taskLabel: string;
  isRequired: boolean;
  answers?: unknown[] | null;
  options?: string[];
  providersInfo?: {
    name: string;
    logo?: string | null;
    phoneNumber?: string;
    siteUrl?: string;
    description?: string;
  }[];
  textInfo?: string | null;
  formItems: TaskInput[];
  formMaxEntries?: number;
  formActionLabel?: string;
};

export type AssignedChecklist = {
  id: number;
  name: string;
  type: ChecklistType;
  status: ChecklistStatus;
  dueDate?: number | null;
  /** The page of a checklist that is carried out elsewhere. */
  publicGridUrl?: string | null;
  revisionRequestNote?: string | null;
  isGuided?: boolean;
  resident?: { apartment: string; street: string };
  rooms?: InspectionRoom[];
  signatures?: string;
  signatureRequired?: boolean;
  approvalRequired?: boolean;
  customButtonEnabled?: boolean;
  customButtonText?: string;
  customButtonUrl?: string;
  instructions?: string | null;
  attachment?: string | null;
  inputs?: TaskInput[];
};

export type InternalInspection = {
  id: number;
  name: string;
  /** "created", "in-progress", "due-today", "over-due" or "completed"; the server alone sets it. */
  status: string;
  date?: number | null;
  buildingId: number;
  building?: { id: number; name: string };
  locationType?: 'unit' | 'common-area' | 'other' | 'unit-types' | null;
  locationValue?: string | number | { label: string }[] | null;
  assignees?: { id: number; firstName: string; lastName: string }[];
  assigneeIds?: Id[];
  description?: string | null;
  attachments?: string[] | null;
  guided?: boolean;
  noteRequired?: boolean;
  photosRequired?: boolean;
  rooms?: InspectionRoom[];
};

/** As it comes alone. */
export type WholeInspection = InternalInspection & { rooms: InspectionRoom[] };

export type InspectionLocationType = NonNullable<InternalInspection['locationType']>;

export type InspectionTemplate = { id: number; name: string; buildingId: number };

export type InspectionFromTemplateRequest = {
  templateId: number;
  buildingId: number;
  locationType: InspectionLocationType;
  locationValue: string | string[];
  /** The phase, where the building has several. */
  propertyId?: string;
  assigneeIds: Id[];
  date: number;
  recurrenceType?: string;
  recurrenceEndDate?: number;
};

/** Somebody who can be assigned to an inspection. */
export type TeamMember = { user: { id: number; firstName: string; lastName: string } };

declare module '@/core/requests/records' {
  interface Records {
    checklists: true;
    inspections: true;
    inspectionTemplates: true;
    assignees: true;
    units: true;
    unitTypes: true;
  }
}
