import { NativeModules } from 'react-native';

/** What web pages have stored on the phone, cookies above all. Written by `tools/withNativeFiles.js`. */
type WebData = { clear(): Promise<void> };

export const webData: WebData = {
  async clear() {
    const native: WebData | undefined = NativeModules.WebData;
    await native?.clear();
  },
};
