import { failureText } from '@/core/requests/failures';
import type { Page } from '@/core/requests/usePagedList';
import { loadText } from '@/core/utils/loadText';
import { nameOf } from '@/core/utils/text';
import { getResidents } from '../api';
import type { ResidentRecord } from '../records';

/** A page of the building's residents, without those whose account has been deleted. */
export async function getResidentPage(
  search: string,
  page: number,
  limit: number,
): Promise<Page<ResidentRecord>> {
  const { data } = await getResidents(page * limit, limit, 0, 0, search);
  return {
    items: data.filter(({ user, buildingId }) => user && buildingId),
    isLast: data.length < limit,
  };
}

/** A resident as the lists show them. */
export type ResidentSummary = {
  name: string;
  clientId: number;
  buildingId: number;
  phone: string;
  email: string;
  avatar: string;
  apartment: string;
  /** Has packages brought into the home. */
  inHouse: boolean;
};

const toSummary = ({ id, user, phone, apartment, buildingId, inHouse }: ResidentRecord) => ({
  name: nameOf(user),
  clientId: id,
  buildingId: buildingId.id,
  phone: phone ? String(phone) : '',
  email: user.email ?? '',
  avatar: user.avatar ?? '',
  apartment: apartment ?? '',
  inHouse: Boolean(inHouse),
});

export const residentId = ({ clientId }: ResidentSummary) => clientId;

/**
 * For a list that anybody may search by name or unit:
 * `usePagedList((page) => loadResidents(search, page), search, { idOf: residentId })`
 */
export async function loadResidents(
  search: string,
  page: number,
  limit = 10,
): Promise<Page<ResidentSummary>> {
  const { items, isLast } = await getResidentPage(search, page, limit).catch((failure) => {
    throw new Error(loadText(failureText(failure), 'Failed to fetch residents.'));
  });
  return { items: items.map(toSummary), isLast };
}
