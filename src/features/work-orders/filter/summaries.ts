import { formatDay } from '@/core/time/days';
import { nameOf } from '@/core/utils/text';
import type { MaintenanceBuilding } from '@/features/maintenance-requests/data/buildings';
import type { MaintenanceFilter } from '../records';

/** A chip has room for the first choice, and tells how many others there are. */
const summaryOf = ([first = '', ...others]: (string | undefined)[] = []) =>
  others.length > 0 ? `${first} + ${others.length} others` : first;

const inShort = (day: string) => formatDay(day, 'MM/dd/yy');

/** What is chosen of each criterion; empty for nothing. */
export function summariesOf(filter: MaintenanceFilter, buildings: MaintenanceBuilding[]) {
  const { clients, assignees, statuses, buildingIds, priority, phases, startDay, endDay } = filter;
  const nameOfBuilding = (id: number) => buildings.find((one) => one.id === id)?.name;
  return {
    Resident: summaryOf(clients?.map(nameOf)),
    Assignee: summaryOf(assignees?.map(nameOf)),
    Date: startDay && endDay ? [startDay, endDay].map(inShort).join(' - ') : '',
    Status: summaryOf(statuses),
    // Whoever works for one building has nothing to choose.
    Building: buildings.length > 1 ? summaryOf(buildingIds.map(nameOfBuilding)) : '',
    Priority: summaryOf(priority),
    Phase: summaryOf(phases),
  };
}
