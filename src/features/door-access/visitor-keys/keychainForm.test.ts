import { setDate } from '@/testing/setDate';
import {
  attributesOf,
  boundsOf,
  EMPTY_KEYCHAIN,
  isComplete,
  keychainSchema,
  type KeychainValues,
} from './keychainForm';

const evening = new Date(2024, 2, 5, 22, 0);
const morning = new Date(2024, 2, 5, 6, 0);
const values: KeychainValues = {
  ...EMPTY_KEYCHAIN,
  name: 'Anna',
  doorIds: ['1'],
  weekdays: ['Wed', 'Mon'],
  startDate: new Date(2024, 2, 9),
  startTime: evening,
  endDate: new Date(2024, 2, 10),
  endTime: morning,
};

beforeEach(() => setDate('2024-03-05T12:00:00Z'));
afterEach(() => void jest.useRealTimers());

test('each preset tells the intercom what it needs, and nothing of the others', () => {
  const shared = { name: 'Anna', recipients: [] };
  // What is picked is the building's time, wherever the phone is. Its clocks change on the tenth.
  expect(attributesOf(values, 'America/Chicago')).toEqual({
    ...shared,
    starts_at: '2024-03-09T22:00:00-06:00',
    ends_at: '2024-03-10T06:00:00-05:00',
  });
  const draft = JSON.parse(JSON.stringify(values));
  expect(attributesOf(draft, 'America/Chicago')).toEqual(attributesOf(values, 'America/Chicago'));
  expect(attributesOf({ ...draft, preset: 'recurring' }, 'America/Chicago')).toEqual({
    ...shared,
    start_date: '2024-03-05',
    end_date: '2024-03-10',
    time_from: '22:00',
    time_to: '06:00',
    weekdays: ['wed', 'mon'],
  });
  expect(attributesOf({ ...values, preset: 'one_time' }, 'America/Chicago')).toEqual({
    ...shared,
    starts_at: '2024-03-05T06:00:00-06:00',
    ends_at: '2024-03-10T23:59:59-05:00',
  });
});

test.each<[string, Partial<KeychainValues>, boolean]>([
  ['overnight', {}, true],
  ['on an earlier day', { endDate: new Date(2024, 2, 1) }, false],
  ['within one day', { endDate: values.startDate }, false],
  ['at the moment at which it begins', { endDate: values.startDate, endTime: evening }, false],
  ['on several weekdays', { preset: 'recurring' }, false],
  ['once', { preset: 'one_time' }, true],
])('a key that ends earlier by the clock than it begins: %s', (_, changes, isRight) => {
  const [rule] = keychainSchema('UTC').endTime as ((...given: unknown[]) => unknown)[];
  const changed = { ...values, ...changes };
  expect(Boolean(rule(changed.endTime, changed))).toBe(!isRight);
});

test.each([
  ['06:30', true],
  ['05:59', false],
])('at six in Chicago a key until %s can be made: %s', (time, isRight) => {
  const [, rule] = keychainSchema('America/Chicago').endTime as ((
    ...given: unknown[]
  ) => unknown)[];
  const day = new Date(2024, 2, 5);
  const endTime = new Date(`2024-03-05T${time}`);
  const changed = { ...values, startDate: day, endDate: day, endTime };
  expect(Boolean(rule(endTime, changed))).toBe(!isRight);
});

test('times limit each other only within one day', () => {
  const sameDay = { ...values, endDate: values.startDate };
  expect(boundsOf('endTime', values, 'UTC')).toEqual({});
  expect(boundsOf('startTime', sameDay, 'UTC')).toEqual({ maximumDate: morning });
  expect(boundsOf('endTime', sameDay, 'UTC')).toEqual({ minimumDate: evening });
  expect(boundsOf('endTime', { ...values, preset: 'recurring' }, 'UTC')).toEqual({
    minimumDate: evening,
  });
});

test.each<[Partial<KeychainValues>, boolean]>([
  [{}, true],
  [{ name: '' }, false],
  [{ doorIds: [] }, false],
  [{ startDate: undefined }, false],
  [{ preset: 'recurring', startDate: undefined }, true],
  [{ preset: 'recurring', weekdays: [] }, false],
  [{ preset: 'one_time', startTime: undefined, endTime: undefined, weekdays: [] }, true],
  [{ preset: 'one_time', endDate: undefined }, false],
])('with %j the key can be made: %s', (changes, expected) => {
  expect(isComplete({ ...values, ...changes })).toBe(expected);
});
