/** In the order in which the staff chooses among them. */
export const MAINTENANCE_REQUEST_STATUS_TYPES = [
  'In Progress',
  'On Hold',
  'Canceled',
  'Finished',
  'Pending',
];

/** What a resident reads in place of a request that is over; empty while it isn't. */
export function getClosedText(status?: string) {
  if (status === 'Canceled') return 'This request has been cancelled';
  return status === 'Finished' ? 'This request has been finished' : '';
}

/** Nothing in the app opens it again. */
export const isClosed = (status?: string) => getClosedText(status) !== '';

/** The server stores the value; people read the text. */
export const MAINTENANCE_REQUEST_PRIORITY_DICT = [
  { id: 0, text: 'Emergency', value: 'Emergency' },
  { id: 1, text: 'Critical', value: 'Critical' },
  { id: 2, text: 'High', value: 'High' },
  { id: 3, text: 'Medium', value: 'Med' },
  { id: 4, text: 'Low', value: 'Low' },
  { id: 5, text: 'Routine', value: 'Routine' },
];

export const MAINTENANCE_REQUEST_PRIORITY_TYPES = MAINTENANCE_REQUEST_PRIORITY_DICT.map(
  ({ text }) => text,
);

/** Property-management systems have priorities of their own, which show as they are. */
export const getPriorityText = (priority?: string) =>
  MAINTENANCE_REQUEST_PRIORITY_DICT.find(({ value }) => value === priority)?.text ||
  priority ||
  '-';

export const getPriorityValue = (priority: string) =>
  MAINTENANCE_REQUEST_PRIORITY_DICT.find(({ text }) => text === priority)?.value ?? priority;

/** The categories where no property-management system names its own. */
export const MAINTENANCE_REQUEST_TYPES = [
  'Plumbing',
  'Lighting',
  'Windows',
  'HVAC',
  'Doors',
  'Floors',
  'Appliances',
  'Other',
];

/** Read in both directions. */
export const MaintenanceRequestLocationType = {
  unit: 1,
  commonArea: 4,
  1: 'unit',
  4: 'commonArea',
} as const;

const UNIT_OR_COMMON_AREA = [
  { value: MaintenanceRequestLocationType.unit, label: 'Unit' },
  { value: MaintenanceRequestLocationType.commonArea, label: 'Common Area' },
];
export const MAINTENANCE_MANAGEMENT_REQUEST_TYPES = UNIT_OR_COMMON_AREA;
export const MAINTENANCE_REQUEST_REALPAGE_LOCATION_TYPES = UNIT_OR_COMMON_AREA;
export const MAINTENANCE_REQUEST_ENTRATA_LOCATION_TYPES = [
  { value: 1, label: 'Unit' },
  { value: 2, label: 'Property' },
];

/** The kinds of entry in a work order's history. */
export const MaintenanceActivityVariant = {
  SUBMISSION: 'submission',
  COMPLETION: 'completion',
  STATUS_UPDATE: 'status_update',
  STAFF_ASSIGNED: 'staff_assigned',
  SCHEDULED: 'scheduled',
  REPAIR_START: 'repair_start',
  NEW_INTERNAL_NOTE: 'new_internal_note',
  CANCELATION: 'cancelation',
  NEW_CHAT_MESSAGE: 'new_chat_message',
} as const;

/** When a resident who gives no permission to enter lets the staff in. It ends at a minute of the day. */
export const timeframeOptions = [
  { value: 'morning', label: '9:00AM - 11:30AM ', end: 690 },
  { value: 'midday', label: '12:00PM - 3:30PM ', end: 930 },
  { value: 'afternoon', label: '4:00PM - 7:30PM ', end: 1170 },
];

/** When the visit begins, as a minute of the day. */
export const timeframeTimestampOptions: Partial<Record<string, string>> = {
  morning: '540',
  midday: '720',
  afternoon: '960',
};

export const getTimeframeLabel = (timeframe?: string) =>
  timeframeOptions.find(({ value }) => value === timeframe)?.label ?? timeframe;
