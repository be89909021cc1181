import { execFileSync } from 'node:child_process';
import { globSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from '../../../tools/setUp.mjs';
import { asKotlin, forPhones } from './apple.ts';

export type Platform = 'android' | 'ios';
export type Source = { file: string; text: string };

export const packages = join(root, 'node_modules');
export const read = (file: string) => readFileSync(file, 'utf8');

/** What Expo links into the phone's build, by its own tool. */
export const linked = (...command: string[]) =>
  JSON.parse(
    execFileSync(
      process.execPath,
      [
        `${packages}/expo-modules-autolinking/bin/expo-modules-autolinking.js`,
        ...command,
        '--json',
      ],
      { cwd: root, encoding: 'utf8', maxBuffer: 2 ** 26 },
    ),
  );

/** A text such as "image/*" begins no comment. */
const withoutComments = (text: string) =>
  text.replace(
    /("""[\s\S]*?"""|"(?:\\.|[^"\\\n])*"|'(?:\\.|[^'\\])')|\/\*[\s\S]*?\*\/|\/\/.*/g,
    '$1',
  );

/** Old architecture, tests, generated code, and what only a build with a flag of its own contains. */
const LEFT_OUT =
  /(^|\/)(oldarch|paper|test|androidTest|onramp|node_modules|macos|Tests|Benchmarks|FBReactNativeSpec)\//;

export function sourcesIn(folder: string, platform: Platform): Source[] {
  const pattern = platform === 'ios' ? '**/*.{swift,m,mm}' : '**/*.{kt,java}';
  return globSync(pattern, { cwd: folder })
    .filter((file) => !LEFT_OUT.test(file))
    .map((file) => {
      const text = withoutComments(read(join(folder, file)));
      if (platform === 'android') return { file, text };
      return { file, text: file.endsWith('.swift') ? asKotlin(text) : forPhones(text) };
    });
}
