import { ApiService } from '@/core/api/ApiService';
import { path } from '@/core/utils/paths';
import type { BuildingEssential, BuildingRecord } from './records';

export const getBuilding = (id: number) => ApiService.get<BuildingRecord>(path`/building/${id}`);

export const getBuildingEssentials = (id: number) =>
  ApiService.get<BuildingEssential[]>(path`/building-essential/${id}`);
