import { createHash } from 'node:crypto';
import { globSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { basename, join } from 'node:path';

const WEB = '/_expo/static/js/web/';
/** What more pages than these share comes with the common file; in the others it is repeated. */
const FEW = 8;
/** A longer piece of code keeps a file of its own, in characters. */
const LONG = 6000;

/** In the code that loads something late: the files to fetch for it. The first is its own. */
const FILE_LISTS = /\["\/_expo\/static\/js\/web\/[^\]]+\]/g;
const namesIn = (list: string) => (JSON.parse(list) as string[]).map((path) => basename(path));
const isShared = (name: string) => name.startsWith('__shared-');

/**
 * Stands at the top of the files of the first screen. Browsers that know it read them as a whole in
 * the background. Otherwise each function is read when it is first called, while the person waits.
 */
const ALL_IN_USE = '//# allFunctionsCalledOnLoad\n';

/** The last line of each file tells that it has been read to its end. Joined files need it once. */
const withoutEnd = (code: string) => code.replace(/\n\(function\(\)\{var s=typeof document.*$/, '');

const LATE_MODULES = /"paths":(\{.*?\})/g;
const DEFINITIONS = /\},(\d+),[[{]/g;

/** What is missing here would be noticed when somebody needs it, such as to sign out. */
function checkFiles(folder: string) {
  const files = globSync('*.js', { cwd: folder }).map((name) => {
    const code = readFileSync(join(folder, name), 'utf8');
    return { name, code, modules: new Set([...code.matchAll(DEFINITIONS)].map(([, id]) => id)) };
  });
  const holds = (names: string[], id: string) =>
    files.some(({ name, modules }) => names.includes(name) && modules.has(id));
  for (const { name, code } of files) {
    for (const [, paths] of code.matchAll(LATE_MODULES)) {
      // A single file comes without a list.
      for (const [id, list] of Object.entries<string | string[]>(JSON.parse(paths))) {
        if (
          holds(
            [list].flat().map((path) => basename(path)),
            id,
          )
        )
          continue;
        throw new Error(`${name} asks for module ${id}, which is in none of its files.`);
      }
    }
  }
}

/**
 * The bundler makes a file of every piece of code that some pages share: hundreds by now, and a page
 * may ask for a hundred of them. Here they become few: what the first page after the sign-in loads,
 * what most other pages share, and one file for each page. If an upgrade of the bundler breaks this, leave
 * it out: the app works without, and starts more slowly.
 */
export function mergeChunks(folder: string, firstPage: string) {
  const place = join(folder, WEB);
  const files = new Map(
    globSync('*.js', { cwd: place }).map((name) => [name, readFileSync(join(place, name), 'utf8')]),
  );
  /** What each page shares with others. A page may lie in a shared file itself. */
  const sharedBy = new Map<string, string[]>();
  for (const [list] of [...files.values()].flatMap((code) => [...code.matchAll(FILE_LISTS)])) {
    const [page, ...others] = namesIn(list);
    sharedBy.set(page, others.filter(isShared));
  }

  const uses = [...sharedBy.values()].flat();
  const first = [...sharedBy].find(([page]) => page.startsWith(`${firstPage}-`))?.[1] ?? [];
  const common = [...new Set(uses)].filter(
    (name) => !first.includes(name) && uses.filter((use) => use === name).length > FEW,
  );
  const joined = { 'first.js': first, 'common.js': common };
  const isLong = (name: string) => isShared(name) && (files.get(name) ?? '').length > LONG;
  const fileOf = (name: string) =>
    Object.entries(joined).find(([, names]) => names.includes(name))?.[0] ??
    (isLong(name) ? name : undefined);

  const codeOf = (names: string[]) => names.map((name) => withoutEnd(files.get(name) ?? ''));
  const endOf = (name: string) => files.get(name)?.split('\n').at(-1) ?? '';
  const output = new Map([...files].filter(([name]) => !isShared(name) || fileOf(name) === name));
  for (const [name, names] of Object.entries(joined)) {
    if (names.length > 0) output.set(name, [...codeOf(names), endOf(names[0])].join('\n'));
  }
  for (const [page, shared] of sharedBy) {
    if (fileOf(page)) continue;
    const own = shared.filter((name) => !fileOf(name));
    output.set(page, [...codeOf(own), files.get(page)].join('\n'));
  }

  // Browsers keep these files for good, so each build has a folder of its own.
  const build = createHash('sha1')
    .update([...files.keys()].sort().join())
    .digest('hex');
  const address = `/_expo/static/js/${build.slice(0, 12)}/`;
  const shorten = (list: string) => {
    const names = namesIn(list).flatMap((name, index) => {
      if (!isShared(name)) return name;
      return fileOf(name) ?? (index === 0 ? name : []);
    });
    return JSON.stringify([...new Set(names)].map((name) => address + name));
  };
  const isFirst = (name: string) =>
    ['first.js', 'index-', `${firstPage}-`].some((start) => name.startsWith(start));
  mkdirSync(join(folder, address));
  for (const [name, code] of output) {
    const addressed = code.replace(FILE_LISTS, shorten).replaceAll(WEB, address);
    writeFileSync(join(folder, address, name), (isFirst(name) ? ALL_IN_USE : '') + addressed);
  }
  checkFiles(join(folder, address));
  rmSync(place, { recursive: true });
  const page = join(folder, 'index.html');
  writeFileSync(page, readFileSync(page, 'utf8').replaceAll(WEB, address));
}
