import { spawn, spawnSync } from 'node:child_process';
import { networkInterfaces } from 'node:os';
import { createInterface } from 'node:readline';
import { getPort } from './port.ts';
import { fail, root } from './setUp.mjs';
import { welcome } from './welcome.ts';

/*
 * Development with fast refresh: in a browser, or with "android" or "ios" on a phone or simulator.
 * The bundler runs one port above the server that pages come from.
 */
const target = process.argv[2];
const has = (command: string) => !spawnSync(command, ['--version']).error;
if (target === 'android' && !has('adb')) {
  fail('The Android SDK was not found: install Android Studio and put its "adb" on the PATH.');
}
if (target === 'android' && !process.env.JAVA_HOME && !has('java')) {
  fail(
    'Java was not found: set JAVA_HOME to the one that Android Studio brings, its folder "jbr".',
  );
}
if (target === 'ios' && !has('xcodebuild')) fail('An iPhone app is built on a Mac with Xcode.');

const port = await getPort();
const bundler = port + 1;

const server = spawn(
  process.execPath,
  [
    ...['--watch', '--watch-preserve-output', '--disable-warning=MODULE_TYPELESS_PACKAGE_JSON'],
    ...[`${root}/tools/devServer.ts`, String(port), String(bundler)],
  ],
  { stdio: ['ignore', 'inherit', 'inherit'] },
);

// A phone finds this machine in the network, an Android emulator at an address of its own.
const inNetwork = Object.values(networkInterfaces())
  .flat()
  .find((one) => one?.family === 'IPv4' && !one.internal)?.address;
const onThisMachine = target === 'android' ? '10.0.2.2' : 'localhost';
const host = `${(process.env.HOST && inNetwork) || onThisMachine}:${port}`;
const command = target ? [`run:${target}`] : ['start', '--localhost'];
const child = spawn(
  process.execPath,
  [`${root}/node_modules/expo/bin/cli`, ...command, '--port', String(bundler)],
  {
    cwd: root,
    stdio: ['inherit', target ? 'inherit' : 'pipe', 'inherit'],
    env: {
      ENVIRONMENT: 'development',
      API_URL: `http://${host}/api/`,
      ASSETS_URL: `http://${host}/`,
      MESSAGING_URL: `http://${host}/sandbox/messaging`,
      LABELS_URL: `http://${host}/sandbox/labels`,
      ...(process.stdout.isTTY && { FORCE_COLOR: '1' }),
      ...process.env,
    },
  },
);
process.on('SIGTERM', () => child.kill());
child.on('exit', (code) => {
  server.kill();
  process.exit(code ?? 0);
});

if (child.stdout) {
  for await (const line of createInterface(child.stdout)) {
    // A page from the bundler's own address would not find the sandbox.
    if (line.includes(`localhost:${bundler}`)) welcome(port);
    else console.log(line);
  }
} else welcome(port);
