import { spawnSync } from 'node:child_process';
import {
  existsSync,
  globSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { join } from 'node:path';
import { brotliCompressSync, constants, gzipSync } from 'node:zlib';

const SOURCES = [
  '{src,configs,assets,public}/**/*.*',
  '{index.ts,app.config.ts,babel.config.js,metro.config.js,package-lock.json,tools/buildWeb.ts}',
];
const isTest = (path: string) => /[.]test[.]tsx?$/.test(path);

/** Changes whenever a file that the build reads is changed, added or removed. */
const stateOfSources = (root: string) =>
  globSync(SOURCES, { cwd: root, exclude: isTest })
    .sort()
    .map((path) => `${path} ${statSync(join(root, path)).mtimeMs}`)
    .join('\n');

/** The first line of the bundler's complaint says what is wrong; the rest is its own stack. */
const firstError = (output: string) =>
  output
    .split('\n')
    .map((line) => line.trim())
    .find((line) => /error|unable|cannot|failed/i.test(line)) ?? 'the bundler gave up';

export function bundle(root: string, platform: 'web' | 'android' | 'ios', folder: string) {
  const cli = join(root, 'node_modules/expo/bin/cli');
  const { status, stdout, stderr } = spawnSync(
    process.execPath,
    [cli, 'export', '--platform', platform, '--output-dir', folder],
    {
      cwd: root,
      encoding: 'utf8',
      env: {
        ...process.env,
        NODE_ENV: 'production',
        CI: '1',
        // Leaves out what nobody uses: a tenth of the first page.
        EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1',
        EXPO_UNSTABLE_TREE_SHAKING: '1',
      },
    },
  );
  if (status !== 0) throw new Error(firstError(`${stderr}\n${stdout}`));
}

function compress(folder: string) {
  for (const name of globSync('**/*.{js,css,json,svg,ttf,otf}', { cwd: folder })) {
    const path = join(folder, name);
    const content = readFileSync(path);
    const params = { [constants.BROTLI_PARAM_QUALITY]: 9 };
    writeFileSync(`${path}.br`, brotliCompressSync(content, { params }));
    writeFileSync(`${path}.gz`, gzipSync(content));
  }
}

/** Builds the web app, unless nothing has changed since the last time, and returns its folder. */
export function buildWeb(root: string) {
  const folder = join(root, 'build/web');
  const stateFile = join(root, 'build/web.state');
  const state = stateOfSources(root);
  if (existsSync(folder) && existsSync(stateFile) && readFileSync(stateFile, 'utf8') === state) {
    return folder;
  }
  console.log('Building the app. This takes about a minute.');
  const next = `${folder}.next`;
  rmSync(next, { recursive: true, force: true });
  bundle(root, 'web', next);
  compress(next);
  rmSync(folder, { recursive: true, force: true });
  renameSync(next, folder);
  writeFileSync(stateFile, state);
  return folder;
}
