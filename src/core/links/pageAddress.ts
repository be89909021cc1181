import { config } from '@/core/config';

const originOf = (address: string) => /^https?:\/\/[^/?#]+/i.exec(address)?.[0].toLowerCase();

/** An address without a scheme is meant to be https. */
export const toPageAddress = (link: string) =>
  /^(https?:\/\/|tel:|mailto:)/i.test(link.trim()) ? link.trim() : `https://${link.trim()}`;

/** Only secure pages show in the app, and those of the sandbox, from where its server answers. */
export const mayShow = (address: string) =>
  /^https:\/\//i.test(address) || originOf(address) === (originOf(config.API_URL) ?? '');
