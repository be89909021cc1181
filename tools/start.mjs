import { spawn } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, dirname, join } from 'node:path';
import { root, setUp } from './setUp.mjs';

/*
 * node tools/start.mjs [SCRIPT] [ARGUMENTS]: installs what is missing, then runs a script, the app
 * itself unless another one is named, with the project's own Node.
 */
const node = setUp();
const [script = 'tools/serve.ts', ...rest] = process.argv.slice(2);

const child = spawn(
  node,
  [
    ...(existsSync(join(root, '.env')) ? ['--env-file=.env'] : []),
    '--disable-warning=MODULE_TYPELESS_PACKAGE_JSON',
    join(root, script),
    ...rest,
  ],
  {
    cwd: root,
    stdio: 'inherit',
    env: {
      ...process.env,
      PATH: [dirname(node), join(root, 'node_modules/.bin'), process.env.PATH].join(delimiter),
      // The tools of the app ask nobody outside.
      EXPO_OFFLINE: '1',
      EXPO_NO_TELEMETRY: '1',
    },
  },
);
// Ctrl+C reaches both; the child decides when it is done.
process.on('SIGINT', () => {});
process.on('SIGTERM', () => child.kill('SIGTERM'));
child.on('exit', (code, signal) => process.exit(code ?? (signal === 'SIGINT' ? 0 : 1)));
