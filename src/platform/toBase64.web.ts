import type { toBase64 as phoneToBase64 } from './toBase64';

/** A browser's pictures hold their content in their address. */
export const toBase64: typeof phoneToBase64 = async (uri) => uri.slice(uri.indexOf(',') + 1);
