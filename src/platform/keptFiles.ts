import { Directory, File, Paths } from 'expo-file-system';

/** The phone clears its cache when room is short. */
const getFolder = () => new Directory(Paths.document, 'photos');

/** What is older was there when this run of the app began. */
const START = Date.now();
export const isFromEarlier = ({ modificationTime }: File) => (modificationTime ?? 0) < START;

export const filesIn = (folder: Directory) =>
  folder.exists ? folder.list().filter((entry) => entry instanceof File) : [];

export function forgetFile(file: File) {
  try {
    file.delete();
  } catch {
    // The phone has made room already.
  }
}

/**
 * The phone has made it up, and taken for an ending what stands behind a document's last dot, as in
 * "No. 7 [signed]". Not every address can hold that.
 */
const plainName = ({ name }: File) => /^[^.]*(\.\w+$)?/.exec(name)![0];

/** No draft may speak of these yet. How old a document is says nothing of when it was chosen. */
const keptNow = new Set<string>();

/** Photos and documents that may wait for days to be sent. */
export const keptFiles = {
  /** Takes the file from where it is, and gives its new address. */
  async keep(uri: string) {
    const folder = getFolder();
    folder.create({ intermediates: true, idempotent: true });
    const file = new File(uri);
    const name = plainName(file);
    keptNow.add(name);
    await file.move(new File(folder, name));
    return file.uri;
  },
  /** Its content, where a form takes that and not its address: in browsers. */
  find: async (_uri: string): Promise<Blob | undefined> => undefined,
  /** What earlier runs of the app have kept and nothing waits for any more: it was sent, or given up. */
  async forgetSent(isWaiting: (name: string) => boolean) {
    filesIn(getFolder())
      .filter(({ name }) => !keptNow.has(name) && !isWaiting(name))
      .forEach(forgetFile);
  },
  async forgetAll() {
    filesIn(getFolder()).forEach(forgetFile);
  },
};
