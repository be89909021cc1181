/* Expo's modules, installed when its JavaScript asks for them (ExpoBridgeModule.kt). */
const { answer, answers, fault, kindOf, modules, native, never } = phone;

/**
 * A symbol as key keeps the listeners apart from the functions and values that a module puts on
 * the same object under plain names.
 */
const LISTENERS = Symbol('listeners');
class EventEmitter {
  constructor() {
    this[LISTENERS] = new Map();
  }
  addListener(name, listener) {
    // A Set holds each function once, so one remove() is enough however often the same listener
    // was added.
    const all = this[LISTENERS].get(name) ?? new Set();
    this[LISTENERS].set(name, all);
    all.add(listener);
    if (all.size === 1) this.startObserving?.(name);
    return { remove: () => this.removeListener(name, listener) };
  }
  removeListener(name, listener) {
    const all = this[LISTENERS].get(name);
    // delete() says whether the listener was still there, so a second remove() of the same
    // subscription doesn't stop the observing again.
    if (all?.delete(listener) && all.size === 0) this.stopObserving?.(name);
  }
  removeAllListeners(name) {
    this[LISTENERS].delete(name);
  }
  emit(name, ...args) {
    // Runs over a copy: a listener that removes itself or adds another one doesn't change who
    // hears this event.
    for (const listener of [...(this[LISTENERS].get(name) ?? [])]) listener(...args);
  }
  listenerCount(name) {
    return this[LISTENERS].get(name)?.size ?? 0;
  }
}
class NativeModule extends EventEmitter {}
class SharedObject extends EventEmitter {
  release() {}
}
class SharedRef extends SharedObject {}

/** As AnyFunction.kt does: trailing optional arguments may be left out. */
function checkExpoArguments(label, takes, args) {
  if (!takes) return;
  // Counts up to the last type without "?". With ['string', 'number?', 'any', 'boolean?'] the
  // reversed list finds 'any' at 1, and 4 - 1 = 3 arguments are needed, the optional one in the
  // middle included.
  const required = takes.length - [...takes].reverse().findIndex((type) => !type.endsWith('?'));
  // Where all are optional, findIndex gives -1 and `required` would be one more than there are
  // types; the least is then 0.
  const least = takes.some((type) => !type.endsWith('?')) ? required : 0;
  if (args.length < least || args.length > takes.length) {
    throw new Error(
      `${label}: received ${args.length} arguments, but ${takes.length} was expected`,
    );
  }
  args.forEach((value, i) => checkValue(`${label}, argument ${i + 1}`, takes[i], value));
}

/** A plain type, a record's or an enumeration's name, or a list of those. "?" may be missing, "!" not. */
function checkValue(label, type, value) {
  // `name` is what stands in a list's brackets, `inner` a type without brackets, and just one of
  // them is set. "[string?]!" gives name "string?" and mark "!"; "number?" gives inner "number"
  // and mark "?".
  const [, name, inner, mark] = /^(?:\[(.*)\]|(.*?))([?!]*)$/.exec(type);
  const kind = kindOf(value);
  if (kind === 'undefined' || kind === 'null') {
    // "any" accepts undefined without a mark, but null only with "?".
    if (mark.includes('?') || (inner === 'any' && kind === 'undefined')) return;
    throw new Error(`${label} must be a ${inner ?? name}, but is ${kind}`);
  }
  if (name) {
    if (kind !== 'array') throw new Error(`${label} must be a list, but is a ${kind}`);
    // The bracketed type may be a list again or have its own mark, so it goes through the same
    // check, with the index in the label.
    value.forEach((one, i) => checkValue(`${label}[${i}]`, name, one));
    return;
  }
  // An enumeration is an array of its values, a record an object of field types. A name without a
  // shape is compared with the value's kind.
  const shape = native.shapes[inner];
  if (Array.isArray(shape)) {
    if (!shape.includes(value))
      throw new Error(`${label} must be one of ${shape.join(', ')}, but is ${value}`);
  } else if (shape) {
    if (kind !== 'object') throw new Error(`${label} must be a ${inner}, but is a ${kind}`);
    // Goes by the record's fields, so keys of the value that the record doesn't know pass
    // unnoticed.
    for (const [key, field] of Object.entries(shape)) {
      // Android doesn't get what is undefined, and a record has a value of its own for it.
      if (value[key] !== undefined || field.includes('!'))
        checkValue(`${label}.${key}`, field, value[key]);
    }
  } else if (inner !== 'any' && inner !== kind)
    throw new Error(`${label} must be a ${inner}, but is a ${kind}`);
}

/**
 * Checks the arguments before it asks for the answer. A wrong one is reported as a fault in any
 * case, then reaches the caller the way the function fails: as a rejected promise or as a throw.
 */
