import type { keptFiles as phoneFiles } from './keptFiles';

const NAME = 'kept files';
/** Followed by the address under which a page knows the file. Here it outlasts that page. */
const START = '/kept?';

/** The draft of another tab may not speak of a younger one yet. */
const HOUR = 60 * 60_000;
const isYoung = (file?: Response) =>
  Date.parse(file?.headers.get('date') ?? '') > Date.now() - HOUR;

/** Some browsers refuse it, and a page without https has none. Then a file goes with its page. */
const inStore = <Result>(work: (files: Cache) => Promise<Result>) =>
  Promise.resolve()
    .then(() => caches.open(NAME))
    .then(work)
    .catch(() => undefined);

const read = async (uri: string) => (await fetch(uri)).blob();

/** Documents only: a photo is small, and its address holds it. */
export const keptFiles: typeof phoneFiles = {
  async keep(uri) {
    const headers = { date: new Date().toUTCString() };
    await inStore(async (files) =>
      files.put(START + uri, new Response(await read(uri), { headers })),
    );
    return uri;
  },
  async find(uri) {
    if (!uri.startsWith('blob:')) return undefined;
    const file = await inStore((files) => files.match(START + uri));
    if (file) return file.blob();
    return read(uri).catch(() => {
      throw new Error('The file is no longer there. Please add it again.');
    });
  },
  forgetSent: (isWaiting) =>
    inStore(async (files) => {
      for (const one of await files.keys()) {
        const address = one.url.slice(one.url.indexOf(START) + START.length);
        if (!isWaiting(address) && !isYoung(await files.match(one))) await files.delete(one);
      }
    }),
  forgetAll: () =>
    inStore(async () => {
      await caches.delete(NAME);
    }),
};
