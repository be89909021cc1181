import { ApiService } from '@/core/api/ApiService';
import type { GuestRecord } from './records';

/** The guests of the signed-in resident. */
export const getGuestsData = () => ApiService.get<GuestRecord[]>('/client/guests');
