import { upcomingWeek } from './loadUpcomingEvents';

test.each([
  // In New York it is still the day before.
  ['2026-07-02T03:00Z', 'America/New_York', '2026-07-01T04:00Z', '2026-07-08T04:00Z'],
  // The clock goes forward within the week, which is an hour shorter then.
  ['2026-03-05T12:00Z', 'America/New_York', '2026-03-05T05:00Z', '2026-03-12T04:00Z'],
])('at %s the week of %s goes from %s to %s', (now, zone, start, end) => {
  expect(upcomingWeek(Date.parse(now), zone)).toEqual({
    start: Date.parse(start),
    end: Date.parse(end),
  });
});
