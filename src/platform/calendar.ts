import { getCalendarPermissions, requestCalendarPermissions } from 'expo-calendar';
import { createEventInCalendarAsync } from 'expo-calendar/legacy';
import { Platform } from 'react-native';
import { links } from './links';

export type CalendarEntry = {
  title: string;
  /** Moments in UTC, as in "2026-03-05T23:00:00.000Z". */
  startDate: string;
  endDate: string;
  location?: string;
  /** Of whole days. Their moments are midnights on the phone's clock. */
  allDay: boolean;
  notes: string;
};

/** "DONE": the person has left the dialog. Android tells no more than that. */
export type CalendarAnswer = { action: 'SAVED' | 'CANCELED' | 'DONE' };

export type DeviceCalendar = {
  /** Where there is no calendar, nobody is asked for a permission. */
  isAvailable(): boolean;
  /** On an iPhone it is one to write only. */
  permission: { get(): Promise<boolean>; request(): Promise<boolean> };
  /** Opens the phone's own dialog for a new entry, and waits until the person has left it. */
  addEntry(entry: CalendarEntry): Promise<CalendarAnswer>;
  /** Where the permission can be given after all. */
  openSettings(): Promise<void>;
};

const ANSWERS: Record<string, CalendarAnswer['action']> = { saved: 'SAVED', canceled: 'CANCELED' };

/** Android reads whole days from the clock of UTC. */
function inUtc(moment: string, daysLater = 0) {
  const day = new Date(moment);
  const date = day.getDate() + daysLater;
  return new Date(Date.UTC(day.getFullYear(), day.getMonth(), date)).toISOString();
}

/** Else Android opens its calendar apart from the app, and whoever has saved the entry stays there. */
const IN_FRONT = { startNewActivityTask: false };

export const calendar: DeviceCalendar = {
  isAvailable: () => true,

  permission: {
    get: async () => (await getCalendarPermissions(true)).granted,
    request: async () => (await requestCalendarPermissions(true)).granted,
  },

  async addEntry(entry) {
    const { startDate, endDate, allDay } = entry;
    const isAndroidDay = allDay && Platform.OS === 'android';
    // An iPhone is told the last day, Android the midnight with which that ends.
    const days = isAndroidDay && { startDate: inUtc(startDate), endDate: inUtc(endDate, 1) };
    const { action } = await createEventInCalendarAsync({ ...entry, ...days }, IN_FRONT);
    return { action: ANSWERS[action] ?? 'DONE' };
  },

  openSettings: () => links.openSettings(),
};
