import { problemOf, windowOf } from './checkinsFilters';
import { timePeriod } from './timePeriods';

const CHICAGO = 'America/Chicago';
const evening = {
  startDate: '2026-05-05',
  startTime: '22:30',
  endDate: '2026-05-06',
  endTime: '00:30',
};

test('goes by the building’s clock, to the end of the last minute', () => {
  const { from, to } = windowOf(evening, CHICAGO, '2026-05-06');
  expect(new Date(from).toISOString()).toBe('2026-05-06T03:30:00.000Z');
  expect(new Date(to).toISOString()).toBe('2026-05-06T05:30:59.999Z');
  expect(timePeriod(2, CHICAGO, to).from).toBe(from + 59_999);
});

test('finds whoever comes in later, until an end is chosen', () => {
  const { startDate, startTime } = evening;
  const endOf = (filters: object) =>
    new Date(
      windowOf({ startDate, startTime, ...filters }, CHICAGO, '2026-05-07').to,
    ).toISOString();
  expect(endOf({})).toBe('2026-05-08T04:59:59.999Z');
  expect(endOf({ endDate: startDate })).toBe('2026-05-06T04:59:59.999Z');
});

test('turns no day round', () => {
  expect(problemOf(evening, 'endTime')).toBe('');
  const oneDay = { ...evening, endDate: evening.startDate };
  expect(problemOf(oneDay, 'startTime')).toMatch(/^Start time cannot/);
  expect(problemOf({ ...oneDay, endTime: '22:30' }, 'endTime')).toBe('');
});
