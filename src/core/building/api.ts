import { ApiService } from '@/core/api/ApiService';
import { expectRecord } from '@/core/api/expectRecord';
import { path } from '@/core/links/paths';
import type { BuildingRecord } from './records';

export const getBuilding = (id: number) =>
  expectRecord(ApiService.get<BuildingRecord>(path`/building/${id}`), 'id');
