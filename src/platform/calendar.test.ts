import { createEventInCalendarAsync } from 'expo-calendar/legacy';
import { Platform } from 'react-native';
import { calendar } from './calendar';

jest.mock('expo-calendar/legacy', () => ({
  createEventInCalendarAsync: jest.fn(async () => ({ action: 'done' })),
}));

test('the last day of a stay is in the calendar of an Android phone, too', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  const [startDate, endDate] = [12, 14].map((day) => new Date(2027, 0, day).toISOString());
  await calendar.addEntry({ title: 'Guest suite', notes: '', allDay: true, startDate, endDate });
  // It ends whole days with the midnight after them.
  expect(jest.mocked(createEventInCalendarAsync).mock.lastCall?.[0]).toMatchObject({
    startDate: '2027-01-12T00:00:00.000Z',
    endDate: '2027-01-15T00:00:00.000Z',
  });
});
