export type HttpRequest = {
  method: string;
  url: string;
  headers: Record<string, string>;
  body?: FormData | string;
  /** In milliseconds. */
  timeout: number;
};
type HttpAnswer = {
  status: number;
  text: string;
  /** When the server has answered, by its own clock. */
  date?: string | null;
};

type Part = { uri?: string };

export const http = {
  /** Whether the phone has cleared away a file that is to be sent. An iPhone would never say so. */
  async hasLostFile(body: HttpRequest['body']) {
    if (!(body instanceof FormData)) return false;
    const files = (body as unknown as { getParts(): Part[] })
      .getParts()
      .map(({ uri = '' }) => uri.replace(/^\//, 'file:///'))
      .filter((uri) => uri.startsWith('file:'));
    if (files.length === 0) return false;
    const { File } = await import('expo-file-system');
    return files.some((uri) => !new File(uri).exists);
  },
  /** Rejects when no answer comes. On a phone `fetch` can't send its files, so this doesn't use it. */
  send: ({ method, url, headers, body, timeout }: HttpRequest) =>
    new Promise<HttpAnswer>((resolve, reject) => {
      const request = new XMLHttpRequest();
      request.open(method, url);
      request.timeout = timeout;
      for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
      // A phone would keep the answer in a file, and might give it to the next person who asks.
      request.setRequestHeader('Cache-Control', 'no-cache, no-store');
      request.onload = () => {
        const date = request.getResponseHeader('Date');
        resolve({ status: request.status, text: request.responseText, date });
      };
      request.onerror = () => reject(new Error('The connection was lost.'));
      request.onabort = request.onerror;
      request.ontimeout = () => reject(new Error('No answer came in time.'));
      request.send(body);
    }),
};
