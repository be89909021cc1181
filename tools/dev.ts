import { spawn, spawnSync } from 'node:child_process';
import { connect } from 'node:net';
import { Hono } from 'hono';
import { proxy } from 'hono/proxy';
import { createSandbox } from '../sandbox/app.ts';
import { listen, pageWithSettings, sessionsFile } from '../sandbox/main.ts';
import { getPort } from './port.ts';
import { fail, root } from './setUp.mjs';
import { welcome } from './welcome.ts';

/*
 * Development with fast refresh: in a browser, or with "android" or "ios" on a phone or simulator.
 * The sandbox answers what it knows; the rest is the bundler's, which runs one port above.
 */
const target = process.argv[2];
const port = await getPort();
const bundler = port + 1;

const has = (command: string) => !spawnSync(command, ['--version']).error;
if (target === 'android' && !has('adb')) {
  fail('The Android SDK was not found: install Android Studio and put its "adb" on the PATH.');
}
if (target === 'ios' && !has('xcodebuild')) fail('An iPhone app is built on a Mac with Xcode.');

const sandbox = createSandbox({ sessionsFile }).app;
const app = new Hono();
app.all('*', async (c) => {
  const answer = await sandbox.fetch(c.req.raw, c.env);
  const isOurs = /^\/(api|sandbox)\//.test(c.req.path);
  if (isOurs || answer.status !== 404) return answer;
  const file = await proxy(
    `http://localhost:${bundler}${c.req.url.slice(new URL(c.req.url).origin.length)}`,
    c.req,
  );
  if (!file.headers.get('content-type')?.includes('text/html')) return file;
  return c.html(pageWithSettings(await file.text(), c.req.header('host') ?? ''));
});

const server = await listen(app, port);
// The page hears of changed files through a socket.
server.on('upgrade', (request, socket, head) => {
  const target = connect(bundler, 'localhost', () => {
    const headers = request.rawHeaders.map((text, i) => text + (i % 2 ? '\r\n' : ': ')).join('');
    target.write(`GET ${request.url} HTTP/1.1\r\n${headers}\r\n`);
    target.write(head);
    target.pipe(socket).pipe(target);
  });
  target.on('error', () => socket.destroy());
  socket.on('error', () => target.destroy());
});

// An Android emulator sees this machine at an address of its own.
const host = `${target === 'android' ? '10.0.2.2' : 'localhost'}:${port}`;
const command = target ? [`run:${target}`] : ['start', '--localhost'];
const child = spawn(
  process.execPath,
  [`${root}/node_modules/expo/bin/cli`, ...command, '--port', String(bundler)],
  {
    cwd: root,
    stdio: 'inherit',
    env: {
      ENVIRONMENT: 'development',
      API_URL: `http://${host}/api/`,
      ASSETS_URL: `http://${host}/`,
      ...process.env,
    },
  },
);
process.on('SIGTERM', () => child.kill());
child.on('exit', (code) => process.exit(code ?? 0));
welcome(port);
