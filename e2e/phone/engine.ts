import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import vm from 'node:vm';
import type { Platform } from './native/describe.ts';

type Work = (...args: unknown[]) => void;
type Inside = typeof globalThis & { ErrorUtils?: { reportFatalError(error: unknown): void } };

const read = (file: string) => readFileSync(file, 'utf8');
const DEVICE = join(import.meta.dirname, 'device');
/** In this order; an iPhone has one more. */
const FILES = [
  ...['hermes', 'strictDates', 'runtime', 'turboModules', 'expoModules'],
  ...['system', 'animations', 'files', 'network', 'storage', 'dates', 'pictures', 'sounds']
    .concat('notices', 'calls', 'cards')
    .map((name) => `answers/${name}`),
  ...['screen', 'person', 'webPages'],
];

/**
 * Runs the app's bundle in an engine with what the phones' own has, and nothing more, and with the files
 * of `device` as its native side. These share the object `phone`, which begins as the given text. Inside
 * and outside know each other by texts only, so no object of Node's gets in.
 */
export function startEngine(
  platform: Platform,
  bundle: string,
  given: string,
  onMessage: (text: string) => void,
) {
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
  const host = {
    send: onMessage,
    encode: (text: string) => utf8.encode(text),
    decode: (bytes: Uint8Array, options: TextDecoderOptions, label: string) =>
      new TextDecoder(label, options).decode(Uint8Array.from(bytes)),
    atob,
    btoa,
  };
  Object.assign(inside, {
    setTimeout: timer(false),
    setInterval: timer(true),
    clearTimeout: stop,
    clearInterval: stop,
    queueMicrotask,
    performance: { now: () => performance.now() },
  });

  const phone = vm.runInContext(`(${given})`, context);
  for (const name of platform === 'ios' ? [...FILES, 'iphone'] : FILES) {
    const filename = join(DEVICE, `${name}.js`);
    const options = { filename, parsingContext: context };
    vm.compileFunction(read(filename), ['phone', 'host'], options)(phone, host);
  }
  run(() => vm.runInContext(read(bundle), context, { filename: bundle }));

  return {
    tell: (text: string): void => phone.receive(text),
    end() {
      isOver = true;
      for (const id of timers.keys()) stop(id);
    },
  };
}
