import { HttpClient } from '@/core/api/HttpClient';

/** So long somebody at a door waits for it to open, or for the list of doors. Then they can ask again. */
export const DOORS_LIMIT = 20_000;

/** The requests to a vendor's own cloud, at the address that the settings give. */
export const cloud = (address: () => string) => () =>
  new HttpClient({ baseURL: address().replace(/\/*$/, '/'), readLimit: DOORS_LIMIT });
