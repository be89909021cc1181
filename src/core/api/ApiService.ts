import axios, { type AxiosError, type AxiosInstance, type InternalAxiosRequestConfig } from 'axios';
import { Platform } from 'react-native';
import { config } from '@/core/config';
import { readToken } from '@/core/session/sessionKeys';

const REQUEST_LIMIT = 60_000;
const UPLOAD_LIMIT = 5 * 60_000;

const isForm = (body: unknown) => typeof FormData !== 'undefined' && body instanceof FormData;

/** The token is for the platform's own server; a full address elsewhere goes out without it. */
const isOwnHost = (request: InternalAxiosRequestConfig) =>
  new URL(request.url ?? '', request.baseURL).origin === new URL(config.API_URL).origin;

/** The token is read for each request, so that a sign-in or sign-out counts from the next one on. */
export async function useToken(request: InternalAxiosRequestConfig) {
  try {
    if (isForm(request.data)) request.timeout = UPLOAD_LIMIT;
    // The last request of a session brings the session's own token.
    const token = isOwnHost(request) && !request.headers.get('token') && (await readToken());
    if (token) request.headers.set('token', token);
    const sends = /^(post|put)$/i.test(request.method ?? '');
    if (Platform.OS === 'android' && sends && isForm(request.data)) {
      request.headers.set('Content-Type', 'multipart/form-data');
    }
  } catch {
    // Without its token the request still goes out, and the server's answer decides.
  }
  return request;
}

/** Callers get a plain text: the server's own, nothing when it gave none, or that nothing came. */
export const handleError = (error: AxiosError<{ message?: unknown } | undefined>) => {
  if (!error.response) return 'Something went wrong.';
  const message = error.response.data?.message;
  return typeof message === 'string' ? message : undefined;
};

export class Api {
  instance: AxiosInstance = axios.create({ baseURL: config.API_URL, timeout: REQUEST_LIMIT });

  constructor() {
    this.instance.interceptors.request.use(useToken);
    this.instance.interceptors.response.use(undefined, (error) =>
      Promise.reject(handleError(error)),
    );
  }

  get service() {
    return this.instance;
  }
}

export const ApiService = new Api().service;
