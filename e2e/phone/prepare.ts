import { globSync } from 'node:fs';
import { writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { bundle } from '../../tools/buildWeb.ts';
import { run } from '../../tools/run.ts';
import { root } from '../../tools/setUp.mjs';
import { describeNative, type Platform } from './native/describe.ts';

/** Where a build lies: the app's bundle, and the list of what the phone offers it. */
export function buildOf(platform: Platform) {
  const folder = join(root, 'build', platform);
  const [script] = globSync(`${folder}/_expo/static/js/*/*.js`);
  return { folder, script, native: join(folder, 'native.json') };
}

/** Bundles the app as a phone's build does, which shortens nothing, but so that other engines can run it. */
export async function preparePhone(platform: Platform) {
  const { folder, native } = buildOf(platform);
  await bundle(platform, folder, root, ['--no-bytecode', '--no-minify']);
  await writeFile(native, JSON.stringify(describeNative(platform)));
}

const COMPILERS: Partial<Record<NodeJS.Platform, string>> = {
  darwin: 'osx-bin/hermesc',
  win32: 'win64-bin/hermesc.exe',
};

/** The phones' engine knows less of the language than the one that plays it here. */
export function compileForPhone(platform: Platform) {
  const { folder, script } = buildOf(platform);
  const compiler = COMPILERS[process.platform] ?? 'linux64-bin/hermesc';
  return run(`${root}/node_modules/hermes-compiler/hermesc/${compiler}`, [
    ...['-emit-binary', '-O0', '-w', '-out', join(folder, 'app.hbc')],
    script,
  ]);
}
