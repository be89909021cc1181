import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { query } from '@/core/links/paths';
import { SCREEN_NAMES } from '@/core/navigation';
import { leaveApp, openScreen } from '@/testing/openScreen';
import { press, see, type } from '@/testing/person';
import { startSandbox } from '@/testing/sandbox';
import {
  FITNESS_FILTER_DURATION_OPTIONS as DURATIONS,
  INITIAL_FILTERS,
  parseFitnessFiltersToCategoryParams,
} from './filters';

jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));

const [SHORT, MIDDLE, LONG] = DURATIONS;

test.each([
  ['nothing', '  ', {}, ''],
  ['a text', ' yoga ', {}, '?search=yoga'],
  ['a single focus', '', { focus: [{ label: 'Core', value: 'Core' }] }, '?focus[]=Core'],
  ['short classes', '', { duration: [SHORT] }, '?durationMin=0&durationMax=600'],
  ['two lengths', '', { duration: [MIDDLE, SHORT] }, '?durationMin=0&durationMax=1800'],
  ['no longest one', '', { duration: [SHORT, LONG] }, '?durationMin=0'],
])('%s is asked for as the server reads it', (_, search, filters, expected) => {
  const params = parseFitnessFiltersToCategoryParams(search, { ...INITIAL_FILTERS, ...filters });
  expect(decodeURIComponent(query(params))).toBe(expected);
});

afterEach(leaveApp);

test('a class is found by its title and by filters, and plays', async () => {
  const sandbox = startSandbox();
  sandbox.next({ path: '/api/fitness/categories', status: 500 });
  await openScreen('resident', SCREEN_NAMES.APP_FITNESS_HOME);
  await see('Error getting fitness categories');
  await press('Try again');
  sandbox.next({ path: '/api/fitness/categories/23', status: 500 });
  await press('View all of Yoga');
  await see('Error fetching classes');
  await press('Try again');
  await see('Category:');

  await press('Filters');
  await press(/^Focus/);
  await press('Core', 'checkbox');
  await press('Save');
  await press('Apply');
  await waitFor(() => expect(screen.getAllByText(/min$/)).toHaveLength(1));

  await type('Search by title', 'salutations');
  await see('No workouts found. Try a different search.');
  await press('Clear All', 'link');
  await press(/Sun Salutations/);
  await see('with Priya Raman');
  await press('Start Workout');
  const player = async () => (await screen.findAllByLabelText('Class video'))[1];
  const { source, ...rights } = (await player()).props;
  expect(rights).toMatchObject({
    allowsFullscreenVideo: true,
    allowsAirPlayForMediaPlayback: true,
  });

  // Meanwhile the class has loaded anew, with another address.
  await act(() => new Promise((resolve) => setTimeout(resolve, 100)));
  expect((await player()).props.source).toEqual(source);
  await fireEvent(await player(), 'httpError');
  expect((await player()).props.source).not.toEqual(source);
});
