import { createRequire } from 'node:module';
import { join } from 'node:path';
import type { Methods, Module } from './describe.ts';
import { namedByApple } from './exported.ts';
import { packages, read, type Platform, type Source } from './sources.ts';

/*
 * React Native's modules and views that are described in JavaScript. That says what can be called; the
 * native sources say whether it is there.
 */

type Type = {
  type: string;
  typeAnnotation?: Type;
  memberType?: string;
  options?: string[];
  params?: Param[];
  returnTypeAnnotation?: Type;
};
type Param = { name: string; optional?: boolean; typeAnnotation: Type };
type Spec =
  | {
      type: 'Component';
      components: Record<string, { props: Param[]; events: Param[]; commands: Param[] }>;
    }
  | {
      type: 'NativeModule';
      moduleName: string;
      spec: { eventEmitters: Param[]; methods: Param[] };
    };

/** Written in C++ and there in each build, see DefaultTurboModules.cpp; the others need a flag. */
const IN_CXX = ['ReactNativeFeatureFlags', 'Microtasks', 'IdleCallbacks', 'DOM', 'Performance'].map(
  (name) => `Native${name}`,
);
/** Only while the app is developed. */
const NOT_IN_RELEASES = ['NativeDevLoadingView', 'NativeDevMenu', 'NativeLogBox'];

const TYPES: Record<string, string> = {
  StringTypeAnnotation: 'string',
  StringLiteralTypeAnnotation: 'string',
  StringLiteralUnionTypeAnnotation: 'string',
  NumberTypeAnnotation: 'number',
  NumberLiteralTypeAnnotation: 'number',
  DoubleTypeAnnotation: 'number',
  FloatTypeAnnotation: 'number',
  Int32TypeAnnotation: 'number',
  ReservedTypeAnnotation: 'number',
  BooleanTypeAnnotation: 'boolean',
  BooleanLiteralTypeAnnotation: 'boolean',
  ArrayTypeAnnotation: 'array',
  FunctionTypeAnnotation: 'function',
  ObjectTypeAnnotation: 'object',
  GenericObjectTypeAnnotation: 'object',
  TypeAliasTypeAnnotation: 'object',
};
const withoutNull = (type: Type) =>
  type.type === 'NullableTypeAnnotation' && type.typeAnnotation ? type.typeAnnotation : type;

function typeOf({ typeAnnotation: type, optional }: Param) {
  const inner = withoutNull(type);
  const member = inner.memberType?.replace('TypeAnnotation', '').toLowerCase();
  return (TYPES[inner.type] ?? member ?? 'any') + (optional || inner !== type ? '?' : '');
}

/** The generated C++ ends the app at a text that an enumeration doesn't know. */
const propType = ({ type, options }: Type) =>
  type === 'StringEnumTypeAnnotation' && options
    ? options
    : type === 'ReservedPropTypeAnnotation'
      ? 'any'
      : (TYPES[type] ?? 'any');

