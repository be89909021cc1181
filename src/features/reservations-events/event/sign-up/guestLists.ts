import { createShared, onSessionEnd } from '@/core/store';
import type { EventGuestEntry } from '../../api/events';

const NOBODY: EventGuestEntry[] = [];

/**
 * Whom somebody wants to bring, by event, until they are signed up: also when they leave the page and come
 * back. Whoever opens the app anew begins anew.
 */
const lists = createShared<Record<number, EventGuestEntry[] | undefined>>({});
onSessionEnd(() => lists.set({}));

export function useGuestList(eventId: number) {
  const guests = lists.usePart((all) => all[eventId]) ?? NOBODY;
  const setGuests = (next: EventGuestEntry[]) => lists.set({ ...lists.get(), [eventId]: next });
  return [guests, setGuests] as const;
}
