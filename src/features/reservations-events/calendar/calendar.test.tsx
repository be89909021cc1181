import { act, screen } from '@testing-library/react-native';
import { addMonths } from 'date-fns/addMonths';
import { FlatList } from 'react-native';
import { SCREEN_NAMES } from '@/core/navigation';
import { http } from '@/platform/http';
import { store } from '@/shell/store';
import { leaveApp, openScreen } from '@/testing/openScreen';
import { press, see } from '@/testing/person';
import { startSandbox } from '@/testing/sandbox';
import type { EventRecord } from '../records';
import { monthNameOf, setDisplayedMonth, setMonthName } from '../state/events';

beforeEach(() => void startSandbox());
afterEach(leaveApp);

/** So many classes two days ago that they fill the first page. */
function addPastClasses() {
  const { send } = http;
  http.send = async (request) => {
    const url = new URL(request.url);
    const skip = Number(url.searchParams.get('skip'));
    const limit = Number(url.searchParams.get('limit'));
    if (!url.pathname.startsWith('/api/training/') || !limit) return send(request);
    url.search = '';
    const answer = await send({ ...request, url: String(url) });
    const events: EventRecord[] = JSON.parse(answer.text);
    const date = Date.now() - 48 * 60 * 60_000;
    const past = Array.from({ length: 60 }, (_, index) => ({
      ...events[0],
      id: 9000 + index,
      name: `Class ${index}`,
      date: date + index,
      duration: 30,
    }));
    const all = [...past, ...events].sort((one, next) => one.date - next.date);
    return { ...answer, text: JSON.stringify(all.slice(skip, skip + limit)) };
  };
}

test('a trainer begins with today, and finds the classes of the last days above', async () => {
  addPastClasses();
  await openScreen('trainer', SCREEN_NAMES.APP_CALENDAR);
  await see('Open house for friends and family');
  expect(screen.queryByText('Class 59')).toBeNull();
  await press('Earlier events');
  await see('Class 59');
  // Whoever chooses the present month is back at today.
  await act(() => store.dispatch(setMonthName(Date.now())));
  expect(screen.queryByText('Class 59')).toBeNull();
});

test('the title leads back to the month with which the list begins', async () => {
  const scroll = jest.spyOn(FlatList.prototype, 'scrollToOffset');
  await openScreen('resident', SCREEN_NAMES.APP_CALENDAR);
  const month = monthNameOf(Date.now());
  await see('Open house for friends and family');
  // As after scrolling.
  await act(() => store.dispatch(setDisplayedMonth(addMonths(Date.now(), 1).getTime())));
  scroll.mockClear();
  await press(monthNameOf(addMonths(Date.now(), 1).getTime()));
  await press(new RegExp(`^${month}`));
  expect(scroll).toHaveBeenCalledWith({ offset: 0 });
});