/** The views that an iPhone's build finds, see RCTComponentViewFactory.mm. */
function appleViews(sources: Source[], roots: string[]) {
  const plugins = read(
    `${packages}/react-native/React/Fabric/Mounting/ComponentViews/RCTFabricComponentsPlugins.mm`,
  );
  const built = [
    ...plugins.matchAll(/\{"(\w+)"/g),
    ...sources.flatMap(({ text }) => [...text.matchAll(/> (\w+)Cls\(void\)/g)]),
  ].map(([, name]) => name);
  const provided = roots.flatMap((root) => {
    const { ios } = JSON.parse(read(`${root}/package.json`)).codegenConfig ?? {};
    return Object.keys({ ...ios?.componentProvider, ...ios?.components });
  });
  return new Set([...built, ...provided]);
}

const JAVA_TYPES: [RegExp, string][] = [
  [/^String/, 'string'],
  [/^(int|double|float|Integer|Double|Float)$/i, 'number'],
  [/^boolean$/i, 'boolean'],
  [/^ReadableMap/, 'object'],
  [/^ReadableArray/, 'array'],
];

/** What Java's setters of view properties take. Another type ends the app with a ClassCastException. */
function settersIn(sources: Source[]) {
  const names = Object.fromEntries(
    sources.flatMap(({ text }) =>
      [...text.matchAll(/const val (\w+)(?::\s*String)?\s*=\s*"([^"]*)"/g)].map(
        ([, name, value]) => [name, value],
      ),
    ),
  );
  const setters: Record<string, string[]> = {};
  for (const { text } of sources) {
    for (const [, given, rest, head] of text.matchAll(
      /@ReactProp\(\s*(?:name\s*=\s*)?([\w."]+)([^)]*)\)([\s\S]*?)\{/g,
    )) {
      const name = given.startsWith('"')
        ? JSON.parse(given)
        : names[given.split('.').at(-1) ?? given];
      const [, params = ''] = /\(([\s\S]*)\)/.exec(head) ?? [];
      const value = (params.split(',')[1] ?? '').replace(/@\w+|final /g, '').trim();
      const type = value.includes(':') ? value.split(':')[1].trim() : value.split(/\s+/)[0];
      const known = JAVA_TYPES.find(([pattern]) => pattern.test(type))?.[1];
      setters[name] ??= [];
      setters[name].push(rest.includes('customType') ? 'any' : (known ?? 'any'));
    }
  }
  return setters;
}

const methodsOf = (methods: Param[], isThere: (name: string) => boolean): Methods =>
  Object.fromEntries(
    methods
      .filter(({ name }) => isThere(name))
      .map(({ name, typeAnnotation }) => {
        const { params = [], returnTypeAnnotation } = withoutNull(typeAnnotation);
        const answer = returnTypeAnnotation?.type;
        const isAsync = answer === 'PromiseTypeAnnotation';
        return [
          name,
          { takes: params.map(typeOf), isAsync, isSilent: answer === 'VoidTypeAnnotation' },
        ];
      }),
  );

export function specified(platform: Platform, sources: Source[], roots: string[]) {
  const { combineSchemasInFileList } = createRequire(`${packages}/`)(
    `${packages}/@react-native/codegen/lib/cli/combine/combine-js-to-schema.js`,
  );
  const folders = roots.flatMap((root) => {
    const { codegenConfig } = JSON.parse(read(`${root}/package.json`));
    return codegenConfig ? [join(root, codegenConfig.jsSrcsDir)] : [];
  });
  const own = ['src/private', 'Libraries'].map((folder) => `${packages}/react-native/${folder}`);
  const specs: Record<string, Spec> = combineSchemasInFileList(
    [...own, ...folders],
    platform,
  ).modules;

  const isApple = platform === 'ios';
  const known = isApple ? appleViews(sources, roots) : undefined;
  const implemented = new Set(IN_CXX);
  for (const { text } of sources) {
    for (const [, spec] of text.matchAll(
      /(?:(?:extends|:)\s+(?=\w+Spec\b)|make_shared<(?:\w+::)*)(Native\w+)Spec(?:JSI)?\b/g,
    )) {
      implemented.add(spec);
    }
  }

  const modules: Record<string, Module> = {};
  const components: Record<
    string,
    { props: Record<string, string | string[]>; commands: string[] }
  > = {};
  for (const [key, spec] of Object.entries(specs)) {
    if (spec.type === 'Component') {
      for (const [name, { commands, props }] of Object.entries(spec.components)) {
        if (known && !known.has(name)) continue;
        components[name] = {
          props: Object.fromEntries(props.map((one) => [one.name, propType(one.typeAnnotation)])),
          commands: commands.map((one) => one.name),
        };
      }
    } else if (implemented.has(key) && !NOT_IN_RELEASES.includes(key)) {
      const isCxx = IN_CXX.includes(key);
      // Objective-C compiles without a method that its spec has; whoever calls that ends the app.
      const source =
        isApple && !isCxx
          ? sources
              .filter(({ text }) => text.includes(`${key}SpecJSI`))
              .map(({ text }) => text)
              .join('\n')
          : '';
      const isThere = (name: string) =>
        !source ||
        /^(add|remove)Listeners?$/.test(name) ||
        new RegExp(`\\b${name}\\b`).test(source);
      modules[(source && namedByApple(source)) || spec.moduleName] = {
        isCxx,
        events: spec.spec.eventEmitters.map(({ name }) => name),
        methods: methodsOf(spec.spec.methods, isThere),
      };
    }
  }
  return { modules, views: { components, setters: settersIn(sources) } };
}
