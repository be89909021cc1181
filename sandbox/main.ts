import { readFileSync } from 'node:fs';
import type { Server } from 'node:http';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { serve } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';
import appConfig, { BROWSER_SETTINGS } from '../app.config.ts';
import { createSandbox, type Sandbox } from './app.ts';

type Options = {
  port: number;
  /** The folder of the built web app. */
  web: string;
  /** Settings of the app that differ from the usual ones. */
  settings?: Record<string, string>;
  sandbox?: Sandbox;
};

/** Sessions that outlive the server, see `Sessions`. */
export const sessionsFile = fileURLToPath(new URL('../build/sessions.json', import.meta.url));

/** What this machine's environment sets, such as APP_NAME. The rest leaves the usual values alone. */
const chosen = () =>
  Object.fromEntries(
    BROWSER_SETTINGS.filter((name) => process.env[name]).map((name) => [name, process.env[name]]),
  );

/** The settings with which the app takes the demo community for the server, and for all vendors. */
export const demoSettings = (host: string) => ({
  ENVIRONMENT: 'development',
  API_URL: `http://${host}/api/`,
  ASSETS_URL: `http://${host}/`,
  PUSH_URL: `http://${host}/sandbox/push`,
  MESSAGING_URL: `http://${host}/sandbox/messaging`,
  CARDS_URL: `http://${host}/sandbox/payments`,
  MEALME_STORE_URL: `http://${host}/sandbox/payments/store`,
  MEALME_API_URL: `http://${host}/sandbox/payments`,
  MEALME_SDK_DEV_KEY: 'demo',
  MEALME_DEV_ID_TOKEN: 'demo',
  COOLAUTOMATION_API_URL: `http://${host}/sandbox/thermostats/`,
  SALTO_OAUTH_URL: `http://${host}/sandbox/locks/salto-ks`,
  SALTO_API_URL: `http://${host}/sandbox/locks/salto-ks`,
  SALTO_REDIRECT_URI: `http://${host}/sandbox/doors/signed-in`,
  SALTO_CLIENT_ID: 'demo',
  SALTO_SDK_API_KEY: 'demo',
  DORMAKABA_OATH_API_URL: `http://${host}/sandbox/locks/dormakaba`,
  DORMAKABA_API_KEY: 'demo',
  DORMAKABA_APP_ID: '12345678',
  DORMAKABA_PREAUTH_PASSWORD: 'demo',
  BRIVO_SDK_CLIENT_ID: 'demo',
  BRIVO_SDK_CLIENT_SECRET: 'demo',
  REMOTE_LOCK_SUB_KEY: 'demo',
  REMOTE_LOCK_INTEGRATION_ID: 'demo',
  DOOR_MODULES_URL: `http://${host}/sandbox/door-modules`,
  BUTTERFLYMX_OATH_API_URL: `http://${host}/sandbox/butterflymx/`,
  BUTTERFLYMX_API_URL: `http://${host}/sandbox/butterflymx/`,
  BUTTERFLYMX_CLIENT_ID: 'demo',
  BUTTERFLYMX_SECRET_ID: 'demo',
  BUTTERFLYMX_REDIRECT_URI: `http://${host}/sandbox/doors/signed-in`,
  BUTTERFLYMX_TENANT_ID: '1',
  AKUVOX_API_URL: `http://${host}/sandbox/akuvox/`,
  AKUVOX_CLIENT_ID: 'demo',
  AKUVOX_CLIENT_SECRET: 'demo',
  RENTLY_API_URL: `http://${host}/sandbox/rently/`,
  RENTLY_ROCKS_API_URL: `http://${host}/sandbox/rently/`,
  CALENDAR_URL: `http://${host}/sandbox/calendar`,
  LABELS_URL: `http://${host}/sandbox/labels`,
  PARKING_LINK_HOST: `${host}/sandbox/parking`,
  PARKING_LINK_STAGING_HOST: `${host}/sandbox/parking`,
});

/** The page with its settings, which are those of the address that the browser asked for. */
export function pageWithSettings(html: string, host: string, more: Record<string, string> = {}) {
  const settings = {
    ...demoSettings(host),
    APP_VERSION: appConfig.version,
    ...chosen(),
    ...more,
  };
  const json = JSON.stringify(settings).replaceAll('<', '\\u003c');
  return html.replace('</title>', () => `</title><script>window.__SETTINGS__ = ${json}</script>`);
}

/** Only this machine is served, unless HOST says otherwise for trying on a phone. */
export const listen = ({ fetch }: Hono, port: number) =>
  new Promise<Server>((resolve, reject) => {
    const server = serve({ fetch, port, hostname: process.env.HOST || '127.0.0.1' }) as Server;
    server.once('listening', () => resolve(server));
    server.once('error', reject);
  });

/** Serves the built app, its pictures and the sandbox at one address. */
export function startServer({
  port,
  web,
  settings,
  sandbox = createSandbox({ sessionsFile, isContrary: Boolean(process.env.CONTRARY) }),
}: Options) {
  const page = (request: Request) => {
    // Another command may have built the app anew, and the files that the old page names are gone.
    const html = readFileSync(join(web, 'index.html'), 'utf8');
    return new Response(pageWithSettings(html, request.headers.get('host') ?? '', settings), {
      headers: { 'content-type': 'text/html; charset=utf-8', 'cache-control': 'no-cache' },
    });
  };

  const app = new Hono();
  app.get('/', (c) => page(c.req.raw));
  app.use(
    serveStatic({
      root: web,
      precompressed: true,
      // The names of these files change with their content.
      onFound: (_, c) => c.header('Cache-Control', 'public, max-age=31536000, immutable'),
    }),
  );
  app.all('*', async (c) => {
    const answer = await sandbox.app.fetch(c.req.raw, c.env);
    const wantsPage = c.req.method === 'GET' && c.req.header('accept')?.includes('text/html');
    return answer.status === 404 && wantsPage ? page(c.req.raw) : answer;
  });

  return listen(app, port);
}
