import { spawnSync } from 'node:child_process';
import { join } from 'node:path';
import { root } from './setUp.mjs';

/* The same road as `npm start`: sets up what is missing, then runs the checks. */
const start = [join(root, 'tools/start.mjs'), 'tools/checks.ts', ...process.argv.slice(2)];
process.exit(spawnSync(process.execPath, start, { cwd: root, stdio: 'inherit' }).status ?? 1);
