/* Bytes, and the files of the app. */
const { add, answers, http } = phone;

const bytesOf = (base64) => Uint8Array.from(atob(base64), (letter) => letter.charCodeAt(0));
const base64Of = (bytes) => {
  let text = '';
  for (const byte of bytes) text += String.fromCharCode(byte);
  return btoa(text);
};
const utf8 = (text) => new TextEncoder().encode(text);
const joined = (parts) => {
  const all = new Uint8Array(parts.reduce((sum, { length }) => sum + length, 0));
  parts.reduce((at, part) => (all.set(part, at), at + part.length), 0);
  return all;
};

/** By address; a photo of one dot is there from the beginning. */
const files = new Map([
  [
    'file:///data/user/0/app/cache/photo.png',
    bytesOf(
      'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8BQDwAEhQGAhKmMIQAAAABJRU5ErkJggg==',
    ),
  ],
]);
const fileAt = (uri) => {
  if (!files.has(uri)) throw new Error(`Could not retrieve file for uri ${uri}`);
  return files.get(uri);
};

const at = 'file:///data/user/0/app';
const folders = {
  documentDirectory: `${at}/files/`,
  cacheDirectory: `${at}/cache/`,
  bundleDirectory: 'asset://',
};
for (const [name, value] of Object.entries(folders)) {
  answers[`FileSystem.${name}`] = answers[`ExponentFileSystem.${name}`] = () => value;
}
const folderList = new Set(Object.values(folders));
const address = (place) => (typeof place === 'string' ? place : place.uri);
for (const name of ['FileSystemFile', 'FileSystemDirectory']) {
  answers[`new FileSystem.${name}`] = (it, uri) => void (it.uri = address(uri));
}
const move = (file, to) => {
  const target = to.uri;
  files.set(target, fileAt(file.uri));
  files.delete(file.uri);
  file.uri = target;
};
add('FileSystem', {
  'FileSystemFile.validatePath'() {},
  'FileSystemFile.exists': (file) => files.has(file.uri),
  'FileSystemFile.size': (file) => files.get(file.uri)?.length ?? 0,
  'FileSystemFile.delete': (file) => void files.delete(file.uri),
  'FileSystemFile.move': move,
  'FileSystemFile.base64': (file) => base64Of(fileAt(file.uri)),
  'FileSystemDirectory.validatePath'() {},
  'FileSystemDirectory.exists': (folder) => folderList.has(folder.uri),
  'FileSystemDirectory.create': (folder) => void folderList.add(folder.uri),
  'FileSystemDirectory.delete': (folder) => void folderList.delete(folder.uri),
  async 'FileSystemDownloadTask.start'(task, url, to) {
    const answer = await http({ method: 'GET', url, headers: {} });
    if (answer.error) throw new Error(answer.error);
    files.set(address(to), bytesOf(answer.body));
    return address(to);
  },
});

Object.assign(phone, { base64Of, bytesOf, fileAt, files, joined, utf8 });
