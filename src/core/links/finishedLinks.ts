import { storage } from '@/platform/storage';

/** The key of a link opens an account, so only a fingerprint of it is kept. */
function fingerprint(hash: string) {
  let value = 0;
  for (const character of hash) value = (Math.imul(value, 31) + character.charCodeAt(0)) | 0;
  return `${hash.length}:${value}`;
}

const KEPT = 20;

function rememberedLinks(key: string) {
  const recall = async () => (await storage.getItem(key))?.split(',') ?? [];
  return {
    has: async (hash: string) => (await recall()).includes(fingerprint(hash)),
    add: async (hash: string) => {
      const others = (await recall()).filter((known) => known !== fingerprint(hash));
      await storage.setItem(key, [fingerprint(hash), ...others].slice(0, KEPT).join(','));
    },
  };
}

/**
 * A phone may hand over the same link once more long after its work is done: the account is active,
 * the password changed. Then it must not sign anybody out again.
 */
const finished = rememberedLinks('finishedDeeplink');
export const isFinished = finished.has;
export const markFinished = finished.add;

/** Links that have started the app before. */
export const startLinks = rememberedLinks('startDeeplink');
