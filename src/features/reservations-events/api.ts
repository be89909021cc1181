import { ApiService } from '@/core/api/ApiService';
import { path, query } from '@/core/links/paths';
import type { EventRecord } from './records';

/** Milliseconds since 1970. The server counts the events from 0. */
export type EventsPage = { start: number; end: number; skip?: number; limit?: number };

export const getEvents = ({ start, end, skip, limit }: EventsPage) =>
  ApiService.get<EventRecord[]>(path`/training/${start}/${end}` + query({ skip, limit }));
