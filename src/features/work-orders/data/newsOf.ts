import { timeOf } from '@/core/time/zones';
import { nameOf } from '@/core/utils/text';
import { isClosed } from '@/features/maintenance-requests/data/constants';
import { formatVisit } from '@/features/maintenance-requests/data/dates';
import { assigneeOf, idOf } from '@/features/maintenance-requests/data/references';
import type { MaintenanceRequestRecord } from '@/features/maintenance-requests/records';

type Order = MaintenanceRequestRecord;

/** Lists may write a date otherwise than the order itself. */
const momentOf = (date?: number | string | null) => (date ? timeOf(date) : 0);

/**
 * Which step of the repair has been taken since the order was shown; empty if none has. It names
 * nobody: after a lost answer it may have been the person's own.
 */
export function newsOf(now: Order, shown: Order) {
  const isMoved = (field: 'scheduledDate' | 'startRepairDate') =>
    momentOf(now[field]) !== momentOf(shown[field]);
  const [hasVisit, hasStart] = [isMoved('scheduledDate'), isMoved('startRepairDate')];
  const person = assigneeOf(now);

  if (isClosed(now.status)) {
    return `This request has been ${now.status === 'Finished' ? 'finished' : 'canceled'} meanwhile.`;
  }
  if (person && person.id !== idOf(shown.assignee)) {
    return `This request has been assigned to ${nameOf(person.user)} meanwhile.`;
  }
  if (hasStart && now.startRepairDate) {
    return 'This repair has been started meanwhile.';
  }
  if (hasVisit && now.scheduledDate) {
    return `This visit has been scheduled for ${formatVisit(now.scheduledDate)} meanwhile.`;
  }
  const hasChanged = hasVisit || hasStart || (now.status ?? '') !== (shown.status ?? '');
  return hasChanged ? 'This request has been changed meanwhile.' : '';
}
