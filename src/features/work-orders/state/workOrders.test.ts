import { signIn } from '@/core/session/actions';
import { configureStore } from '@/core/store/configureStore';
import { getMaintenanceRequest } from '@/features/maintenance-requests/api';
import { startSandbox } from '@/testing/sandbox';
import { getMaintenanceRequestActivity } from '../api';
import {
  selectMaintenanceRequestsData,
  selectStaffMaintenanceRequests,
  updateFilterProperties,
} from './maintenanceRequestsFilter';
import { getStaffMaintenanceRequests, type StaffMaintenanceListQuery } from './workOrderLists';
import {
  deescalateMaintenanceRequest,
  updateAssigneeStaffMaintenanceRequest,
  updateStaffMaintenanceRequest,
} from './workOrders';

const PENDING: StaffMaintenanceListQuery = {
  type: 'Pending',
  buildingId: [1],
  yardiPropertyObjects: [],
};
const SCHEDULED = { ...PENDING, type: 'Scheduled' } as const;

async function staffWorks(name = 'staff') {
  const sandbox = startSandbox();
  const { store } = configureStore();
  await store.dispatch(signIn(`email=${name}%40example.com&password=Welcome1`));
  const load = (query: Partial<StaffMaintenanceListQuery>) =>
    store.dispatch(getStaffMaintenanceRequests({ ...PENDING, ...query }));
  const idsIn = (tab: string) =>
    selectStaffMaintenanceRequests(store.getState())(tab).map(({ id }) => id);
  return {
    ...sandbox,
    store,
    load,
    idsIn,
    slice: () => selectMaintenanceRequestsData(store.getState()),
  };
}

test('later pages continue a list, the first one takes its place', async () => {
  const { world, load, idsIn, slice } = await staffWorks();
  expect(await load({})).toHaveLength(15);
  expect(await load({ skip: 15 })).toHaveLength(15);
  const pending = slice().pendingCount ?? 0;
  expect(await load({ skip: 30 })).toHaveLength(pending - 30);
  expect(new Set(idsIn('Pending')).size).toBe(pending);

  const [gone] = idsIn('Pending');
  Object.assign(
    world.maintenanceRequests.find(({ id }) => id === gone)!,
    { status: 'Finished' },
  );
  await load({});
  expect(idsIn('Pending')).toHaveLength(15);
  expect(idsIn('Pending')).not.toContain(gone);
  expect(slice().pendingCount).toBe(pending - 1);
});

test('the server is asked in its own terms', async () => {
  const { store, load, requests } = await staffWorks('manager');
  const filter = {
    startDay: '2024-03-01',
    endDay: '2024-03-01',
    priority: ['Medium', 'Emergency'],
    buildingIds: [7],
    phases: ['cedar-north', 'elsewhere'],
    assignees: [{ id: 102, firstName: 'Luis', lastName: 'Herrera' }],
  };
  store.dispatch(updateFilterProperties(filter));
  const yardiPropertyObjects = [{ buildingId: 7, yardiPropertyId: 'cedar-north' }];
  await load({ buildingId: [1, 7], yardiPropertyObjects });
  expect(await requests.at(-1)?.json()).toEqual({
    type: 'pending',
    skip: 0,
    limit: 15,
    search: '',
    buildingId: [7],
    yardiPropertyId: ['cedar-north'],
    priority: ['Med', 'Emergency'],
    status: [],
    dateFrom: 1709251200000,
    dateTo: 1709337599999,
    assigneeId: [102],
  });
});

test('a repair from its assignment to its end, and back when somebody else takes over', async () => {
  const { store, load, idsIn } = await staffWorks();
  const change = (data: object) => store.dispatch(updateStaffMaintenanceRequest(901, data));
  const assign = (assignee: number, changes = {}) =>
    store.dispatch(updateAssigneeStaffMaintenanceRequest(901, { assignee, ...changes }));
  await load({});
  await assign(102, { status: 'Pending' });
  const held = selectStaffMaintenanceRequests(store.getState())('Pending');
  const user = expect.objectContaining({ firstName: 'Luis' });
  expect(held.find(({ id }) => id === 901)?.assignee).toEqual({ id: 102, user });

  const scheduledDate = Date.UTC(2030, 4, 15, 6, 30);
  const fresh = { status: 'In Progress', startRepairDate: null, beforeRepairPhotos: [] };
  await change({ scheduledDate, ...fresh });
  expect(idsIn('Pending')).toEqual([]);
  await Promise.all([load({}), load(SCHEDULED)]);
  expect(idsIn('Scheduled')).toContain(901);

  await assign(111, { status: 'In Progress', scheduledDate: null });
  await load({});
  expect(idsIn('Pending')).toContain(901);

  await change({ scheduledDate, ...fresh });
  const photo = { uri: 'file:///1.jpg', path: '/1.jpg', name: '1.jpg', size: 9 };
  await change({ startRepairDate: Date.now(), beforeRepairPhotos: [photo, 'faucet.jpg'] });
  const done = { status: 'Finished', jobSummaryMessage: 'Done', jobSummaryPhotos: [] };
  await change({ completedDate: Date.now(), ...done });
  await expect(change(done)).rejects.toThrow('This request is Finished already.');

  const { data: request } = await getMaintenanceRequest(901);
  expect(request).toMatchObject({ scheduledDate, ...done });
  expect(request.beforeRepairPhotos).toEqual([expect.stringMatching(/1\.jpg$/), 'faucet.jpg']);
  const { data: activity } = await getMaintenanceRequestActivity(901);
  expect(activity.map(({ variant }) => variant)).toEqual([
    'completion',
    'repair_start',
    'scheduled',
    'staff_assigned',
    'scheduled',
    'staff_assigned',
    'submission',
  ]);
});

test('an emergency that a colleague has ended counts as ended', async () => {
  const { world, store } = await staffWorks();
  const order = world.maintenanceRequests.find(({ emergency }) => emergency)!;
  await store.dispatch(deescalateMaintenanceRequest(order.id));
  await store.dispatch(deescalateMaintenanceRequest(order.id));
  expect(order.emergency).toBe(false);
});
