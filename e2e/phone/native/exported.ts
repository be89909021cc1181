import { basename } from 'node:path';
import type { Methods, Module } from './describe.ts';
import type { Platform, Source } from './sources.ts';

/* Modules that nobody describes in JavaScript: what their Java or Objective-C exports. */

const JAVA_TYPES: [RegExp, string][] = [
  [/^String/, 'string?'],
  [/^(int|double|float)$/, 'number'],
  [/^(Integer|Double|Float)$/, 'number?'],
  [/^boolean$/, 'boolean'],
  [/^Boolean$/, 'boolean?'],
  [/^ReadableMap/, 'object?'],
  [/^ReadableArray/, 'array?'],
  [/^Callback/, 'function?'],
];
const OBJECTIVE_C_TYPES: [RegExp, string][] = [
  [/^NSString/, 'string?'],
  [/^(double|float|CGFloat|NSInteger|NSUInteger|int)$/, 'number'],
  [/^NSNumber/, 'number?'],
  [/^(BOOL|bool)/, 'boolean'],
  [/^NSDictionary/, 'object?'],
  [/^NSArray/, 'array?'],
  [/^RCTResponse/, 'function?'],
];

function methodOf(types: string[], known: [RegExp, string][]) {
  const isAsync = types.some((type) => type.includes('Promise'));
  const takes = types
    .filter((type) => !type.includes('Promise'))
    .map((type) => known.find(([pattern]) => pattern.test(type))?.[1] ?? 'any');
  return { takes, isAsync, isSilent: !isAsync };
}

/** The name under which Objective-C exports a module. */
export function namedByApple(text: string) {
  const [start = '', given] = /[\s\S]*?RCT_EXPORT_MODULE\((\w*)\)/.exec(text) ?? [];
  const name = given || [...start.matchAll(/@implementation (\w+)/g)].at(-1)?.[1];
  return name?.replace(/^RCT/, '');
}

function byApple({ text }: Source): [string | undefined, Methods] {
  if (!text.includes('RCT_EXPORT_MODULE(') || /SpecJSI\b/.test(text)) return [undefined, {}];
  const methods: Methods = {};
  if (text.includes('supportedEvents')) {
    methods.addListener = { takes: ['string'], isAsync: false, isSilent: true };
    methods.removeListeners = { takes: ['number'], isAsync: false, isSilent: true };
  }
  for (const [, head] of text.matchAll(/RCT_(?:EXPORT|REMAP)_METHOD\(([\s\S]*?)\)\s*\{/g)) {
    const types = head.matchAll(
      /:\s*\(\s*(?:nonnull |nullable |_Nonnull )?([\w ]+?)[\s*]*(?:_Nonnull|_Nullable)?\s*\)/g,
    );
    const [name] = /\w+/.exec(head) ?? [''];
    methods[name] = methodOf(
      [...types].map(([, type]) => type),
      OBJECTIVE_C_TYPES,
    );
  }
  return [namedByApple(text), methods];
}

/** Java gives the name as text, or as a constant that may stand in another file. */
function nameIn({ file, text }: Source, sources: Source[]): string | undefined {
  const [, given] = /getName\(\)[^{=]*[{=]\s*(?:return\s+)?([^;\n]+)/.exec(text) ?? [];
  if (!given) return undefined;
  if (given.startsWith('"')) return JSON.parse(given.trim());
  const [constant, owner = basename(file)] = given.trim().split('.').reverse();
  const from = sources.find((one) => basename(one.file).startsWith(owner)) ?? { text };
  return new RegExp(`\\b${constant}\\b[^=\\n]*=\\s*"([^"]+)"`).exec(from.text)?.[1];
}

function byAndroid(source: Source, sources: Source[]): [string | undefined, Methods] {
  const { text } = source;
  const isSpecified = /abstract class Native|Spec\b.*\{/.test(text);
  if (!text.includes('@ReactMethod') || isSpecified) return [undefined, {}];
  const methods: Methods = {};
  for (const [, head] of text.matchAll(
    /@ReactMethod(?:\([^)]*\))?\s+(?:@\w+\s+)*([\s\S]*?)\)\s*(?::\s*\w+\??\s*)?\{/g,
  )) {
    const [, name, params] = /(\w+)\s*\(([\s\S]*)$/.exec(head) ?? ['', '', ''];
    const types = params
      .split(',')
      .map((one) => one.replace(/@\w+|final /g, '').trim())
      .filter(Boolean)
      .map((one) => (one.includes(':') ? one.split(':')[1] : one.split(/\s+/)[0]).trim());
    methods[name] = methodOf(types, JAVA_TYPES);
  }
  return [nameIn(source, sources), methods];
}

export function exportedModules(platform: Platform, sources: Source[]) {
  const modules: Record<string, Module> = {};
  for (const source of sources) {
    const [name, methods] = platform === 'ios' ? byApple(source) : byAndroid(source, sources);
    // The last one belongs to the old architecture.
    if (name && !(name in modules) && Object.keys(methods).length > 0 && name !== 'UIManager') {
      modules[name] = { events: [], methods };
    }
  }
  return modules;
}
