import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from './setUp.mjs';

type Package = { dev?: boolean; optional?: boolean; version: string; license?: string };

/** The notices that the licences of the shipped packages ask for, as one text. */
export function licenceNotices() {
  const lock = JSON.parse(readFileSync(join(root, 'package-lock.json'), 'utf8'));
  const shipped = Object.entries(lock.packages as Record<string, Package>).filter(
    ([path, { dev, optional }]) => path !== '' && !dev && !optional,
  );
  const notices = new Map<string, string>();
  for (const [path, { version, license = 'see its text' }] of shipped) {
    const folder = join(root, path);
    const files = existsSync(folder) ? readdirSync(folder) : [];
    const file = files.find((one) => /^(licen[sc]e|copying)/i.test(one));
    if (!file) continue;
    const name = path.split('node_modules/').at(-1);
    notices.set(
      `${name} ${version}`,
      `${name} ${version} (${license})\n\n${readFileSync(join(folder, file), 'utf8').trim()}`,
    );
  }
  return [...notices.values()].join(`\n\n${'-'.repeat(80)}\n\n`);
}
