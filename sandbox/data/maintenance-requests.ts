import { inDays } from '../clock.ts';

const daysAgo = (days: number) => Date.parse(inDays(-days));

export type DemoMaintenanceRequest = {
  id: number;
  buildingId: number;
  /** The resident's client record. */
  clientId: number;
  emergency: boolean;
  [field: string]: unknown;
};

const request = (
  id: number,
  clientId: number,
  fields: Partial<DemoMaintenanceRequest>,
): DemoMaintenanceRequest => ({
  id,
  buildingId: 1,
  clientId,
  emergency: false,
  status: 'Pending',
  priority: 'Med',
  enterPermission: true,
  pets: false,
  photos: [],
  ...fields,
});

export const maintenanceRequests = (): DemoMaintenanceRequest[] => [
  request(901, 101, {
    category: 'Plumbing',
    description: 'The kitchen faucet drips, more at night than during the day.',
    createdAt: daysAgo(1),
  }),
  request(902, 101, {
    category: 'HVAC',
    description: 'The bedroom stays warm although the unit is on.',
    status: 'In Progress',
    priority: 'High',
    createdAt: daysAgo(4),
  }),
  request(903, 101, {
    category: 'Doors',
    description: 'The balcony door sticks.',
    status: 'Finished',
    createdAt: daysAgo(21),
    completedDate: daysAgo(18),
  }),
  request(904, 110, {
    category: 'Plumbing',
    description: 'Water comes through the bathroom ceiling.',
    priority: 'Emergency',
    emergency: true,
    createdAt: daysAgo(0),
  }),
];
