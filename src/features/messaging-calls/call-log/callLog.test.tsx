import { screen, waitFor } from '@testing-library/react-native';
import { endMessaging, startChats } from '@/testing/messaging';
import { openScreen } from '@/testing/openScreen';
import { press, see, type } from '@/testing/person';

afterEach(endMessaging);

const start = () => {
  const sandbox = startChats();
  /** What the list has asked for, without the server's address. */
  const asked = (path: string) =>
    sandbox.requests.flatMap(({ url }) => url.split(`/api/${path}`).slice(1));
  return { ...sandbox, asked };
};

test('the call log grows page by page and starts anew with each chip', async () => {
  const { next, asked } = start();
  await openScreen('staff', 'APP_RECENT_CALLS');
  await see('Amara Diallo');
  next({ path: '/api/twilio-voice', status: 500, message: 'The log is being written.' });
  await press('Load more');
  await waitFor(() => expect(asked('twilio-voice/recent-calls')).toHaveLength(2));
  // The rows are still there, and so is the way on.
  await see('Amara Diallo');
  await press('Load more');
  await press('Missed Calls');
  await press('Load more');
  expect(asked('twilio-voice/recent-calls')).toEqual([
    '?skip=0&limit=15',
    '?skip=15&limit=15',
    '?skip=15&limit=15',
    '?skip=0&limit=15&status=Unanswered%20Inbound',
    '?skip=15&limit=15&status=Unanswered%20Inbound',
  ]);
});

test('only people whom the building knows are called back', async () => {
  const { world } = start();
  const [known] = world.messaging.calls.list(1);
  const unknown = { createdAt: known.createdAt, displayStatus: 'Lost', clientPhone: 3125550199 };
  jest.spyOn(world.messaging.calls, 'list').mockReturnValue([unknown as typeof known, known]);
  await openScreen('staff', 'APP_RECENT_CALLS');
  await see('Unknown user');
  expect(screen.queryByRole('button', { name: /Unknown user/ })).toBeNull();
  await press(/Amara Diallo/);
  await see('How do you want to make this call?');
});

test('residents are found by their names', async () => {
  const { asked } = start();
  await openScreen('staff', 'APP_STAFF_RESIDENTS_LIST');
  await see('3125550101 | #1204 | Larkspur House');
  await type('Search by resident', 'Marg');
  await waitFor(() => expect(screen.queryByText('Maya Okafor')).toBeNull());
  await press('Clear search');
  await see('Maya Okafor');
  expect(asked('client/')).toEqual(['0/15/0/0', '0/15/0/0/Marg', '0/15/0/0']);
});
