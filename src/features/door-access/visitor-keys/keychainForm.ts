import { format } from 'date-fns/format';
import { isSameDay } from 'date-fns/isSameDay';
import type { Schema } from '@/core/forms/schema';
import { serverNow } from '@/core/time/clock';
import { formatInZone, fromZone, toZone } from '@/core/time/zones';
import type { KeychainPreset } from '../vendors/butterflymx/api';

export const WEEKDAYS = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'];

export const KEYCHAIN_DRAFT = 'new visitor key';

/** A draft brings it back as a text. */
export type Picked = Date | string;
const dateOf = (picked?: Picked) => (picked ? new Date(picked) : undefined);

/** Dates and times are picked one by one, and all mean the clock of the building. */
export type KeychainValues = {
  preset: KeychainPreset;
  name: string;
  doorIds: string[];
  weekdays: string[];
  startDate?: Picked;
  startTime?: Picked;
  endDate?: Picked;
  endTime?: Picked;
};
export type Moment = 'startDate' | 'startTime' | 'endDate' | 'endTime';

export const EMPTY_KEYCHAIN: KeychainValues = {
  preset: 'custom',
  name: '',
  doorIds: [],
  weekdays: [],
  startDate: undefined,
  startTime: undefined,
  endDate: undefined,
  endTime: undefined,
};

const NEEDED: Record<KeychainPreset, Moment[]> = {
  custom: ['startDate', 'startTime', 'endDate', 'endTime'],
  recurring: ['startTime', 'endTime', 'endDate'],
  one_time: ['endDate'],
};

export const isComplete = (values: KeychainValues) =>
  values.name !== '' &&
  values.doorIds.length > 0 &&
  NEEDED[values.preset].every((moment) => values[moment]) &&
  (values.preset !== 'recurring' || values.weekdays.length > 0);

/** A key may open doors overnight, unless it begins and ends on the same day. */
const isWithinOneDay = ({ preset, startDate, endDate }: KeychainValues) =>
  preset === 'recurring' || Boolean(startDate && endDate && isSameDay(startDate, endDate));

const clock = (time: Picked) => format(time, 'HH:mm');
/** Of any day. */
const LAST_SECOND = new Date(2000, 0, 1, 23, 59, 59);

/** The choices that fit what is chosen already. */
export function boundsOf(moment: Moment, values: KeychainValues, zone: string) {
  const [startDate, startTime, endDate, endTime] = [
    values.startDate,
    values.startTime,
    values.endDate,
    values.endTime,
  ].map(dateOf);
  const today = new Date(clockIn(zone).setHours(0, 0, 0, 0));
  if (moment === 'startDate') return { minimumDate: today, maximumDate: endDate };
  if (moment === 'endDate') {
    const start = values.preset === 'custom' ? startDate : undefined;
    return { minimumDate: start ?? today };
  }
  if (!isWithinOneDay(values)) return {};
  return moment === 'startTime' ? { maximumDate: endTime } : { minimumDate: startTime };
}

/** What the building's clock shows now. */
export const clockIn = (zone: string) => toZone(serverNow(), zone);

/** A day and a time, put together. */
function merge(date?: Picked, picked?: Picked) {
  const [moment, time] = [dateOf(date), dateOf(picked)];
  if (!moment || !time) return undefined;
  moment.setHours(time.getHours(), time.getMinutes(), time.getSeconds(), 0);
  return moment;
}

/** What is changed later, like the preset, can turn start and end round. */
function endsTooEarly({ preset, startDate, startTime, endDate, endTime }: KeychainValues) {
  if (preset === 'one_time' || !startTime || !endTime) return false;
  if (preset === 'recurring') return clock(endTime) <= clock(startTime);
  return Number(merge(endDate, endTime)) <= Number(merge(startDate, startTime));
}

/** Nobody stands before a closed door with a key that is over when it is made. */
function isOver({ preset, endDate, endTime }: KeychainValues, zone: string) {
  const end = merge(endDate, preset === 'one_time' ? LAST_SECOND : endTime);
  return Boolean(end && end <= clockIn(zone));
}

export const keychainSchema = (zone: string): Schema<KeychainValues> => ({
  endTime: [
    (_, values) => endsTooEarly(values) && 'The key must end after it begins',
    (_, values) => isOver(values, zone) && 'The key must end in the future',
  ],
});

const MOMENT = "yyyy-MM-dd'T'HH:mm:ssXXX";

/** A day and a time by the building's clock. */
export function getMergedDate(date: Picked | undefined, time: Picked | undefined, zone: string) {
  const moment = merge(date, time);
  return moment ? formatInZone(fromZone(moment, zone), MOMENT, zone) : '';
}

/** What the intercom is told of the key. */
export function attributesOf(values: KeychainValues, zone: string) {
  const { preset, name, weekdays, startDate, startTime, endDate, endTime } = values;
  const shared = { name, recipients: [] };
  if (preset === 'custom') {
    return {
      ...shared,
      starts_at: getMergedDate(startDate, startTime, zone),
      ends_at: getMergedDate(endDate, endTime, zone),
    };
  }
  if (preset === 'recurring') {
    return {
      ...shared,
      start_date: format(clockIn(zone), 'yyyy-MM-dd'),
      end_date: endDate && format(endDate, 'yyyy-MM-dd'),
      time_from: startTime && clock(startTime),
      time_to: endTime && clock(endTime),
      weekdays: weekdays.map((day) => day.toLowerCase()),
    };
  }
  return {
    ...shared,
    starts_at: formatInZone(serverNow(), MOMENT, zone),
    ends_at: getMergedDate(endDate, LAST_SECOND, zone),
  };
}
