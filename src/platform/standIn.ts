import { http } from './http';
import { settings } from './settings';

/*
 * On a developer's machine the sandbox stands in for the conversations service, the realtime
 * database and the voice service. The setting MESSAGING_URL tells where it is. The news of all three
 * reach this page over one connection: a browser opens only six to a host.
 */

/** The stand-in understood a request and said no. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    message: string,
  ) {
    super(message);
  }
}

type Subscription = {
  path: string;
  getBody: () => object | Promise<object>;
  onNews: (news: never) => void;
  onRefusal: (refusal: Refusal) => void;
  /** After a lost connection. Some of the news may be gone. */
  onReturn: () => void;
  isKnown: boolean;
};
type News = { news: { number: number; to: string; content: never }[]; isNewPage: boolean };

const NEXT_TRY = 1000;

const url = () => (typeof settings.MESSAGING_URL === 'string' ? settings.MESSAGING_URL : '');
export const hasStandIn = () => url() !== '';

export async function ask<Answer>(path: string, body: object | FormData): Promise<Answer> {
  const isForm = body instanceof FormData;
  const { status, text } = await http.send({
    method: 'POST',
    url: `${url()}/${path}`,
    headers: isForm ? {} : { 'Content-Type': 'application/json' },
    body: isForm ? body : JSON.stringify(body),
    timeout: 40_000,
  });
  const answer = JSON.parse(text);
  if (status >= 400) throw new Refusal(status, answer.message);
  return answer;
}

const pause = () => new Promise((resolve) => setTimeout(resolve, NEXT_TRY));

/** Goes on until the stand-in has heard it: who hangs up without a connection has hung up, too. */
async function tell(path: string, body: object) {
  while (hasStandIn()) {
    try {
      return await ask<void>(path, body);
    } catch (failure) {
      if (failure instanceof Refusal) return;
      await pause();
    }
  }
}

const page = Math.random().toString(36).slice(2);
/** Who closes a browser's page hangs up. */
globalThis.addEventListener?.('pagehide', () => {
  if (hasStandIn()) navigator.sendBeacon(`${url()}/leave`, JSON.stringify({ page }));
});

const subscriptions = new Map<string, Subscription>();
let count = 0;
let isListening = false;

async function introduce(id: string, subscription: Subscription) {
  const { path, getBody, onRefusal } = subscription;
  subscription.isKnown = true;
  try {
    await ask(path, { ...(await getBody()), page, subscription: id });
  } catch (failure) {
    // Without an answer it is tried again together with the next look for news.
    subscription.isKnown = false;
    if (!(failure instanceof Refusal) || !subscriptions.delete(id)) return;
    onRefusal(failure);
  }
}

async function listen() {
  if (isListening) return;
  isListening = true;
  let seen = 0;
  let wasLost = false;
  while (subscriptions.size > 0) {
    try {
      const { news, isNewPage } = await ask<News>('news', { page, seen });
      for (const { number, to, content } of news) {
        seen = number;
        subscriptions.get(to)?.onNews(content);
      }
      // The stand-in was started anew, or has given this page up.
      if (isNewPage) {
        seen = 0;
        subscriptions.forEach((one) => (one.isKnown = false));
      }
      const unknown = [...subscriptions].filter(([, { isKnown }]) => !isKnown);
      await Promise.all(unknown.map(([id, one]) => introduce(id, one)));
      if (wasLost || isNewPage) subscriptions.forEach(({ onReturn }) => onReturn());
      wasLost = false;
    } catch {
      wasLost = true;
      await pause();
    }
  }
  isListening = false;
}

/** Hears what a path has to tell until the returned function is called, also after a lost connection. */
export function subscribe<Content>(
  path: string,
  getBody: () => object | Promise<object>,
  onNews: (news: Content) => void,
  onRefusal: (refusal: Refusal) => void = () => {},
  onReturn = () => {},
) {
  const id = String(++count);
  const subscription = { path, getBody, onNews, onRefusal, onReturn, isKnown: false };
  subscriptions.set(id, subscription);
  const introduction = introduce(id, subscription);
  introduction.then(listen);
  return () => {
    if (!subscriptions.delete(id)) return;
    introduction.then(() => tell('leave', { page, subscription: id }));
  };
}
