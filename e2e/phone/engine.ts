import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import vm from 'node:vm';

type Work = (...args: unknown[]) => void;
type Inside = typeof globalThis & {
  ErrorUtils?: { reportFatalError(error: unknown): void };
  __hostReceive(text: string): void;
};
/** A file by its path, or a text. */
export type Script = string | { name: string; text: string };

const HERMES = join(import.meta.dirname, 'device/hermes.js');

/**
 * An engine with what the phones' own has, and nothing more. It runs the scripts one after another. They
 * and the host know each other by texts only, so no object of Node's gets inside.
 */
export function startEngine(scripts: Script[], onMessage: (text: string) => void) {
  const context = vm.createContext({});
  const inside: Inside = vm.runInContext('globalThis', context);

  const run = (work: Work, args: unknown[] = []) => {
    try {
      work(...args);
    } catch (error) {
      if (inside.ErrorUtils) inside.ErrorUtils.reportFatalError(error);
      else {
        const { stack } = error as Error;
        const text = String(error);
        onMessage(JSON.stringify({ type: 'fault', kind: 'fatal', text, stack }));
      }
    }
  };

  const timers = new Map<number, NodeJS.Timeout>();
  let count = 0;
  let isOver = false;
  const timer =
    (isRepeated: boolean) =>
    (work: Work, delay?: number, ...args: unknown[]) => {
      if (typeof work !== 'function' || isOver) return 0;
      const id = ++count;
      const ring = () => {
        if (!isRepeated) timers.delete(id);
        run(work, args);
      };
      timers.set(id, isRepeated ? setInterval(ring, delay) : setTimeout(ring, delay));
      return id;
    };
  const stop = (id: number) => {
    clearTimeout(timers.get(id));
    timers.delete(id);
  };

  const utf8 = new TextEncoder();
  Object.assign(inside, {
    __hostSend: onMessage,
    __host: {
      encode: (text: string) => utf8.encode(text),
      decode: (bytes: Uint8Array, options: TextDecoderOptions, label: string) =>
        new TextDecoder(label, options).decode(Uint8Array.from(bytes)),
      atob,
      btoa,
    },
    setTimeout: timer(false),
    setInterval: timer(true),
    clearTimeout: stop,
    clearInterval: stop,
    queueMicrotask,
    performance: { now: () => performance.now() },
  });

  for (const script of [HERMES, ...scripts]) {
    const isFile = typeof script === 'string';
    const filename = isFile ? script : script.name;
    const text = isFile ? readFileSync(script, 'utf8') : script.text;
    run(() => vm.runInContext(text, context, { filename }));
  }

  return {
    tell: (text: string) => inside.__hostReceive(text),
    end() {
      isOver = true;
      for (const id of timers.keys()) stop(id);
    },
  };
}
