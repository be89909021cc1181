import type { MaintenanceRequestRecord } from '../records';

const timeOf = ({ createdAt }: MaintenanceRequestRecord) => new Date(createdAt ?? 0).getTime();

/** In which order a server gives requests is its own affair. */
export const newestFirst = (requests: MaintenanceRequestRecord[]) =>
  [...requests].sort((one, other) => timeOf(other) - timeOf(one));
