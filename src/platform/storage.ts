import AsyncStorage from '@react-native-async-storage/async-storage';

export type KeyValueStore = {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
};

/** A phone has no further tabs. */
export const onStoredElsewhere = (
  _key: string,
  _listener: (before: string | null, after: string | null) => void,
) => {};

/** Plain storage of the device. Nothing secret belongs here; see `secrets`. */
export const storage: KeyValueStore = {
  getItem: (key) => AsyncStorage.getItem(key),
  setItem: (key, value) => AsyncStorage.setItem(key, value),
  removeItem: (key) => AsyncStorage.removeItem(key),
};
