import { storage } from '@/platform/storage';

const KEY = 'finishedDeeplink';

/** The key of a link opens an account, so only a fingerprint of it is kept. */
function fingerprint(hash: string) {
  let value = 0;
  for (const character of hash) value = (Math.imul(value, 31) + character.charCodeAt(0)) | 0;
  return `${hash.length}:${value}`;
}

/**
 * A phone may hand over the same link once more long after its work is done: the account is active,
 * the password changed. Then it must not sign anybody out again.
 */
export const isFinished = async (hash: string) =>
  (await storage.getItem(KEY)) === fingerprint(hash);

export const markFinished = (hash: string) => storage.setItem(KEY, fingerprint(hash));
