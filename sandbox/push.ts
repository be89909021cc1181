/** A notice as the push service carries it; its data are texts. */
export type Notice = {
  topic: string;
  message: {
    messageId?: string;
    notification?: { title?: string; body?: string };
    data?: Record<string, string>;
  };
  /** As if it had been tapped. */
  opened?: boolean;
  /** The tap waits for the next browser that has the topic, as if it had started the app. */
  starts?: boolean;
};
type Listener = { topics: string[]; send: (data: string) => void };

/** A browser connects anew with each topic that it takes. After that long it has them all. */
const QUIET = 500;

/** Stands in for the push service: browsers hold a stream of their topics' notices. */
export class Push {
  readonly #listeners = new Set<Listener>();
  readonly #waiting = new Map<string, string>();
  #sent = 0;

  /** Returns how to stop. */
  listen(listener: Listener) {
    this.#listeners.add(listener);
    setTimeout(() => this.#sendWaiting(listener), QUIET).unref();
    return () => void this.#listeners.delete(listener);
  }

  #sendWaiting(listener: Listener) {
    if (!this.#listeners.has(listener)) return;
    for (const topic of listener.topics) {
      const tap = this.#waiting.get(topic);
      if (tap && this.#waiting.delete(topic)) listener.send(tap);
    }
  }

  /** Returns how many browsers got it, so that a test can wait for its subscription. */
  send({ topic, message, opened, starts }: Notice) {
    const messageId = `sandbox-${++this.#sent}`;
    const data = JSON.stringify({ opened: opened || starts, message: { messageId, ...message } });
    if (starts) {
      this.#waiting.set(topic, data);
      return 0;
    }
    const reached = [...this.#listeners].filter(({ topics }) => topics.includes(topic));
    reached.forEach((listener) => listener.send(data));
    return reached.length;
  }

  /** `notify('client101', { packageId: 7 }, 'A package has arrived')` */
  notify(topic: string, data: Record<string, string | number>, title?: string, body?: string) {
    const texts = Object.entries(data).map(([name, value]) => [name, String(value)]);
    const notification = title ? { title, body } : undefined;
    return this.send({ topic, message: { notification, data: Object.fromEntries(texts) } });
  }
}
