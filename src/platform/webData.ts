import { NativeModules } from 'react-native';
import { hostOf } from './hostOf';

/** What web pages have stored on the phone, cookies above all. Written by `tools/withNativeFiles.js`. */
type WebData = {
  clear(): Promise<void>;
  /** Android only. The places are for a web view that can only end single cookies. */
  forget(address: string, places: string[]): void;
};

/** Of "a.b.com" all that a cookie may be set for: itself and "b.com". */
const endsOf = (host: string) => {
  const names = host.split('.');
  return names.slice(0, -1).map((_, index) => names.slice(index).join('.'));
};
/** Of "/a/b" in the same way "/a" and "/a/b", each also with a slash at its end. */
const startsOf = (path: string) => {
  const names = path.split('/').filter(Boolean);
  return names.flatMap((_, index) => {
    const start = `/${names.slice(0, index + 1).join('/')}`;
    return [start, `${start}/`];
  });
};

/**
 * A cookie ends only when it is named with the host and the path that it was set for. The phone doesn't
 * tell these, but there are only so many from which a page at this address gets any.
 */
export function placesOfCookies(address: string) {
  const { protocol, hostname, pathname } = new URL(address);
  const hosts = ['', ...endsOf(hostname).map((host) => `; Domain=${host}`)];
  const paths = ['/', ...startsOf(pathname)].map((path) => `; Path=${path}`);
  const safety = protocol === 'https:' ? '; Secure' : '';
  return hosts.flatMap((host) => paths.map((path) => host + path + safety));
}

const native = (): WebData | undefined => NativeModules.WebData;

export const webData = {
  async clear() {
    await native()?.clear();
  },
  /** What the sites of these addresses have stored goes, and that of all others stays. */
  forget(addresses: Iterable<string>) {
    for (const address of addresses) {
      if (hostOf(address)) native()?.forget(address, placesOfCookies(address));
    }
  },
};
