import { NavigationContainer } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { LayerHost } from '@/components/overlay/LayerHost';
import { hideMessage } from '@/core/flashMessage';
import { signIn } from '@/core/session/actions';
import { useAppSelector } from '@/core/store';
import { configureStore } from '@/core/store/configureStore';
import { button, press, see, type } from '@/testing/person';
import { startSandbox } from '@/testing/sandbox';
import { StaffMaintenanceRequestCard, StaffMaintenanceRequestPreviewCard } from '..';
import { selectStaffMaintenanceRequestsByType } from '../state/maintenanceRequestsFilter';
import { getStaffMaintenanceRequests } from '../state/workOrderLists';

afterEach(() => act(hideMessage));

async function open(name: string, Page: () => React.ReactNode) {
  const sandbox = startSandbox();
  const { store } = configureStore();
  await store.dispatch(signIn(`email=${name}%40example.com&password=Welcome1`));
  await store
    .dispatch(
      getStaffMaintenanceRequests({
        type: 'Pending',
        search: 'okafor',
        buildingId: [1],
        yardiPropertyObjects: [],
      }),
    )
    .catch(() => {});
  await render(
    <Provider store={store as never}>
      <LayerHost>
        <NavigationContainer>
          <Page />
        </NavigationContainer>
      </LayerHost>
    </Provider>,
  );
  return sandbox;
}

function List() {
  const [request] = useAppSelector(selectStaffMaintenanceRequestsByType('Pending'));
  return (
    <StaffMaintenanceRequestCard
      maintenanceRequest={request}
      onPress={jest.fn()}
      navigate={jest.fn()}
      onCreateOrJoinChat={jest.fn()}
    />
  );
}

test('a work order gets the person who was found by name, once the server agrees', async () => {
  const { next, requests } = await open('staff', List);
  next({ path: '/api/building/1/staff', status: 500, message: 'The list is gone.' });
  await press('Assign');
  await see('The list is gone.');
  await press('Try again');
  await type('Search by name, surname', 'RUTH a');
  expect(screen.queryByText('Luis Herrera')).toBeNull();

  next({ path: '/api/v2/maintenance/901', status: 422, message: 'Ruth is on leave.' });
  await press('Ruth Adeyemi');
  await see('Ruth is on leave.');
  await press('Close');
  await press('Assign');
  await press('Ruth Adeyemi');
  await see('Staff assigned successfully');
  expect(await screen.findByText('Ruth Adeyemi')).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: 'Assign' })).toBeNull();
  expect(await requests.at(-1)?.text()).not.toContain('scheduledDate');
});

const Preview = () => (
  <StaffMaintenanceRequestPreviewCard
    maintenanceRequest={{ id: 901, status: 'Pending', scheduledDate: Date.UTC(2024, 2, 6, 9, 30) }}
    onPress={jest.fn()}
  />
);

test('in a chat the staff can assign the work order, the resident only reads it', async () => {
  await open('resident', Preview);
  await press('Show more');
  await see('03/06/2024 09:30 AM');
  expect(screen.queryByRole('button', { name: 'Assign' })).toBeNull();
  await screen.unmount();

  await open('staff', Preview);
  await press('Show more');
  expect(await button('Assign')).toBeOnTheScreen();
});
