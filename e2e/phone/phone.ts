import { readFileSync } from 'node:fs';
import { setTimeout as pause } from 'node:timers/promises';
import appConfig from '../../app.config.ts';
import { createSandbox, type Sandbox } from '../../sandbox/app.ts';
import { demoSettings } from '../../sandbox/main.ts';
import { startEngine } from './engine.ts';
import type { Platform } from './native/describe.ts';
import { buildOf } from './prepare.ts';
import { ChatService } from './services/chats.ts';
import { DatabaseService } from './services/database.ts';

/** What a phone keeps when the app ends: its storages, and files with their content and time. */
export type Memory = {
  stored: [string, string][];
  secrets: [string, string][];
  files: [string, string, number][];
};
/** How the app comes up: by its icon, unless a link or a notice is given. */
type Start = { url?: string; notice?: object; isInBackground?: boolean; isOffline?: boolean };
/**
 * "fatal" ends the app, "argument" is what the phone refuses, "covered" is what it opens where nobody sees
 * it, "screens" makes it deaf to touches. "stand-in": device/answers lacks an answer.
 */
export type Fault = {
  kind: 'fatal' | 'error' | 'rejection' | 'argument' | 'stand-in' | 'covered' | 'screens';
  text: string;
  stack?: string;
};
type Asked = { url: string; method: string; headers: Record<string, string>; body?: string };
type Message =
  | { type: 'log'; level: string; text: string }
  | { type: 'note'; kind: string; text: string }
  | ({ type: 'fault' } & Fault)
  | ({ type: 'done' } & Answer)
  | ({ type: 'http'; id: number } & Asked)
  | { type: 'socket'; id: number; open?: string; data?: string; close?: number };
type Answer = { id: number; answer?: never; error?: string };

export const HOST = 'http://phone.example';

/**
 * A phone without a screen that runs the app's own bundle, in a demo community of its own. The vendors'
 * services are played, their SDKs are the real ones.
 */
export class Phone {
  readonly faults: Fault[] = [];
  /** What the app asked for and didn't get, and what it did outside. */
  readonly notes: { kind: string; text: string }[] = [];
  readonly sandbox: Sandbox;
  readonly platform: Platform;
  readonly chats;
  readonly database;
  onLog = (_level: string, _text: string) => {};
  onFault = (_fault: Fault) => {};

  #engine?: ReturnType<typeof startEngine>;
  #count = 0;
  readonly #waiting = new Map<number, (answer: Answer) => void>();
  readonly #sockets = new Map<number, ReturnType<ChatService['connect']>>();

