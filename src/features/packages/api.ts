import { ApiService } from '@/core/api/ApiService';
import { path, query } from '@/core/utils/paths';
import type { PackagesSettings, ResidentRecord } from './records';

export const getPackagesSettings = (buildingId: number) =>
  ApiService.get<PackagesSettings>(`/packages/settings${query({ buildingId })}`);

/** The building's residents, page by page. Nobody uses `a` and `b`: they are 0. */
export const getResidents = (skip: number, limit: number, a: number, b: number, search = '') => {
  const page = path`/client/${skip}/${limit}/${a}/${b}`;
  return ApiService.get<ResidentRecord[]>(search ? page + path`/${search}` : page);
};
