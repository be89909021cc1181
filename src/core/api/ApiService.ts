import { Platform } from 'react-native';
import { config } from '@/core/config';
import { isSessionOver } from '@/core/requests/failures';
import { readToken } from '@/core/session/sessionKeys';
import type { HttpRequest } from '@/platform/http';
import { HttpClient, isForm } from './HttpClient';

/** The token is for the platform's own server; a full address elsewhere goes out without it. */
const isOwnHost = (url: URL) => url.origin === new URL(config.API_URL).origin;

/** The token is read for each request, so that a sign-in or sign-out counts from the next one on. */
export async function useToken(request: HttpRequest): Promise<HttpRequest> {
  const headers = { ...request.headers };
  let { url } = request;
  try {
    const address = new URL(url);
    // A phone may read another host in an address that is written oddly: the one looked at is asked.
    url = address.href;
    // The last request of a session brings the session's own token.
    const token = isOwnHost(address) && !headers.token && (await readToken());
    if (token) headers.token = token;
    const sends = /^(post|put)$/i.test(request.method);
    if (Platform.OS === 'android' && sends && isForm(request.body)) {
      headers['Content-Type'] = 'multipart/form-data';
    }
  } catch {
    // Without its token the request still goes out, and the server's answer decides.
  }
  return { ...request, url, headers };
}

const doubters = new Set<() => void>();
/** Runs whenever the server doesn't accept the session of a request, whoever has asked. */
export function onSessionRefused(doubt: () => void) {
  doubters.add(doubt);
  return () => void doubters.delete(doubt);
}

export class Api {
  instance = new HttpClient({
    baseURL: config.API_URL,
    setsClock: true,
    prepare: useToken,
    onFailure: (failure, { headers }) =>
      headers.token && isSessionOver(failure) && doubters.forEach((doubt) => doubt()),
  });

  get service() {
    return this.instance;
  }
}

export const ApiService = new Api().service;