  constructor(platform: Platform, sandbox = createSandbox()) {
    this.platform = platform;
    this.sandbox = sandbox;
    this.chats = new ChatService(sandbox.world);
    this.database = new DatabaseService(sandbox.world);
    process.on('unhandledRejection', this.#onRejection);
  }

  #onRejection = (error: unknown) => {
    const { message, stack } = (error ?? {}) as Partial<Error>;
    this.#note({ kind: 'rejection', text: message ?? String(error), stack });
  };
  #note = (fault: Fault) => {
    this.faults.push(fault);
    this.onFault(fault);
  };

  memory = () => this.ask<Memory>('memory');

  /** Starts the app; the second time as after its end, with what the phone has kept. */
  async start(start: Start = {}) {
    const memory = this.#engine && (await this.memory());
    this.#end();
    const { script, native } = buildOf(this.platform);
    const firebase = JSON.stringify({ apiKey: 'demo', projectId: 'demo', appId: 'demo' });
    const extra = {
      ...demoSettings(new URL(HOST).host),
      MESSAGING_URL: undefined,
      DOOR_MODULES_URL: undefined,
      CARD_PAYMENT_TEST_KEY: 'pk_test_demo',
      [`FIREBASE_${this.platform.toUpperCase()}`]: firebase,
    };
    const settings = JSON.stringify({ ...appConfig, extra });
    const how = JSON.stringify({ ...start, memory });
    const given = `{ native: ${readFileSync(native, 'utf8')}, settings: ${settings}, start: ${how} }`;
    // What the phone says reaches the host as a task of its own, as it would between two programs.
    const engine = startEngine(this.platform, script, given, (text) =>
      setImmediate(() => {
        if (this.#engine === engine) this.#receive(JSON.parse(text));
      }),
    );
    this.#engine = engine;
    if (!start.isInBackground) await this.ask('start');
  }

  #end() {
    this.#engine?.end();
    this.#engine = undefined;
    this.#sockets.forEach((socket) => socket.close());
    this.#sockets.clear();
  }

  end() {
    this.#end();
    process.off('unhandledRejection', this.#onRejection);
  }

  #tell(message: object) {
    this.#engine?.tell(JSON.stringify(message));
  }

  #receive(message: Message) {
    if (message.type === 'log') this.onLog(message.level, message.text);
    else if (message.type === 'note') this.notes.push(message);
    else if (message.type === 'fault') this.#note(message);
    else if (message.type === 'done') {
      this.#waiting.get(message.id)?.(message);
      this.#waiting.delete(message.id);
    } else if (message.type === 'http') void this.#send(message.id, message);
    else {
      const { id, open, data, close } = message;
      const tell = (news: object) => this.#tell({ type: 'socket', id, ...news });
      if (open) this.#sockets.set(id, this.chats.connect(tell));
      else if (data) this.#sockets.get(id)?.send(data);
      else if (close !== undefined) this.#sockets.get(id)?.close();
    }
  }

  async #send(id: number, asked: Asked) {
    const engine = this.#engine;
    const answer = await this.#answer(asked).catch((error) => ({ error: String(error) }));
    if (this.#engine === engine) this.#tell({ type: 'http', id, ...answer });
  }

  /** From the vendors' services, else from the demo community. */
  async #answer({ url, method, headers, body }: Asked) {
    const content = body ? Buffer.from(body, 'base64') : undefined;
    const request = new Request(url, { method, headers, body: content });
    const answer =
      (await this.database.answer(request)) ??
      (await this.chats.answer(request)) ??
      (await this.sandbox.app.fetch(request));
    const bytes = Buffer.from(await answer.arrayBuffer()).toString('base64');
    return { status: answer.status, headers: Object.fromEntries(answer.headers), body: bytes };
  }

  /** One of the `commands` that the files of `device` name. */
  ask<Result = unknown>(what: string, ...args: unknown[]) {
    return new Promise<Result>((resolve, reject) => {
      const id = ++this.#count;
      this.#waiting.set(id, ({ answer, error }) =>
        error ? reject(new Error(error)) : resolve(answer as Result),
      );
      this.#tell({ type: 'do', id, what, args });
    });
  }

  /** Tries until it works, as somebody who looks at the screen. */
  async #until<Result>(work: () => Promise<Result>, seconds = 60) {
    const end = Date.now() + seconds * 1000;
    for (;;) {
      try {
        return await work();
      } catch (error) {
        if (Date.now() > end) throw error;
        await pause(50);
      }
    }
  }

  /** The text on the screen, with fields, named buttons and pictures, one a line. */
  read = () => this.ask<string>('read');
  /** `nth` counts from the first one; else it is the frontmost of that name. */
  press = (name: string, nth?: number) => this.#until(() => this.ask('press', name, nth));
  type = (name: string, text: string) => this.#until(() => this.ask('type', name, text));
  back = () => this.ask('back');
  pause = (milliseconds: number) => pause(milliseconds);
  /** Waits for what nobody sees, such as a file. */
  wait = (until: () => Promise<boolean>, seconds?: number) =>
    this.#until(async () => {
      if (!(await until())) throw new Error(`It never came to this: ${until}`);
    }, seconds);

  see = (text: string | RegExp, seconds?: number) =>
    this.#until(async () => {
      const screen = await this.read();
      const isThere = text instanceof RegExp ? text.test(screen) : screen.includes(text);
      if (!isThere) throw new Error(`“${text}” doesn’t appear:\n${screen}`);
    }, seconds);

  /** From the welcome screen to the first screen of the account. */
  async signIn(email: string, password = 'Welcome1') {
    await this.press('Login');
    await this.type('Email', email);
    await this.press('Next');
    await this.type('Password', password);
    await this.press('Login');
  }
}
