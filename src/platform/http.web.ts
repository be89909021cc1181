import type { http as phone } from './http';

/**
 * A page that is left or loaded anew loses its requests just before it ends. Nothing may follow from that
 * any more, such as a payment after a look that has failed.
 */
const LAST_MOMENT = 200;

/**
 * In a browser a request that hangs would hold up the next one to its address, which waits to share
 * the answer, unless both are told that nothing is shared.
 */
export const http: typeof phone = {
  /** A page holds its files itself. */
  hasLostFile: async () => false,
  async send({ method, url, headers, body, timeout }) {
    const signal = AbortSignal.timeout(timeout);
    try {
      const answer = await fetch(url, { method, headers, body, signal, cache: 'no-store' });
      const date = answer.headers.get('Date');
      return { status: answer.status, text: await answer.text(), date };
    } catch {
      await new Promise((resolve) => setTimeout(resolve, LAST_MOMENT));
      throw new Error(signal.aborted ? 'No answer came in time.' : 'The connection was lost.');
    }
  },
};
