import { act, screen, waitFor } from '@testing-library/react-native';
import { NavigationService } from '@/core/navigation';
import { startDoors } from '@/testing/doors';
import { leaveApp, openScreen } from '@/testing/openScreen';
import { button, press, see, type } from '@/testing/person';
import { getKeylessAuthSessions, saveKeylessRefreshToken } from '../api';
import { loginCA } from './cloud';

let sandbox: ReturnType<typeof startDoors>;
beforeEach(() => {
  sandbox = startDoors();
});
afterEach(leaveApp);

const CLOUD = '/sandbox/thermostats';
const lastWrite = async () => {
  const isWrite = ({ method, url }: Request) => method === 'PUT' && url.includes(CLOUD);
  return sandbox.requests.findLast(isWrite)?.clone().json();
};

async function signIn(password = 'Welcome1') {
  // After a refusal the fields are emptied before anybody can type in them again.
  await waitFor(() => expect(screen.getByLabelText('Email')).toBeEnabled());
  await type('Email', 'Resident@Example.com');
  await type('Password', password);
  await press('Log in');
}

test('a resident signs in and sets a thermostat; what the cloud refuses returns', async () => {
  await openScreen('resident', 'SmartHome');
  await signIn('wrong');
  await see(/session has expired/);
  await signIn();
  await press(/^Living room/);
  await see('74°F');

  await press('Warmer');
  await press('Warmer');
  await see(/^73/);
  await waitFor(async () => expect(await lastWrite()).toEqual({ setpoint: 73 }));

  sandbox.next({ path: `${CLOUD}/units/unit-1/controls`, status: 500 });
  await press('Turn Off');
  await see('Something went wrong');
  await button('Turn Off');

  await press('Fan', 'radio');
  expect(await button('Warmer')).toBeDisabled();
  await waitFor(async () => expect(await lastWrite()).toEqual({ operationMode: 5 }));
});

test('a thermostat shows what it does after a lost answer, and a login that has ended can be renewed', async () => {
  await openScreen('resident', 'SmartHome');
  await signIn();
  await press(/^Living room/);
  const controls = `${CLOUD}/units/unit-1/controls`;
  sandbox.next({ path: controls, lose: true });
  await press('Turn Off');
  await waitFor(async () => expect(await lastWrite()).toEqual({ operationStatus: 2 }));
  await act(() => new Promise((resolve) => setTimeout(resolve, 100)));
  expect(screen.getByRole('button', { name: 'Turn On' })).toBeOnTheScreen();
  expect(screen.queryByText('Something went wrong')).toBeNull();

  sandbox.next({ path: CLOUD, status: 401, times: 9 });
  await press('Turn On');
  await see('Please login with your CoolAutomation Account');
});

test.each([
  ['is taken up by itself', {}, 'Login successful', 1],
  ['is taken up once the cloud answers', { lose: true }, 'Login successful', 1],
  ['is dropped when the cloud refuses it', { status: 401 }, /session has expired/, 0],
])('a kept account %s', async (_, trouble, message, left) => {
  await openScreen('resident', 'HOME_PAGE');
  await saveKeylessRefreshToken(
    'coolautomation',
    await loginCA('resident@example.com', 'Welcome1'),
  );
  if (Object.keys(trouble).length > 0) sandbox.next({ path: `${CLOUD}/units`, ...trouble });
  await act(() => NavigationService.navigate('SmartHome'));
  await see(message);
  await waitFor(async () => expect(await getKeylessAuthSessions()).toHaveLength(left));
});