function expoFunction(label, one) {
  const { takes, isAsync } = one;
  return function (...args) {
    try {
      checkExpoArguments(label, takes, args);
    } catch (error) {
      fault('argument', error.message, error);
      if (isAsync) return Promise.reject(error);
      throw error;
    }
    // An ordinary function and not an arrow, because `this` counts: called on a shared object, its
    // answer gets that object before the arguments. Functions of a module and static ones get the
    // arguments alone.
    const answered = answer(label, one, this instanceof SharedObject ? [this, ...args] : args);
    return isAsync ? answered.catch((error) => refuse(label, error)) : answered;
  };
}
/** In the words of CodedException.kt, which are for developers. */
const refuse = (label, { message }) => {
  const text = `Call to function '${label}' has been rejected.\n→ Caused by: ${message}`;
  throw new Error(text);
};

function expoClass(label, { functions, values, takes }) {
  const Made = class extends SharedObject {
    constructor(...args) {
      super();
      try {
        checkExpoArguments(`new ${label}`, takes, args);
      } catch (error) {
        fault('argument', error.message, error);
        throw error;
      }
      // The object exists already, and its answer, if there is one, only fills it in. What that
      // returns is ignored.
      answers[`new ${label}`]?.(this, ...args);
    }
  };
  for (const [name, one] of Object.entries(functions)) {
    const target = one.isStatic ? Made : Made.prototype;
    target[name] = expoFunction(`${label}.${name}`, one);
  }
  for (const name of values) {
    // An answer wins and is asked at each reading, with the object. Without one the property gives
    // back what was last assigned, kept under a plain "#name" key, or undefined.
    Object.defineProperty(Made.prototype, name, {
      get() {
        const known = answers[`${label}.${name}`];
        return known ? known(this) : this[`#${name}`];
      },
      set(value) {
        this[`#${name}`] = value;
      },
      enumerable: true,
    });
  }
  return Made;
}

function expoModule(name, { values, functions, classes, views }) {
  const made = new NativeModule();
  made.__expo_module_name__ = name;
  for (const key of values) {
    // Asked at each reading, so a value without an answer is reported when the app reads it and
    // not when the module is made.
    Object.defineProperty(made, key, {
      get: () =>
        answers[`${name}.${key}`] ? answers[`${name}.${key}`]() : never(`${name}.${key}`),
      enumerable: true,
    });
  }
  // The constants must not repeat a name from `values`: those have only a getter, and
  // Object.assign throws on them.
  Object.assign(made, answers[`${name}.constants`]?.());
  for (const [key, one] of Object.entries(functions))
    made[key] = expoFunction(`${name}.${key}`, one);
  for (const [key, one] of Object.entries(classes)) made[key] = expoClass(`${name}.${key}`, one);
  // The default view goes by the module's name alone, others as "Module_View". Their functions
  // look for answers under the module's name, without the view's.
  made.ViewPrototypes = Object.fromEntries(
    Object.entries(views).map(([view, definition]) => [
      view === 'default' ? name : `${name}_${view}`,
      Object.fromEntries(
        Object.entries(definition.functions).map(([key, one]) => [
          key,
          expoFunction(`${name}.${key}`, one),
        ]),
      ),
    ]),
  );
  return made;
}

/**
 * Filled as modules are first asked for. Whoever takes a class from here, as `made` in modules.js
 * does, needs its module to have been asked for before.
 */
const expoModules = {};
modules.ExpoModulesCore = {
  installModules() {
    // Makes a module once and gives the same object from then on. A name that native.expo doesn't
    // have stays undefined.
    const byName = (name) => {
      return (expoModules[name] ??= native.expo[name] && expoModule(name, native.expo[name]));
    };
    globalThis.expo = {
      EventEmitter,
      NativeModule,
      SharedObject,
      SharedRef,
      modules: new Proxy(
        {},
        { get: (_, name) => (typeof name === 'symbol' ? undefined : byName(name)) },
      ),
      uuidv4: () => answers['ExpoCrypto.randomUUID'](),
      getViewConfig(module, view = 'default') {
        const { views } = native.expo[module] ?? {};
        // An unknown view falls back to the module's default one; without that, or without the
        // module, the config is null.
        const found = views?.[view] ?? (view !== 'default' ? views?.default : undefined);
        if (!found) return null;
        // The event "onLoad" becomes topLoad: { registrationName: 'onLoad' }, and each prop is
        // allowed with `true`.
        return {
          validAttributes: Object.fromEntries(Object.keys(found.props).map((prop) => [prop, true])),
          directEventTypes: Object.fromEntries(
            found.events.map((event) => [event.replace(/^on/, 'top'), { registrationName: event }]),
          ),
        };
      },
      reloadAppAsync: async () => fault('fatal', 'The app reloads itself'),
      cacheDir: 'file:///data/user/0/app/cache/',
      documentsDir: 'file:///data/user/0/app/files/',
      isRunningOnQuest: false,
    };
    return true;
  },
};

Object.assign(phone, { checkValue, expoModules });
