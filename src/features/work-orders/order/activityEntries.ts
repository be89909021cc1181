import {
  COLOR_BLACK_200,
  COLOR_BLUE_400,
  COLOR_BLUE_500,
  COLOR_GREEN_600,
  COLOR_ORANGE_400,
} from '@/components/theme/tokens';
import { formatInZone } from '@/core/time/zones';
import { MaintenanceActivityVariant as Variant } from '@/features/maintenance-requests/data/constants';
import type { MaintenanceActivity } from '../records';

type Data = NonNullable<MaintenanceActivity['additionalData']>;

/** What the card of an entry says, from top to bottom. */
type Entry = {
  title: string;
  badge?: { text?: string; color: string };
  row?: { label: string; value?: string };
  text?: string;
  note?: string;
};

const newStatus = (text: string | undefined, color: string): Entry => ({
  title: 'New status',
  badge: { text, color },
});

const authorOf = ({ author }: Data) => `Author: ${author || ''}`;

/** A visit is stored as the building's own date and time, read as UTC. */
const visitOf = ({ newScheduledDate, oldScheduledDate }: Data) =>
  formatInZone(newScheduledDate || oldScheduledDate || '', 'MM/dd/yyyy, hh:mm a', 'UTC');

const ENTRIES: Partial<Record<string, (data: Data) => Entry>> = {
  [Variant.SUBMISSION]: () => ({ title: 'Submission' }),
  [Variant.STATUS_UPDATE]: (data) => newStatus(data.newStatus, COLOR_ORANGE_400),
  [Variant.STAFF_ASSIGNED]: (data) => ({
    ...newStatus('Assigned', COLOR_BLUE_400),
    row: { label: 'Assignee', value: data.newAssigneeName },
    note: authorOf(data),
  }),
  [Variant.SCHEDULED]: (data) => ({
    ...newStatus('Scheduled', COLOR_BLUE_500),
    row: { label: 'Scheduled', value: visitOf(data) },
  }),
  [Variant.REPAIR_START]: () => newStatus('Repair Started', COLOR_ORANGE_400),
  [Variant.COMPLETION]: () => newStatus('Completed', COLOR_GREEN_600),
  // The badge begins with a Cyrillic letter: that is how this text is known and looked for.
  [Variant.CANCELATION]: ({ cancellationReason }) => ({
    ...newStatus('\u0421anceled', COLOR_BLACK_200),
    note: cancellationReason && `Reason: ${cancellationReason}`,
  }),
  [Variant.NEW_INTERNAL_NOTE]: (data) => ({
    title: 'Notes',
    text: data.note,
    note: authorOf(data),
  }),
  [Variant.NEW_CHAT_MESSAGE]: (data) => ({
    title: 'Chat Message',
    text: 'message',
    note: authorOf(data),
  }),
};

/** Undefined for a kind that this version of the app doesn't know. */
export const getActivityByType = ({ variant, additionalData }: MaintenanceActivity) =>
  ENTRIES[variant]?.(additionalData ?? {});
