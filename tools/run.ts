import { execFile } from 'node:child_process';
import { promisify, stripVTControlCharacters } from 'node:util';
import { root } from './setUp.mjs';

const execute = promisify(execFile);

/** Runs a program to its end and returns what it printed; a failure carries that as its message. */
export async function run(
  command: string,
  args: string[],
  env: Record<string, string> = {},
  cwd = root,
) {
  const options = { cwd, env: { ...process.env, ...env }, maxBuffer: 2 ** 28 };
  try {
    const { stdout, stderr } = await execute(command, args, options);
    return stdout + stderr;
  } catch (error) {
    const { stdout = '', stderr = '', message } = error as Error & Record<string, string>;
    throw new Error(stripVTControlCharacters(`${stdout}\n${stderr}`).trim() || message);
  }
}

/** Runs the command of a package, such as "eslint". */
export const runPackage = (
  file: string,
  args: string[],
  env?: Record<string, string>,
  cwd?: string,
) => run(process.execPath, [`${root}/node_modules/${file}`, ...args], env, cwd);
