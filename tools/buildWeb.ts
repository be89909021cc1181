import { existsSync, globSync, readFileSync, statSync } from 'node:fs';
import { readFile, rename, rm, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';
import { runPackage } from './run.ts';
import { root } from './setUp.mjs';

const SOURCES = [
  '{src,configs,assets,public}/**/*.*',
  '{index.ts,app.config.ts,babel.config.js,metro.config.js,package-lock.json,tools/buildWeb.ts}',
];
const isTest = (path: string) => /[.]test[.]tsx?$/.test(path);

/** Changes whenever a file that the build reads is changed, added or removed. */
const stateOfSources = () =>
  globSync(SOURCES, { cwd: root, exclude: isTest })
    .sort()
    .map((path) => `${path} ${statSync(join(root, path)).mtimeMs}`)
    .join('\n');

export const bundle = (platform: 'android' | 'ios' | 'web', folder: string, project = root) =>
  runPackage(
    'expo/bin/cli',
    ['export', '--platform', platform, '--output-dir', folder],
    {
      NODE_ENV: 'production',
      CI: '1',
      // Leaves out of the page what nobody uses, a tenth of it.
      ...(platform === 'web' && {
        EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1',
        EXPO_UNSTABLE_TREE_SHAKING: '1',
      }),
    },
    project,
  );

/** Browsers get the files in the form that they have here, so nothing is compressed while serving. */
async function compress(folder: string) {
  const files = globSync('**/*.{js,css,json,svg,ttf,otf}', { cwd: folder });
  const params = { [constants.BROTLI_PARAM_QUALITY]: 9 };
  await Promise.all(
    files.map(async (file) => {
      const path = join(folder, file);
      const content = await readFile(path);
      await writeFile(`${path}.br`, await promisify(brotliCompress)(content, { params }));
      await writeFile(`${path}.gz`, await promisify(gzip)(content));
    }),
  );
}

/** Builds the web app, unless nothing has changed since the last time, and returns its folder. */
export async function buildWeb(onBuild = () => {}) {
  const folder = join(root, 'build/web');
  const stateFile = join(root, 'build/web.state');
  const state = stateOfSources();
  const isCurrent = existsSync(folder) && existsSync(stateFile);
  if (isCurrent && readFileSync(stateFile, 'utf8') === state) return folder;

  onBuild();
  // The last good build stays until the next one is complete.
  const next = `${folder}.next`;
  await rm(next, { recursive: true, force: true });
  await bundle('web', next);
  await compress(next);
  await rm(folder, { recursive: true, force: true });
  await rename(next, folder);
  await writeFile(stateFile, state);
  return folder;
}
