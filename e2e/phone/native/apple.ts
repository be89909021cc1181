/*
 * Swift and Objective-C, as far as the description of an iPhone needs them: Swift is written as the
 * Kotlin that says the same, so that one reader serves both phones.
 */

/** Without what is compiled for other systems, for simulators or while the app is developed. */
export function forPhones(text: string) {
  const stack: { isOn: boolean; wasOn: boolean }[] = [];
  const holds = (condition: string) => {
    const plain = condition
      .replace(/\/\/.*/, '')
      .replace(/\b(os\(iOS\)|TARGET_OS_IOS)/g, 'true')
      .replace(/\b(os\(\w+\)|TARGET_\w+|targetEnvironment\(\w+\)|RCT_DEV\w*|DEBUG)/g, 'false');
    // The others ask for versions, and which libraries there are.
    const isDecided = /^[\s!|&()]*((true|false)[\s!|&()]*)+$/.test(plain);
    return isDecided ? Boolean(new Function(`return ${plain}`)()) : true;
  };
  return text
    .split('\n')
    .filter((line) => {
      const [, word, condition] =
        /^\s*#\s*(if|ifdef|ifndef|elseif|elif|else|endif)\b(.*)/.exec(line) ?? [];
      const top = stack.at(-1);
      if (word === 'endif') stack.pop();
      else if (word?.startsWith('if')) {
        const isOn = word === 'if' ? holds(condition) : true;
        stack.push({ isOn, wasOn: isOn });
      } else if (word && top) {
        top.isOn = !top.wasOn && (word === 'else' || holds(condition));
        top.wasOn ||= top.isOn;
      }
      return !word && stack.every(({ isOn }) => isOn);
    })
    .join('\n');
}

const cases = (body: string) =>
  [...body.matchAll(/^\s*case ([^\n:(]+)$/gm)].flatMap(([, list]) =>
    list.split(',').map((one) => /"([^"]*)"/.exec(one)?.[1] ?? one.trim()),
  );

export const asKotlin = (swift: string) =>
  forPhones(swift)
    .replace(/: \[String: [^\]]*\]+/g, ': Map<>')
    .replace(/: \[([\w.]+)\]/g, ': List<$1>')
    .replace(/\bBool\b/g, 'Boolean')
    .replace(/(\w+)\.self\b/g, '$1::class')
    .replace(/\blet (\w+)(: String)? = "/g, 'val $1 = "')
    .replace(/\blet (\w+) = \[("\w+"(?:, "\w+")*)\]/g, 'val $1 = arrayOf($2)')
    .replace(/Events\(\[([^\]]*)\]\)/g, 'Events($1)')
    .replace(
      /enum (\w+)\s*:\s*String\s*,[^{\n]*Enumerable[^{]*\{([\s\S]*?)\n\s*\}/g,
      (_, name, body) =>
        [
          `enum class ${name}(value: String) : Enumerable {`,
          ...cases(body).map((one) => `  A("${one}")`),
          '}',
        ].join('\n'),
    )
    .replace(/(?:struct|class) (\w+)\s*:[^{\n]*\bRecord\b[^{\n]*\{/g, 'class $1 : Record {')
    .replace(/@Field\(\.required\)/g, '@Field @Required')
    .replace(/@Field\(\.keyed\(("\w+")\)\)/g, '@Field($1)')
    .replace(/func definition\(\) -> ModuleDefinition \{/g, 'ModuleDefinition {')
    .replace(/(Function\("\w+"), *(?:self\.)?(\w+)\)/g, '$1, this::$2)')
    .replace(/(Function\("\w+"), *\{/g, '$1) {')
    .replace(
      /\{\s*(?:@\w+\s*)*(?:\[[^\]]*\]\s*)?\(([^{}]*?)\)\s*(?:async\s*)?(?:throws\s*)?(?:->\s*[^{}\n]+?)?\s+in\b/g,
      '{ $1 ->',
    )
    .replace(/\{\s*(?:\[[^\]]*\]\s*)?(\w+(?:,\s*\w+)*)\s+in\b/g, '{ $1 ->')
    .replace(
      /@JS(?:\([^)]*\))?\s+(?:(?:@\w+|nonisolated|public|static)\s+)*func (\w+)(\([^)]*\))(\s*async)?/g,
      (_, name, params, isAsync) => `@JS ${isAsync ? 'suspend ' : ''}fun ${name}${params}`,
    )
    .replace(/@JS\s+(?:(?:@\w+|nonisolated|public)\s+)*(var|let) /g, '@JS val ');
