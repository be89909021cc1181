import type { keptFiles as phoneFiles } from './keptFiles';

const NAME = 'kept files';
/** Followed by the address under which a page knows the file. Here it outlasts that page. */
const START = '/kept?';

/** Some browsers refuse it, and a page without https has none. Then a file goes with its page. */
const inStore = <Result>(work: (files: Cache) => Promise<Result>) =>
  Promise.resolve()
    .then(() => caches.open(NAME))
    .then(work)
    .catch(() => undefined);

/** Documents only: a photo is small, and its address holds it. */
export const keptFiles: typeof phoneFiles = {
  async keep(uri) {
    await inStore(async (files) => files.put(START + uri, await fetch(uri)));
    return uri;
  },
  async find(uri) {
    const file = await inStore((files) => files.match(START + uri));
    return file ? URL.createObjectURL(await file.blob()) : uri;
  },
  forgetSent: (isWaiting) =>
    inStore(async (files) => {
      for (const { url } of await files.keys()) {
        if (!isWaiting(url.slice(url.indexOf(START) + START.length))) await files.delete(url);
      }
    }),
  forgetAll: () =>
    inStore(async () => {
      await caches.delete(NAME);
    }),
};
