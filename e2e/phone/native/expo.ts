import type { Method } from './describe.ts';
import { linked, sourcesIn, type Platform, type Source } from './sources.ts';

/* Expo's modules: what their Kotlin, or Swift written as Kotlin, defines. */

type Definition = {
  name?: string;
  /** Constants and properties. */
  values: string[];
  functions: Record<string, Method>;
  events: string[];
  classes: Record<string, Definition>;
  views: Record<string, Definition>;
  props: Record<string, string>;
  /** What a constructor takes. */
  takes?: string[];
};
/** What a record holds, or which texts an enumeration knows. */
type Shape = Record<string, string> | string[];
type Entry = { kind: string; type?: string; args: string; block: string };

const CLOSING: Record<string, string> = { '(': ')', '{': '}', '<': '>' };

/** The text between a bracket and its partner. */
function inside(text: string, start: number) {
  const [open, close] = [text[start], CLOSING[text[start]]];
  let depth = 0;
  for (let i = start; i < text.length; i++) {
    if (text[i] === '"') i = endOfText(text, i);
    else if (text[i] === open) depth++;
    else if (text[i] === close && text[i - 1] !== '-' && --depth === 0) {
      return text.slice(start + 1, i);
    }
  }
  throw new Error(`No end: ${text.slice(start, start + 80)}`);
}
const endOfText = (text: string, start: number) =>
  text.startsWith('"""', start)
    ? text.indexOf('"""', start + 3) + 2
    : start + (/^"(\\.|[^"\\])*/.exec(text.slice(start))?.[0].length ?? 0);

/** A comma within brackets divides nothing. */
function divided(text: string) {
  const depths: Record<string, number> = { '<': 1, '(': 1, '>': -1, ')': -1 };
  let depth = 0;
  const parts = [''];
  for (const letter of text) {
    depth += depths[letter] ?? 0;
    if (letter === ',' && depth === 0) parts.push('');
    else parts[parts.length - 1] += letter;
  }
  return parts.map((part) => part.trim()).filter(Boolean);
}

