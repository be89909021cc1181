import { ApiService } from '@/core/api/ApiService';
import { complete, withLists } from '@/core/api/lists';
import { orNull, path, query } from '@/core/links/paths';
import { changes } from '@/core/requests/answers';
import type { EventRecord } from '../records';

/** Milliseconds since 1970. The server counts the events from 0. */
export type EventsPage = { start: number; end: number; skip?: number; limit?: number };

/** One event that lacks its people or its length must not take the calendar away from everybody. */
async function eventsOf(request: ReturnType<typeof ApiService.get<EventRecord[]>>) {
  const { data } = await withLists(request);
  return data.map((event) =>
    complete(event, { duration: 0, cost: 0, taken: 0, guestCount: 0, clients: [], guests: [] }),
  );
}

export const getEvents = ({ start, end, skip, limit }: EventsPage) =>
  eventsOf(ApiService.get(path`/training/${start}/${end}` + query({ skip, limit })));

/** The events of a leisure building, which are open to everybody. */
export const getTrainingEvents = ({ start, end }: EventsPage, code?: string | number | null) =>
  eventsOf(ApiService.get(path`/training-for-building/${start}/${end}/${orNull(code)}`));

/** A guest whom a resident announces. */
export type EventGuestEntry = Record<
  'guestFirstName' | 'guestLastName' | 'guestEmail' | 'guestPhone',
  string
>;

export type EventSignUpRequest = {
  /** A one-time token or the id of the saved card, for a paid event. */
  cardToken?: string;
  /** The list of `EventGuestEntry` as JSON, or how many there are where nobody asks for more. */
  guests: string | number;
  householdMembers: number[];
};

export const signUpForEvent = (id: number, body: EventSignUpRequest) =>
  changes('events', ApiService.put(path`/training/${id}`, body));

/** The same call without a body. */
export const leaveEvent = (id: number) => changes('events', ApiService.put(path`/training/${id}`));

/** A free event has nothing to refund. */
export const cancelEvent = (id: number, refund?: boolean) =>
  changes('events', ApiService.put(path`/training/${id}/false`, { canceled: true, refund }));

export const deleteEvent = (id: number, refund = false) =>
  changes('events', ApiService.delete(path`/training/${id}/false` + query({ refund })));

export type AttendeeGuest = {
  /** Guests who were only counted have none, nor any name. */
  id?: number | null;
  firstName?: string | null;
  lastName?: string | null;
  email?: string | null;
  phone?: string | number | null;
  participation?: boolean;
  isRemoved?: boolean;
};

export type Attendee = {
  id: number;
  user?: { firstName?: string | null; lastName?: string | null; avatar?: string | null } | null;
  participation?: boolean;
  isRemoved?: boolean;
  guests?: AttendeeGuest[] | null;
};

export type EventAttendees = { attendees: Attendee[]; taken?: number; checkedIn?: number };

export const getEventsClients = (eventId: number, search: string) =>
  withLists(
    ApiService.get<EventAttendees>(
      path`/training/${eventId}/attendees` + query({ search, filter: 'all' }),
    ),
    'attendees',
  );

/** The server reads both lists as texts. */
export const checkIn = (clients: number[], guests: number[], eventId: number) =>
  changes(
    'events',
    ApiService.put(path`/checkIn/${eventId}`, {
      clients: JSON.stringify(clients),
      guests: JSON.stringify(guests),
    }),
  );

/** Whether the person gets their money back; null where nobody has decided that. */
export type Refund = boolean | null;

const refundQuery = (refund: Refund) => query({ refund: String(refund) });

export const removeClient = (eventId: number, clientId: number, refund: Refund) =>
  changes(
    'events',
    ApiService.delete(path`/training/removeclient/${eventId}/${clientId}` + refundQuery(refund)),
  );

export const removeGuest = (eventId: number, guestId: number, refund: Refund) =>
  changes(
    'events',
    ApiService.delete(path`/training/removeguest/${eventId}/${guestId}` + refundQuery(refund)),
  );
