import type { DeviceCalendar } from './calendar';
import { http } from './http';
import { links } from './links';
import { settings } from './settings';

/**
 * A browser has no calendar. On a developer's machine the sandbox stands in for it: the setting
 * CALENDAR_URL is its page, which lists the entries and can refuse the permission.
 */
const url = () => (typeof settings.CALENDAR_URL === 'string' ? settings.CALENDAR_URL : '');

async function ask<Answer>(path: string, body: object): Promise<Answer> {
  const { status, text } = await http.send({
    method: 'POST',
    url: `${url()}/${path}`,
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(body),
    timeout: 20_000,
  });
  if (status >= 400) throw new Error('The calendar refused.');
  return JSON.parse(text);
}

const isGranted = async () => (await ask<{ isGranted: boolean }>('permission', {})).isGranted;

export const calendar: DeviceCalendar = {
  isAvailable: () => url() !== '',
  permission: { get: isGranted, request: isGranted },
  addEntry: (entry) => ask('entries', entry),
  async openSettings() {
    if (!url()) throw new Error('A browser has no such settings.');
    await links.open(url());
  },
};
