/* Bytes, and the files of the app. */
const { add, answers, commands, http, start } = phone;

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

/** By address, with the time of each. They outlast the end of the app. */
const files = new Map();
const write = (uri, bytes, time = Date.now()) => void files.set(uri, { bytes, time });
for (const [uri, base64, time] of start.memory?.files ?? []) write(uri, bytesOf(base64), time);
const keptFiles = () => [...files].map(([uri, { bytes, time }]) => [uri, base64Of(bytes), time]);
const fileAt = (uri) => {
  if (!files.has(uri)) throw new Error(`Could not retrieve file for uri ${uri}`);
  return files.get(uri).bytes;
};

/** The phone makes room, and takes what lies in the cache. */
commands.makeRoom = () => {
  for (const uri of files.keys()) if (uri.includes('/cache/')) files.delete(uri);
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
const within = ({ uri }) =>
  [...files.keys()].filter((name) => name.startsWith(`${uri.replace(/\/$/, '')}/`));
const address = (place) => (typeof place === 'string' ? place : place.uri);
for (const name of ['FileSystemFile', 'FileSystemDirectory']) {
  answers[`new FileSystem.${name}`] = (it, uri) => void (it.uri = address(uri));
}
add('FileSystem', {
  'FileSystemFile.validatePath'() {},
  'FileSystemFile.exists': (file) => files.has(file.uri),
  'FileSystemFile.size': (file) => files.get(file.uri)?.bytes.length ?? 0,
  'FileSystemFile.modificationTime': (file) => files.get(file.uri)?.time ?? null,
  'FileSystemFile.delete'(file) {
    if (!files.delete(file.uri)) throw new Error(`Unable to delete ${file.uri}`);
  },
  'FileSystemFile.move'(file, to) {
    if (/[[\]{}|^]/.test(to.uri)) throw new Error(`Illegal character in path: ${to.uri}`);
    write(to.uri, fileAt(file.uri), files.get(file.uri).time);
    files.delete(file.uri);
    file.uri = to.uri;
  },
  'FileSystemFile.base64': (file) => base64Of(fileAt(file.uri)),
  'FileSystemDirectory.validatePath'() {},
  'FileSystemDirectory.exists': (folder) => folderList.has(folder.uri) || within(folder).length > 0,
  'FileSystemDirectory.listAsRecords': (folder) =>
    within(folder).map((uri) => ({ uri, isDirectory: false })),
  'FileSystemDirectory.create': (folder) => void folderList.add(folder.uri),
  'FileSystemDirectory.delete'(folder) {
    within(folder).forEach((uri) => files.delete(uri));
    folderList.delete(folder.uri);
  },
  async 'FileSystemDownloadTask.start'(task, url, to, { sessionType }) {
    // An iPhone waits for the connection, for days if need be, unless somebody is to see it fail.
    if (!phone.isOnline() && phone.native.platform === 'ios' && sessionType !== 'foreground') {
      return new Promise(() => {});
    }
    if (!phone.isOnline()) throw new Error('Unable to resolve host');
    const answer = await http({ method: 'GET', url, headers: {} });
    if (answer.status !== 200) throw new Error(answer.error ?? `HTTP ${answer.status}`);
    write(address(to), bytesOf(answer.body));
    return address(to);
  },
});

Object.assign(phone, { base64Of, bytesOf, fileAt, files, joined, keptFiles, utf8, write });
