import AsyncStorage from '@react-native-async-storage/async-storage';

export type KeyValueStore = {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
};

/** Plain storage also tells what it holds. */
export type Storage = KeyValueStore & { getKeys(): Promise<readonly string[]> };

/** A phone has no further tabs. */
export const onStoredElsewhere = (
  _start: string,
  _listener: (before: string | null, after: string | null, key: string) => void,
) => {};

/** The app's own folder on an iPhone. It gets another name with each update of the app. */
const FOLDER = /\/Data\/Application\/[^/]+\//g;

/** With the present addresses of the app's files, such as photos that wait to be sent. */
function withFiles(text: string) {
  const folder = globalThis.expo?.cacheDir?.match(FOLDER)?.[0];
  return folder ? text.replace(FOLDER, folder) : text;
}

/** Plain storage of the device. Nothing secret belongs here; see `secrets`. */
export const storage: Storage = {
  async getItem(key) {
    const text = await AsyncStorage.getItem(key);
    return text && withFiles(text);
  },
  setItem: (key, value) => AsyncStorage.setItem(key, value),
  removeItem: (key) => AsyncStorage.removeItem(key),
  getKeys: () => AsyncStorage.getAllKeys(),
};
