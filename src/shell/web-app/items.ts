import { ApiService } from '@/core/api/ApiService';
import { query } from '@/core/links/paths';
import { getPackagesSettings } from '@/features/packages/api';

/** A package room or a grocery market, with the address of its page. */
export type WebAppItem = { id: number; name: string; url: string };

type MarketLink = Omit<WebAppItem, 'url'> & { link: string };

export const fetchGroceryMarketLinks = (buildingId: number) =>
  ApiService.get<MarketLink[]>(`/market-shop/link${query({ buildingId })}`);

/** A building whose package settings name no rooms has none to show. */
export const loadItems = {
  async packageRoom(buildingId: number): Promise<WebAppItem[] | undefined> {
    const { data } = await getPackagesSettings(buildingId);
    return data.packageRooms;
  },
  async groceryMarket(buildingId: number): Promise<WebAppItem[] | undefined> {
    const { data } = await fetchGroceryMarketLinks(buildingId);
    return data.map(({ link, ...market }) => ({ ...market, url: link }));
  },
};
