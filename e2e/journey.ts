import type { Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { Page } from 'playwright-core';
import { createSandbox, type Sandbox } from '../sandbox/app.ts';
import { startServer } from '../sandbox/main.ts';

export const PHONE = { viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true };

/** For what never comes. On a slow machine a page takes its time. */
const LIMIT = 60_000;

/** What a journey has: its own browser page, and a server with a fresh demo community behind it. */
export class Stage {
  readonly page: Page;
  readonly sandbox: Sandbox = createSandbox();
  url = '';
  #server?: Server;
  readonly #web: string;

  constructor(page: Page, web: string) {
    this.page = page;
    page.setDefaultTimeout(LIMIT);
    this.#web = web;
  }

  /** Starts the server, the second time at the address that it had before. */
  async startServer(settings?: Record<string, string>) {
    const port = Number(new URL(this.url || 'http://localhost').port);
    const { sandbox } = this;
    this.#server = await startServer({ port, web: this.#web, settings, sandbox });
    this.url = `http://localhost:${(this.#server.address() as AddressInfo).port}/`;
  }

  async stopServer() {
    const server = this.#server;
    if (!server) return;
    server.closeAllConnections();
    await new Promise((resolve) => server.close(resolve));
  }

  async open(settings?: Record<string, string>) {
    await this.startServer(settings);
    await this.page.goto(this.url);
  }

  /** A phone of somebody else's. In a second tab the first one would hardly be drawn any more. */
  async openPhone() {
    const page = await this.page.context().browser()?.newPage(PHONE);
    if (!page) throw new Error('There is no browser for somebody else.');
    page.setDefaultTimeout(LIMIT);
    return page;
  }

  /** Somebody else, with a phone of their own, in the same community. */
  async meet(email: string) {
    const page = await this.openPhone();
    const other = new Stage(page, this.#web);
    other.url = this.url;
    await page.goto(this.url);
    await other.signIn(email);
    return other;
  }

  /** A second tab of the same browser. */
  async openTab() {
    const other = new Stage(await this.page.context().newPage(), this.#web);
    await other.page.goto(this.url);
    return other;
  }

  /** As if another tab or app came to the front. */
  leave = () => this.#show('hidden');
  comeBack = () => this.#show('visible');
  #show(state: DocumentVisibilityState) {
    return this.page.evaluate((value) => {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true });
      Object.defineProperty(document, 'hidden', { value: value === 'hidden', configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }, state);
  }

  button(name: string) {
    return this.page.getByRole('button', { name, exact: true });
  }

  /** Every first page of a signed-in person has it, whatever else is there. */
  get menu() {
    return this.page.getByTestId('Icon').and(this.page.getByRole('button', { name: /^Menu/ }));
  }

  async choose(entry: string) {
    await this.menu.click();
    await this.page.getByRole('menuitem', { name: entry }).click();
  }

  async writeInChat(text: string) {
    await this.page.getByRole('textbox', { name: 'Type a message' }).fill(text);
    await this.button('Send').click();
  }

  /** With a finger. */
  async drawSignature() {
    const pad = this.page.getByTestId('signaturePad');
    await pad.hover({ position: { x: 40, y: 40 } });
    await this.page.mouse.down();
    await pad.hover({ position: { x: 120, y: 80 } });
    await this.page.mouse.up();
  }

  async signOut() {
    await this.choose('Settings');
    await this.button('Log out').click();
  }

  /** From the welcome screen to the first screen of the account. */
  async signIn(email: string, password = 'Welcome1') {
    await this.button('Login').click();
    await this.page.getByRole('textbox', { name: 'Email' }).fill(email);
    await this.button('Next').click();
    await this.page.getByLabel('Password').fill(password);
    await this.button('Login').click();
  }
}

type Steps = (stage: Stage) => Promise<void>;
export const journeys: { name: string; steps: Steps }[] = [];

/** A road through the built app in a real browser. */
export const journey = (name: string, steps: Steps) => void journeys.push({ name, steps });