/** The calls of a definition at its outermost level. */
function* entriesOf(body: string): Generator<Entry> {
  const pattern = /\b([A-Z]\w*)\s*(?:<([^>(]*)>+)?\s*([({])/y;
  for (let i = 0; i < body.length; i++) {
    pattern.lastIndex = i;
    const match = /\w/.test(body[i - 1] ?? ' ') ? null : pattern.exec(body);
    if (!match) {
      if (body[i] === '{' || body[i] === '(') i += inside(body, i).length + 1;
      else if (body[i] === '"') i = endOfText(body, i);
      continue;
    }
    let end = pattern.lastIndex - 1;
    let args = '';
    if (match[3] === '(') {
      args = inside(body, end);
      end += args.length + 2;
    }
    const lambda = /^\s*(Coroutine)?\s*(\{)/.exec(body.slice(end));
    let block = '';
    if (lambda) {
      end += lambda[0].length - 1;
      block = inside(body, end);
      end += block.length + 2;
    }
    i = end - 1;
    yield { kind: match[1], type: match[2], args, block };
  }
}

const TYPES: [RegExp, string][] = [
  [/^(String|URI|URL|Uri|Path)$/, 'string'],
  [/^(Int|Long|Double|Float)$/, 'number'],
  [/^Boolean$/, 'boolean'],
  [/^(List|Array|Set)</, 'array'],
  [/^(Map|Bundle|ReadableArguments)/, 'object'],
];

const textOf = (args: string) => /"([^"]+)"/.exec(args)?.[1];

/** The modules of one package. Its records and enumerations are named after it in `shapes`. */
class Package {
  readonly modules: Record<string, Definition> = {};
  readonly #name: string;
  readonly #sources: Source[];
  readonly #shapes: Record<string, Shape>;
  readonly #constants: Record<string, string | string[]>;
  /** Functions that add to a definition. */
  readonly #additions: Record<string, string> = {};

  constructor(name: string, sources: Source[], shapes: Record<string, Shape>) {
    this.#name = name;
    this.#sources = sources;
    this.#shapes = shapes;
    this.#readShapes();
    this.#constants = Object.fromEntries(
      sources.flatMap(({ text }) =>
        [...text.matchAll(/val (\w+)(?::\s*String)?\s*=\s*(?:"([^"]+)"|arrayOf\(([^)]*)\))/g)].map(
          ([, constant, one, several]) => [constant, one ?? several.match(/(?<=")\w+(?=")/g) ?? []],
        ),
      ),
    );
    for (const { text } of sources) {
      for (const start of text.matchAll(/fun (?:<[^>]*> )?\w*(?:<\w+>)?\.([A-Z]\w*)\(\) \{/g)) {
        this.#additions[start[1]] = inside(text, start.index + start[0].length - 1);
      }
    }
    for (const { text } of sources) this.#readModules(text);
  }

  #typeNamed(kotlin: string) {
    const plain = kotlin.replace('?', '');
    const inner = /^(?:List|Array|Set)<(\w+)>$/.exec(plain)?.[1];
    const shape = `${this.#name}.${inner ?? plain}`;
    if (shape in this.#shapes) return inner ? `[${shape}]` : shape;
    return TYPES.find(([pattern]) => pattern.test(plain))?.[1] ?? 'any';
  }

  #readShapes() {
    const records: [string, string][] = [];
    for (const { text } of this.#sources) {
      for (const [, name, rest] of text.matchAll(
        /enum class (\w+)\([^)]*\)\s*:\s*Enumerable\s*(\{[\s\S]*?\n\})/g,
      )) {
        const values = [...rest.matchAll(/^\s*[A-Z]\w*\("([^"]*)"/gm)].map(([, value]) => value);
        if (values.length > 0) this.#shapes[`${this.#name}.${name}`] = values;
      }
      for (const start of text.matchAll(/class (\w+)\s*(?=\(|:\s*Record)/g)) {
        let end = start.index + start[0].length;
        const head = text[end] === '(' ? inside(text, end) : '';
        if (head) end += head.length + 2;
        const [base] =
          /^\s*:\s*(?:Record|\w+\(\)\s*,\s*Record)[^{\n]*(\{)?/.exec(text.slice(end)) ?? [];
        if (base === undefined) continue;
        const body = base.endsWith('{') ? inside(text, end + base.length - 1) : '';
        records.push([`${this.#name}.${start[1]}`, `${head}\n${body}`]);
      }
    }
    // A record may hold another one that stands below it.
    for (const [name] of records) this.#shapes[name] = {};
    for (const [name, text] of records) {
      this.#shapes[name] = Object.fromEntries(
        [
          ...text.matchAll(
            /@Field(?:\((?:key\s*=\s*)?"(\w+)"\))?\s*(@Required)?\s*(?:@\S+\s+)*(?:private |internal |override )*va[lr] (\w+)\s*:\s*([\w<>?, ]+?)\s*(?=[=,\n)]|$)/g,
          ),
        ].map(([, key, isRequired, field, type]) => [
          key ?? field,
          this.#typeNamed(type) + (type.endsWith('?') ? '?' : '') + (isRequired ? '!' : ''),
        ]),
      );
    }
  }

  #paramsOf(params: string) {
    return divided(params.replace(/->[\s\S]*$/, ''))
      .map((one) => ({ one, kotlin: (one.split(':')[1] ?? 'any').split('=')[0].trim() }))
      .filter(({ kotlin }) => kotlin !== 'Promise')
      .map(({ one, kotlin }) => {
        const isOptional = kotlin.endsWith('?') || one.includes('=');
        return { kotlin, type: this.#typeNamed(kotlin) + (isOptional ? '?' : '') };
      });
  }
  #lambdaParams(block: string) {
    return this.#paramsOf(/^\s*((?:[\w\s:<>?,.*]|\([^()]*\))*?)->/.exec(block)?.[1] ?? '');
  }

  #define(body: string, owner?: string) {
    const made: Definition = {
      values: [],
      functions: {},
      events: [],
      classes: {},
      views: {},
      props: {},
    };
    const entries = [...entriesOf(body)].flatMap((one) =>
      one.kind in this.#additions ? [...entriesOf(this.#additions[one.kind])] : [one],
    );
    for (const entry of entries) this.#add(made, entry, owner);
    return made;
  }

  #add(made: Definition, { kind, type: generic, args, block }: Entry, owner?: string) {
    const type = /(\w+)::class/.exec(args)?.[1] ?? generic ?? '';
    const name = textOf(args) ?? String(this.#constants[args.trim()] ?? '');
    if (kind === 'Name') made.name = name;
    else if (kind === 'Constant' || kind === 'Property') made.values.push(name);
    else if (kind === 'Constants') {
      made.values.push(...[...(args + block).matchAll(/"(\w+)"\s+to/g)].map(([, one]) => one));
    } else if (kind === 'Prop') {
      made.props[name] = this.#lambdaParams(block).at(-1)?.type ?? 'any?';
    } else if (kind === 'Events') {
      const names = args.split(',').map((one) => one.trim().replace('*', ''));
      made.events.push(...names.flatMap((one) => textOf(one) ?? this.#constants[one] ?? one));
    } else if (/^(Static)?(Async)?Function$/.test(kind)) {
      const isStatic = kind.startsWith('Static');
      // `AsyncFunction("name", this::method)` doesn't tell what it takes.
      let takes = args.includes('::') ? undefined : this.#lambdaParams(block);
      const isOwner = owner && [owner, 'any', 'T'].includes(takes?.[0]?.kotlin ?? '');
      if (isOwner && !isStatic) takes = takes?.slice(1);
      made.functions[name] = {
        isStatic,
        isAsync: kind.includes('Async'),
        takes: takes?.map((one) => one.type),
      };
    } else if (kind === 'Constructor') {
      made.takes = this.#lambdaParams(block).map((one) => one.type);
    } else if (kind === 'Class') {
      made.classes[name || type] = this.#define(block, type);
    } else if (kind === 'View') {
      const view = this.#define(block, type);
      const isFirst = Object.keys(made.views).length === 0;
      made.views[view.name ?? (isFirst ? 'default' : type)] = view;
    }
  }

  #readModules(text: string) {
    for (const start of text.matchAll(/ModuleDefinition\s*\{/g)) {
      const made = this.#define(inside(text, start.index + start[0].length - 1));
      const name = made.name ?? /class (\w+)/.exec(text)?.[1];
      if (name) this.modules[name] = made;
    }
    // The second generation of Expo's modules: annotated classes.
    const [, name] = /@ExpoModule\("(\w+)"\)/.exec(text) ?? [];
    if (!name) return;
    const made = this.#define('');
    for (const [, isAsync, kind, member, params] of text.matchAll(
      /@JS\s+(?:@Constant\s+)?(?:@\S+\([^)]*\)\s+)*(suspend )?(fun|va[lr]) (\w+)(?:\(([^)]*)\))?/g,
    )) {
      if (kind === 'fun') {
        const takes = this.#paramsOf(params).map((one) => one.type);
        made.functions[member] = { isAsync: Boolean(isAsync), takes };
      } else made.values.push(member);
    }
    this.modules[name] = made;
  }
}

type Project = { sourceDir?: string; podspecDir?: string };
type Linked = { packageName: string; projects?: Project[]; pods?: Project[] };

export function expoModules(platform: Platform) {
  const expo: Record<string, Definition> = {};
  const shapes: Record<string, Shape> = {};
  const packages: Linked[] = linked('resolve', '--platform', platform).modules;
  for (const { packageName, projects, pods } of packages) {
    for (const { sourceDir, podspecDir } of projects ?? pods ?? []) {
      const sources = sourcesIn(String(sourceDir ?? podspecDir), platform);
      Object.assign(expo, new Package(packageName, sources, shapes).modules);
    }
  }
  return { expo, shapes };
}
