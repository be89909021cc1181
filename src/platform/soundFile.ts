import { Directory, File, Paths } from 'expo-file-system';

const getFolder = () => new Directory(Paths.cache, 'audioCache');

export function forgetSounds() {
  const folder = getFolder();
  if (folder.exists) folder.delete();
}

/**
 * Keeps a recording on the device and resolves with its address there. The share, from 0 to 1, is
 * told as it arrives.
 */
export async function downloadSound(
  id: string,
  address: string,
  onProgress: (share: number) => void,
): Promise<string> {
  const folder = getFolder();
  folder.create({ intermediates: true, idempotent: true });
  const file = new File(folder, `${id.replace(/\W/g, '')}.mp3`);
  if (file.exists) return file.uri;
  // Half a recording must not pass for a whole one later.
  const arriving = new File(folder, `${file.name}.part`);
  if (arriving.exists) arriving.delete();
  const task = File.createDownloadTask(address, arriving, {
    // Else an iPhone without a connection waits for one, and never says so.
    sessionType: 'foreground',
    onProgress: ({ bytesWritten, totalBytes }) =>
      onProgress(totalBytes > 0 ? bytesWritten / totalBytes : 0),
  });
  if (!(await task.downloadAsync())) throw new Error('The download was stopped.');
  await arriving.move(file);
  return file.uri;
}
