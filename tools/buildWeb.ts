import { existsSync, globSync, readFileSync, statSync } from 'node:fs';
import { readFile, rename, rm, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';
import { licenceNotices } from './licences.ts';
import { mergeChunks } from './mergeChunks.ts';
import { atOnce, isSmallMachine } from './processors.ts';
import { runPackage } from './run.ts';
import { root } from './setUp.mjs';

type Project = { folder: string; sources: string[]; output: string };

const app: Project = {
  folder: root,
  sources: [
    '{src,configs,assets,public}/**/*.*',
    '{index.ts,app.config.ts,babel.config.js,metro.config.js,package-lock.json,tools/{buildWeb,mergeChunks}.ts}',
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

export const bundle = (
  platform: 'android' | 'ios' | 'web',
  folder: string,
  project = root,
  options: string[] = [],
) =>
  runPackage(
    'expo/bin/cli',
    [
      ...['export', '--platform', platform, '--output-dir', folder, ...options],
      // The bundler would use one of two processors.
      ...(isSmallMachine ? ['--max-workers', String(atOnce)] : []),
    ],
    {
      NODE_ENV: 'production',
      CI: '1',
      // Leaves out of the page what nobody uses, a tenth of it. The bundler calls both unstable.
      ...(platform === 'web' && {
        EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1',
        EXPO_UNSTABLE_TREE_SHAKING: '1',
      }),
    },
    project,
  );

/** Browsers get the files in the form that they have here, so nothing is compressed while serving. */
async function compress(folder: string) {
  const files = globSync('**/*.{js,css,json,svg,ttf,otf,txt}', { cwd: folder });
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

/**
 * Somebody who is signed in needs the files of the main stack right after the first ones. The page
 * has the browser fetch them while it still reads those.
 */
async function fetchAhead(folder: string) {
  const page = join(folder, 'index.html');
  for (const file of globSync('_expo/static/js/*/index-*.js', { cwd: folder })) {
    const code = await readFile(join(folder, file), 'utf8');
    const list = /\["[^"\]]*\/AppStackNavigator-[^\]]*\]/.exec(code)?.[0];
    if (!list) continue;
    const script = `<script>
      if (/isLoggedIn\\W+true/.test(localStorage.getItem('persist:root'))) {
        for (const href of ${list}) {
          const link = document.createElement('link');
          document.head.append(Object.assign(link, { rel: 'preload', as: 'script', href }));
        }
      }
    </script>`;
    const html = await readFile(page, 'utf8');
    await writeFile(
      page,
      html.replace('</head>', () => `${script}</head>`),
    );
  }
}

/** Builds a web app, unless nothing has changed since the last time, and returns its folder. */
export async function buildWeb({ onBuild = () => {}, project = app } = {}) {
  const { folder, output } = project;
  const stateFile = `${output}.state`;
  const state = stateOf(project);
  const isBuilt = existsSync(output) && existsSync(stateFile);
  if (isBuilt && readFileSync(stateFile, 'utf8') === state) return output;

  onBuild();
  // The last good build stays until the next one is complete. Another command may build meanwhile.
  const next = `${output}.${process.pid}`;
  try {
    await bundle('web', next, folder);
    mergeChunks(next, 'AppStackNavigator');
    await writeFile(join(next, 'licences.txt'), licenceNotices());
    await fetchAhead(next);
    await compress(next);
    await rm(output, { recursive: true, force: true });
    await rename(next, output);
  } finally {
    await rm(next, { recursive: true, force: true });
  }
  await writeFile(stateFile, state);
  return output;
}
