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

/** Photos and documents that may wait for days to be sent. */
export const keptFiles = {
  /** Takes the file from where it is, and gives its new address. */
  async keep(uri: string) {
    const folder = getFolder();
    folder.create({ intermediates: true, idempotent: true });
    const file = new File(uri);
    await file.move(new File(folder, file.name));
    return file.uri;
  },
  /** The address to read it by. */
  find: async (uri: string) => uri,
  /** What earlier runs of the app have kept and nothing waits for any more: it was sent, or given up. */
  async forgetSent(isWaiting: (name: string) => boolean) {
    filesIn(getFolder())
      .filter((file) => isFromEarlier(file) && !isWaiting(file.name))
      .forEach(forgetFile);
  },
  async forgetAll() {
    filesIn(getFolder()).forEach(forgetFile);
  },
};
