import { existsSync, globSync, readFileSync, statSync } from 'node:fs';
import { readFile, rename, rm, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';
import { runPackage } from './run.ts';
import { root } from './setUp.mjs';

type Project = { folder: string; sources: string[]; output: string };

const app: Project = {
  folder: root,
  sources: [
    '{src,configs,assets,public}/**/*.*',
    '{index.ts,app.config.ts,babel.config.js,metro.config.js,package-lock.json,tools/buildWeb.ts}',
  ],
  output: join(root, 'build/web'),
};
const isTest = (path: string) => /[.]test[.]tsx?$/.test(path);

/** Changes whenever a file that the build reads is changed, added or removed. */
const stateOf = ({ sources }: Project) =>
  globSync(sources, { cwd: root, exclude: isTest })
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

/**
 * Chromium then reads a whole file while it arrives, instead of each module when it is first needed:
 * a fifth less work before the first screen. Other browsers see a comment.
 */
const READ_AHEAD = '//# allFunctionsCalledOnLoad\n';

/** Browsers get the files in the form that they have here, so nothing is compressed while serving. */
async function finish(folder: string) {
  const files = globSync('**/*.{js,css,json,svg,ttf,otf}', { cwd: folder });
  const params = { [constants.BROTLI_PARAM_QUALITY]: 9 };
  await Promise.all(
    files.map(async (file) => {
      const path = join(folder, file);
      let content = await readFile(path);
      if (file.endsWith('.js')) {
        content = Buffer.concat([Buffer.from(READ_AHEAD), content]);
        await writeFile(path, content);
      }
      await writeFile(`${path}.br`, await promisify(brotliCompress)(content, { params }));
      await writeFile(`${path}.gz`, await promisify(gzip)(content));
    }),
  );
}

/** Builds a web app, unless nothing has changed since the last time, and returns its folder. */
export async function buildWeb({ onBuild = () => {}, project = app } = {}) {
  const { folder, output } = project;
  const stateFile = `${output}.state`;
  const state = stateOf(project);
  const isBuilt = existsSync(output) && existsSync(stateFile);
  if (isBuilt && readFileSync(stateFile, 'utf8') === state) return output;

  onBuild();
  // The last good build stays until the next one is complete.
  const next = `${output}.next`;
  await rm(next, { recursive: true, force: true });
  await bundle('web', next, folder);
  await finish(next);
  await rm(output, { recursive: true, force: true });
  await rename(next, output);
  await writeFile(stateFile, state);
  return output;
}
