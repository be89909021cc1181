import { format } from 'date-fns/format';
import { formatDay } from '@/core/time/days';
import { nameOf } from '@/core/utils/text';
import type { InternalInspection } from '../records';

/* What the screens write of an inspection. */

export const statusDictionary: Partial<Record<string, string>> = {
  created: 'Upcoming',
  'in-progress': 'In Progress',
  'due-today': 'Due Today',
  'over-due': 'Overdue',
  completed: 'Completed',
};

const COLORS: Partial<Record<string, string>> = {
  Upcoming: 'blue',
  'In Progress': 'green',
  'Due Today': 'red',
  Overdue: 'red',
};
export const getColorDueInspectionStatus = (label: string) => COLORS[label];

/** Only the letters from a to z have a capital here; a name may begin with anything else. */
export const capitalizeFirstLetter = (text: string) =>
  text.replace(/^[a-z]/, (letter) => letter.toUpperCase());

const labelOf = (entry: unknown) =>
  typeof entry === 'string' ? entry : ((entry as { label?: string } | null)?.label ?? '');

/** Several places come as a list, or as a text that holds one. */
function placesOf(value: InternalInspection['locationValue']): string[] {
  if (Array.isArray(value)) return value.map(labelOf).filter(Boolean);
  if (value == null || value === '') return [];
  try {
    const list: unknown = JSON.parse(String(value));
    if (Array.isArray(list) && list.length > 0 && list.every(labelOf)) return list.map(labelOf);
  } catch {
    // The name of a place.
  }
  return [String(value)];
}

export const locationText = (value: InternalInspection['locationValue']) =>
  placesOf(value).join(', ');

const LONGEST_PLACE = 8;

/** "101 - ", the beginning of a card's line. */
export function renderLocationValue(value: InternalInspection['locationValue']) {
  const [first, ...others] = placesOf(value);
  if (first === undefined) return '';
  if (others.length === 0) return capitalizeFirstLetter(`${first} - `);
  const text = `${first} (+${others.length})`;
  const cut = text.length > LONGEST_PLACE ? `${text.slice(0, LONGEST_PLACE)}...` : text;
  return capitalizeFirstLetter(`${cut} - `);
}

/** "Studio (+2)": the first one, and how many there are besides. */
export const firstOf = ([first, ...others]: { label: string }[]) =>
  first ? `${first.label}${others.length ? ` (+${others.length})` : ''}` : '';

export const toOption = (person: { id: number; firstName: string; lastName: string }) => ({
  value: person.id,
  label: nameOf(person),
});

export function formatAssigneeText(assignees: InternalInspection['assignees']) {
  const first = assignees?.[0];
  return first?.firstName && first.lastName ? firstOf((assignees ?? []).map(toOption)) : '-';
}

const DAY = 24 * 60 * 60_000;

/** A chosen day is stored as its midnight in UTC, and is that day everywhere. */
export function dayOf(date: number | null | undefined) {
  if (date == null) return '';
  const moment = new Date(date);
  if (Number.isNaN(moment.getTime())) return '';
  return moment.getTime() % DAY === 0
    ? moment.toISOString().slice(0, 10)
    : format(moment, 'yyyy-MM-dd');
}

export const writtenDay = (day: string) => (day ? formatDay(day, 'MM/dd/yyyy') : '-');
export const dateText = (date: number | null | undefined) => writtenDay(dayOf(date));
