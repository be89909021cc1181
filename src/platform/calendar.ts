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
function inUtc(moment: string) {
  const day = new Date(moment);
  return new Date(Date.UTC(day.getFullYear(), day.getMonth(), day.getDate())).toISOString();
}

export const calendar: DeviceCalendar = {
  isAvailable: () => true,

  permission: {
    get: async () => (await getCalendarPermissions(true)).granted,
    request: async () => (await requestCalendarPermissions(true)).granted,
  },

  async addEntry(entry) {
    const { startDate, endDate, allDay } = entry;
    const isAndroidDay = allDay && Platform.OS === 'android';
    const days = isAndroidDay ? { startDate: inUtc(startDate), endDate: inUtc(endDate) } : {};
    const { action } = await createEventInCalendarAsync({ ...entry, ...days });
    return { action: ANSWERS[action] ?? 'DONE' };
  },

  openSettings: () => links.openSettings(),
};
