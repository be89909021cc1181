import { HttpClient } from '@/core/api/HttpClient';

/** The requests to a vendor's own cloud, at the address that the settings give. */
export const cloud = (address: () => string) => () =>
  new HttpClient({ baseURL: address().replace(/\/*$/, '/') });
