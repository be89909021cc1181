import { ApiService } from '@/core/api/ApiService';
import { withLists } from '@/core/api/lists';
import { path, type QueryValues } from '@/core/links/paths';
import type { FitnessCategoryRecord, FitnessVideoRecord } from '../records';

export const getFitnessCategories = async () =>
  (await withLists(ApiService.get<FitnessCategoryRecord[]>('fitness/categories'))).data;

/** `params` come from `parseFitnessFiltersToCategoryParams`. */
export const getFitnessCategory = async (categoryId: string, params: QueryValues) =>
  (
    await withLists(
      ApiService.get<FitnessVideoRecord[]>(path`fitness/categories/${categoryId}`, { params }),
    )
  ).data;

export const getFitnessVideo = async (id: number | string) =>
  (await ApiService.get<FitnessVideoRecord>(path`fitness/${id}`)).data;
