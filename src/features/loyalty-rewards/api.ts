import { ApiService } from '@/core/api/ApiService';
import { path } from '@/core/utils/paths';
import type { LoyaltySettings, RewardEntry } from './records';

export const getRewards = () => ApiService.get<RewardEntry[]>('/loyalty/client/app-activities');

export const completeActivity = (body: { id: number; clientId: number | null }) =>
  ApiService.post('/loyalty/client/activity/complete', body);

export const getLoyaltySettings = (buildingId: number) =>
  ApiService.get<LoyaltySettings>(path`/loyalty/settings/building/${buildingId}`);
