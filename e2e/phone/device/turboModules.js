/*
 * React Native's native modules: they take what the phone's build takes, and nothing else. What they
 * answer stands in answers/.
 */
const { answers, fault, later, native } = phone;

const kindOf = (value) => (value === null ? 'null' : Array.isArray(value) ? 'array' : typeof value);

/** On the way to Java (JSIDynamic.cpp) these lose what they hold. */
function checkContent(label, value) {
  if (typeof value !== 'object' || value === null) return;
  if (value instanceof Date || value instanceof Map || value instanceof Set) {
    throw new Error(`${label} holds a ${value.constructor.name}, which arrives as an empty object`);
  }
  for (const key of Object.keys(value)) checkContent(`${label}.${key}`, value[key]);
}

/** As JavaTurboModule.cpp converts them. Throws what it throws. */
function checkArguments(label, { takes, isAsync }, args, isCxx) {
  const needed = takes.filter((type) => !type.endsWith('?')).length;
  // An iPhone leaves empty what is missing, but puts the promise in the place behind the last argument.
  const isLenient = native.platform === 'ios' && !isAsync && args.length < takes.length;
  const mayBeFewer = isCxx ? args.length >= needed : isLenient;
  if (!mayBeFewer && args.length !== takes.length) {
    throw new Error(
      `TurboModule method "${label}" called with ${args.length} arguments (expected argument count: ${takes.length}).`,
    );
  }
  args.forEach((value, i) => {
    const type = takes[i] || 'any';
    const kind = kindOf(value);
    if (type === 'any' || (type.endsWith('?') && (kind === 'null' || kind === 'undefined'))) return;
    const wanted = type.replace('?', '');
    if (kind !== wanted && !(wanted === 'object' && kind === 'array')) {
      throw new Error(
        `Expected argument ${i} of method "${label}" to be a ${wanted}, but got ${kind}`,
      );
    }
    if (!isCxx && kind !== 'function') checkContent(`${label}, argument ${i}`, value);
  });
}

const never = (label) => {
  const error = new Error(`The stand-in has no answer for ${label}`);
  fault('stand-in', error.message, error);
  throw error;
};

function answer(label, { isAsync, isSilent }, args) {
  const known = answers[label];
  if (!isAsync) return known ? known(...args) : isSilent ? undefined : never(label);
  return new Promise((resolve, reject) =>
    later(async () => {
      try {
        const value = known ? await known(...args) : never(label);
        later(() => resolve(value));
      } catch (error) {
        later(() => reject(error));
      }
    }),
  );
}

function turboModule(name, { methods, events, isCxx }) {
  const members = {};
  for (const [method, one] of Object.entries(methods)) {
    const label = `${name}.${method}`;
    members[method] = (...args) => {
      try {
        checkArguments(label, one, args, isCxx);
      } catch (error) {
        fault('argument', error.message, error);
        throw error;
      }
      return answer(label, one, args);
    };
  }
  for (const event of events) {
    members[event] = () => ({ remove() {} });
  }
  // Constants of modules without a spec are their members.
  Object.assign(members, answers[`${name}.constants`]?.());
  return Object.create(members);
}

const modules = {};
const moduleNamed = (name) => {
  if (name in modules) return modules[name];
  const spec = native.turbo[name];
  return (modules[name] = spec ? turboModule(name, spec) : null);
};
globalThis.nativeModuleProxy = new Proxy(
  {},
  {
    get: (_, name) =>
      typeof name === 'symbol' || name === '__esModule' ? undefined : moduleNamed(name),
  },
);

Object.assign(phone, { answer, kindOf, modules, never });
