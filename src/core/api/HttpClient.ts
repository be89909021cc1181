import { query, type QueryValues } from '@/core/links/paths';
import { OFFLINE, RequestFailure } from '@/core/requests/failures';
import { followServer } from '@/core/time/clock';
import { http, type HttpRequest } from '@/platform/http';
import { network } from '@/platform/network';

const REQUEST_LIMIT = 60_000;
const UPLOAD_LIMIT = 5 * 60_000;

type Body = FormData | string | object;

type RequestOptions = {
  params?: QueryValues;
  headers?: Record<string, string>;
  timeout?: number;
  /** The body of a `delete`. */
  data?: Body;
  /** For a `get` that does something on the server, as all other requests do. */
  doesSomething?: boolean;
};

export type Answer<Data> = { data: Data; status: number };

type SetUp = {
  /** Paths are appended to it; a full address stays as it is. */
  baseURL?: string;
  /** The app goes by the clock of this server alone. */
  setsClock?: boolean;
  /** For servers that somebody waits for: what is only read can be asked again. */
  readLimit?: number;
  /** Looks at each request before it goes out. */
  prepare?: (request: HttpRequest) => Promise<HttpRequest>;
  /** Told of each failure, whoever has asked. */
  onFailure?: (failure: unknown, request: HttpRequest) => void;
};

export const isForm = (body: unknown): body is FormData =>
  typeof FormData !== 'undefined' && body instanceof FormData;

/** The requests to one server. Each ends in an answer's data or in a `RequestFailure`. */
export class HttpClient {
  constructor(private readonly setUp: SetUp = {}) {}

  get = <Data>(path: string, options?: RequestOptions) => this.#send<Data>('GET', path, options);
  delete = <Data>(path: string, options?: RequestOptions) =>
    this.#send<Data>('DELETE', path, options, options?.data);
  post = <Data>(path: string, body?: Body | null, options?: RequestOptions) =>
    this.#send<Data>('POST', path, options, body);
  put = <Data>(path: string, body?: Body | null, options?: RequestOptions) =>
    this.#send<Data>('PUT', path, options, body);

  async #send<Data>(
    method: string,
    path: string,
    options: RequestOptions = {},
    body?: Body | null,
  ): Promise<Answer<Data>> {
    const { baseURL = '', setsClock, readLimit = REQUEST_LIMIT, prepare, onFailure } = this.setUp;
    const isRead = method === 'GET' && !options.doesSomething;
    const limit = isRead ? readLimit : REQUEST_LIMIT;
    const isFull = /^https?:/i.test(path);
    const request: HttpRequest = {
      method,
      url: (isFull ? path : baseURL + path.replace(/^\//, '')) + query(options.params ?? {}),
      timeout: options.timeout ?? (isForm(body) ? UPLOAD_LIMIT : limit),
      ...written(body, options.headers),
    };
    const askedAt = Date.now();
    const prepared = prepare ? await prepare(request) : request;
    const { date, ...answer } = await ask<Data>(prepared, isRead).catch((failure) => {
      onFailure?.(failure, prepared);
      throw failure;
    });
    if (setsClock && !isFull) followServer(date, askedAt);
    return answer;
  }
}

/** Records go as JSON. A form body says itself what it is; a text is a form's fields. */
function written(body: Body | null | undefined, given: Record<string, string> = {}) {
  if (body == null || isForm(body)) return { headers: { ...given }, body: body ?? undefined };
  const isText = typeof body === 'string';
  const type = isText ? 'application/x-www-form-urlencoded' : 'application/json';
  const headers = { 'Content-Type': type, ...given };
  return { headers, body: isText ? body : JSON.stringify(body) };
}

const LOST = 'A photo or file is no longer on this phone. Please add it again.';

const isOffline = async () => !(await network.getStatus()).isConnected;

/** Codes of what stands in front of the server, and can't tell what that has done. */
const isGateway = (status: number) => status >= 502 && status <= 504;

async function ask<Data>(request: HttpRequest, isRead: boolean) {
  // Whatever changes something could linger on the device, and go out when nobody expects it any more.
  if (!isRead && (await isOffline())) throw new RequestFailure('unsent');
  if (await http.hasLostFile(request.body)) throw new RequestFailure('unsent', { message: LOST });
  const { status, text, date } = await http.send(request).catch(async (cause) => {
    const message = isRead && (await isOffline()) ? OFFLINE : undefined;
    throw new RequestFailure('unanswered', { cause, message });
  });
  const data = parse(text);
  const isGood = status >= 200 && status < 300;
  // A maintenance page, or that of a hotel's network, is nobody's answer, whatever its status says.
  if (isGood && isPage(data)) throw new RequestFailure('failed', { status });
  if (isGood) return { data: data as Data, status, date };

  const message = messageOf(data);
  const isRefusal = status < 500 || (message !== undefined && !isGateway(status));
  throw new RequestFailure(isRefusal ? 'refused' : 'failed', { status, message: message ?? '' });
}

/** An answer may be a plain text, or nothing. */
function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

const isPage = (data: unknown) => typeof data === 'string' && /^\s*</.test(data);

/** The server's reason, or several. What it says of every breakdown is none. */
function messageOf(data: unknown) {
  const message = (data as { message?: unknown } | null)?.message;
  const text = Array.isArray(message) ? message.join('\n') : message;
  return typeof text === 'string' && !/^internal server error\.?$/i.test(text) ? text : undefined;
}
