import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { delimiter, dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

/*
 * The first step of every command. It runs on whatever Node is there, before anything is installed,
 * so it uses nothing but Node itself.
 */
export const root = dirname(dirname(fileURLToPath(import.meta.url)));
const isWindows = process.platform === 'win32';
const projectNode = join(root, 'node_modules/node/bin', isWindows ? 'node.exe' : 'node');

/** @type {(sentence: string) => never} */
export function fail(sentence) {
  console.error(`\n${sentence}\n`);
  process.exit(1);
}

const packagesOf = (lockFile) => {
  try {
    return JSON.parse(readFileSync(join(root, lockFile), 'utf8')).packages;
  } catch {
    return undefined;
  }
};

/** npm notes what it has installed. Optional packages may be missing: they are for other systems. */
function isInstalled() {
  const wanted = packagesOf('package-lock.json') ?? {};
  const present = packagesOf('node_modules/.package-lock.json');
  if (!present) return false;
  return Object.entries(wanted).every(
    ([path, { version, optional }]) =>
      path === '' || (present[path] ? present[path].version === version : optional),
  );
}

function npm(...args) {
  // The project's own Node must not run npm while npm replaces it.
  const PATH = (process.env.PATH ?? '')
    .split(delimiter)
    .filter((folder) => !folder.startsWith(join(root, 'node_modules')))
    .join(delimiter);
  const { status, error, stderr } = spawnSync('npm', [...args, '--no-audit', '--no-fund'], {
    cwd: root,
    encoding: 'utf8',
    shell: isWindows,
    env: { ...process.env, PATH, npm_config_loglevel: 'error' },
    stdio: ['ignore', 'ignore', 'pipe'],
  });
  if (error) fail('npm was not found. It comes with Node: install Node 20 or later.');
  if (status !== 0) {
    const line =
      /^Error: (.+)$/m.exec(stderr) ?? /^npm error (?!code|errno|syscall)(.+)$/m.exec(stderr);
    const reason = line?.[1] ?? 'npm gave up';
    fail(`The packages could not be installed: ${reason}`);
  }
}

/** Installs what is missing and returns the Node that the project's tools run on. */
export function setUp() {
  if (Number(process.versions.node.split('.')[0]) < 20) {
    fail(`This needs Node 20 or later; here is ${process.version}.`);
  }
  if (!isInstalled()) {
    console.log('Installing packages. The first time this takes a minute or two.');
    if (existsSync(join(root, 'node_modules'))) npm('install', '--no-save');
    else npm('ci');
  }
  // Some set-ups of npm don't run the step that puts the project's Node in place.
  if (!existsSync(projectNode)) npm('rebuild', 'node');
  if (!existsSync(projectNode)) fail('The package "node" could not be installed on this system.');
  return projectNode;
}
