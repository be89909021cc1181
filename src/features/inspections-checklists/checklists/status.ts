import {
  COLOR_BLACK_200,
  COLOR_BLUE_500,
  COLOR_ORANGE_500,
  COLOR_RED_500,
} from '@/components/theme/tokens';
import { formatInZone } from '@/core/time/zones';
import type { AssignedChecklist, ChecklistStatus } from '../records';

const STARTABLE: ChecklistStatus[] = ['Not Started', 'Started', 'Past Due', 'Revision Requested'];

/** Whether there is still something for the resident to do. */
export const isStartable = (status: ChecklistStatus) => STARTABLE.includes(status);

/** What stands under a checklist's name. A task may have no date. */
export function statusLine({ status, dueDate }: AssignedChecklist, zone: string, now: number) {
  if (status === 'Revision Requested') return { text: status, color: COLOR_RED_500 };
  if (status === 'Pending Approval') return { text: status, color: COLOR_ORANGE_500 };
  if (status === 'Completed' || status === 'Approved') {
    return { text: 'Completed', color: COLOR_BLUE_500 };
  }
  if (!dueDate) return null;
  const date = formatInZone(dueDate, 'MMMM do, yyyy', zone);
  const dayOf = (moment: number) => formatInZone(moment, 'yyyy-MM-dd', zone);
  return dayOf(dueDate) >= dayOf(now)
    ? { text: `Due: ${date}`, color: COLOR_BLACK_200 }
    : { text: `Past Due Date - ${date}`, color: COLOR_RED_500 };
}
