import { ApiService } from '@/core/api/ApiService';
import { path } from '@/core/utils/paths';
import type { BuildingRecord } from './records';

export const getBuilding = (id: number) => ApiService.get<BuildingRecord>(path`/building/${id}`);
