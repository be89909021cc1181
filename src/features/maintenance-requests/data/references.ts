import { getTrimmedString, nameOf } from '@/core/utils/text';
import type { MaintenanceRequestRecord } from '../records';

/* Some fields of a request hold an id, or the record itself when the server sends it along. */

export const idOf = (reference?: number | { id: number } | null) =>
  typeof reference === 'object' ? reference?.id : reference;

export const residentOf = ({ clientId }: Pick<MaintenanceRequestRecord, 'clientId'>) =>
  typeof clientId === 'object' ? clientId : null;

/** Whose account has been deleted, is nobody's assignee. */
export function assigneeOf({ assignee }: Pick<MaintenanceRequestRecord, 'assignee'>) {
  if (!assignee || typeof assignee !== 'object' || !assignee.user) return null;
  return { id: assignee.id, user: assignee.user };
}

/** Whom or what a work order is for, as far as that fits on a card. */
export function getRequestObject(request: MaintenanceRequestRecord) {
  const resident = residentOf(request);
  const { unit, shortDescription, briefDescription } = request;
  return getTrimmedString(
    resident ? nameOf(resident) : unit || shortDescription || briefDescription,
  );
}
