import type { EventRecord } from '@/features/reservations-events/records';
import { nextEvents, weekFrom } from './loadUpcomingEvents';

test.each([
  // In New York it is still the day before.
  ['2026-07-02T03:00Z', 'America/New_York', '2026-07-01T04:00Z', '2026-07-08T04:00Z'],
  // The clock goes forward within the week, which is an hour shorter then.
  ['2026-03-05T12:00Z', 'America/New_York', '2026-03-05T05:00Z', '2026-03-12T04:00Z'],
])('at %s the week in %s goes from %s to %s', (now, zone, start, end) => {
  expect(weekFrom(Date.parse(now), zone)).toEqual({
    start: Date.parse(start),
    end: Date.parse(end),
  });
});

test('ten classes of this morning hide neither the exhibition since last month nor tonight’s concert', () => {
  const event = (id: number, date: string, hours: number) =>
    ({ id, date: Date.parse(date), duration: hours * 60 }) as EventRecord;
  const classes = Array.from({ length: 10 }, (_, index) => event(index, '2026-07-02T08:00Z', 1));
  const concert = event(20, '2026-07-02T20:00Z', 2);
  const exhibition = event(30, '2026-06-11T10:00Z', 30 * 24);
  const yesterday = event(40, '2026-07-01T10:00Z', 2);
  const shown = nextEvents([...classes, concert], [exhibition, yesterday, concert], {
    today: Date.parse('2026-07-02T00:00Z'),
    now: Date.parse('2026-07-02T12:00Z'),
  });
  expect(shown.map(({ id }) => id)).toEqual([30, 20]);
});
