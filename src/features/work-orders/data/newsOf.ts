import { isClosed } from '@/features/maintenance-requests/data/constants';
import { formatVisit } from '@/features/maintenance-requests/data/dates';
import { assigneeOf, idOf } from '@/features/maintenance-requests/data/references';
import type { MaintenanceRequestRecord } from '@/features/maintenance-requests/records';
import { nameOf } from '@/core/utils/text';

type Order = MaintenanceRequestRecord;

/**
 * Which step of the repair has been taken since the order was shown; empty if none has. It names
 * nobody: after a lost answer it may have been the person's own.
 */
export function newsOf(now: Order, shown: Order) {
  const isNew = (field: 'status' | 'scheduledDate' | 'startRepairDate') =>
    (now[field] ?? '') !== (shown[field] ?? '');
  const person = assigneeOf(now);

  if (isClosed(now.status)) {
    return `This request has been ${now.status === 'Finished' ? 'finished' : 'canceled'} meanwhile.`;
  }
  if (person && person.id !== idOf(shown.assignee)) {
    return `This request has been assigned to ${nameOf(person.user)} meanwhile.`;
  }
  if (isNew('startRepairDate') && now.startRepairDate) {
    return 'This repair has been started meanwhile.';
  }
  if (isNew('scheduledDate') && now.scheduledDate) {
    return `This visit has been scheduled for ${formatVisit(now.scheduledDate)} meanwhile.`;
  }
  const hasChanged = isNew('status') || isNew('scheduledDate') || isNew('startRepairDate');
  return hasChanged ? 'This request has been changed meanwhile.' : '';
}
