import { ApiService } from '@/core/api/ApiService';
import { query } from '@/core/utils/paths';
import type { PackagesSettings } from './records';

export const getPackagesSettings = (buildingId: number) =>
  ApiService.get<PackagesSettings>(`/packages/settings${query({ buildingId })}`);
