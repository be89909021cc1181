import { DEFAULT_AMOUNT_OF_SYMBOLS_TO_SHOW } from './constants';

export const capitalize = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

/** Both names; of an account that is gone, what is left of them. */
export const nameOf = (person?: { firstName?: string | null; lastName?: string | null } | null) =>
  [person?.firstName, person?.lastName].filter(Boolean).join(' ');

/** "Maya Okafor #1204": whoever lives in a unit, or what is known of both. */
export const withUnit = (name?: string | null, unit?: string | number | null) =>
  [name, unit && `#${unit}`].filter(Boolean).join(' ');

/** As a search compares it: "jose" finds "José", and "o'brien" finds "O’Brien". */
export const forSearch = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036f'’]/g, '')
    .toLowerCase();

/** Cuts a long text and marks the cut. An emoji counts as one character and is never halved. */
export function getTrimmedString<Text extends string | null | undefined>(
  text: Text,
  length = DEFAULT_AMOUNT_OF_SYMBOLS_TO_SHOW,
): Text | string {
  if (!text || text.length <= length) return text;
  const characters = Array.from(text);
  return characters.length > length ? `${characters.slice(0, length).join('')}...` : text;
}

/** The list of work orders that a tab of the staff's maintenance screen shows. */
export function getMaintenanceRequestTypeFromTab(tab?: string | null) {
  if (tab && 'maintenanceRequestsCompleted'.includes(tab)) return 'maintenanceRequestsCompleted';
  if (tab && 'maintenanceRequestsScheduled'.includes(tab)) return 'maintenanceRequestsScheduled';
  return 'maintenanceRequestsPending';
}
