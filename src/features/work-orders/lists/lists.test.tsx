import { act, screen } from '@testing-library/react-native';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { logout } from '@/core/session/actions';
import { store } from '@/shell/store';
import { leaveApp, openScreen } from '@/testing/openScreen';
import { press, see, type } from '@/testing/person';
import { startSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

const FILTER = '/api/v2/maintenance/filter';

let sandbox: ReturnType<typeof startSandbox>;
beforeEach(() => {
  sandbox = startSandbox();
});
afterEach(leaveApp);

const open = (person: string) => openScreen(person, SCREEN_NAMES.APP_MAINTENANCE);
const tab = (name: RegExp) => screen.findByRole('tab', { name });
const filter = () => store.getState().maintenanceRequestsFilter.filter;
const lastAsked = () =>
  sandbox.requests
    .filter(({ url }) => url.endsWith(FILTER))
    .at(-1)
    ?.json() as Promise<object>;

test('the tabs share one search; whoever signs in next begins without it', async () => {
  await open('shift');
  await type('Search by resident, apt #', 'okafor');
  await tab(/Pending \(1\)/);
  await press(/Scheduled/, 'tab');
  await see('The bedroom stays warm although the unit is on.');
  await act(() => store.dispatch(logout()));
  await act(() => signInAs('technician'));
  expect(store.getState().maintenanceRequestsFilter.search).toBe('');
});

test('a filter counts once it is applied; every way back leaves it as it was', async () => {
  await open('manager');
  await tab(/Pending \([1-9]/);
  const before = filter();
  const choose = async (criterion: string, choice: string) => {
    await press(criterion);
    await press(choice, 'checkbox');
    await press('Save');
  };
  await press('Filters');
  await choose('Select phase', 'cedar-north');
  await choose('Select building', 'Cedar Row');
  await press('Remove cedar-north');
  await press('Clear filter');
  await choose('Select status', 'Pending');
  // The phone's own way back.
  await act(NavigationService.goBack);
  expect(filter()).toEqual(before);

  await press('Filters');
  await choose('Select building', 'Cedar Row');
  await choose('Select priority', 'High');
  await press('Apply');
  await tab(/Pending \(1\)/);
  await see('Ants come in under the balcony door.');
  expect(await lastAsked()).toMatchObject({ buildingId: [7], priority: ['High'] });

  // Days later the list still says why it is short.
  await press('Clear All', 'link');
  expect(filter()).toEqual(before);
});

test('lists that lie open all day show the orders that come meanwhile', async () => {
  const every = jest.spyOn(globalThis, 'setInterval');
  await open('staff');
  await tab(/Pending \(37\)/);
  sandbox.world.maintenanceRequests.find(({ id }) => id === 901)!.status = 'Finished';
  await act(() =>
    every.mock.calls.filter(([, time]) => time === 5 * 60_000).forEach(([look]) => look()),
  );
  await tab(/Pending \(36\)/);
});
