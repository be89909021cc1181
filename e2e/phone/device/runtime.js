/*
 * The native side of an Android phone, played inside the engine that runs the app: what React Native's
 * C++ and Expo install before the bundle, and the native modules. `__given` tells what those are, how the
 * app is set up, and how it starts. Evaluated before modules.js, screen.js and the bundle. `__phone` is
 * all that it leaves behind; README.md tells about the seam to the host.
 */
(function () {
  'use strict';
  const { native, settings, start = {} } = globalThis.__given;
  delete globalThis.__given;

  const { setTimeout, clearTimeout, __hostSend: hostSend } = globalThis;
  const now = globalThis.performance.now.bind(globalThis.performance);
  // React Native's JavaScript brings these.
  for (const name of [
    'performance',
    'queueMicrotask',
    'setImmediate',
    'clearImmediate',
    'console',
  ]) {
    delete globalThis[name];
  }

  const send = (message) => hostSend(JSON.stringify(message));
  const errorText = (error) => String((error && error.stack) || error);

  /** What a real phone would have refused, or what ends the app there. */
  const fault = (kind, text, error) =>
    send({ type: 'fault', kind, text, stack: error ? errorText(error) : new Error(text).stack });

  /* Work that native code hands to the JavaScript thread. */

  const run = (work) => {
    try {
      return work();
    } catch (error) {
      // As JsErrorHandler.cpp does once the runtime is ready.
      if (globalThis.ErrorUtils) globalThis.ErrorUtils.reportFatalError(error);
      else fault('fatal', String(error), error);
    }
  };
  const later = (work, delay = 0) => setTimeout(() => run(work), delay);

  const define = (name, value) =>
    Object.defineProperty(globalThis, name, { value, writable: false, configurable: false });

  /* ReactInstance.cpp */

  const callable = new Map();
  define('RN$Bridgeless', true);
  define('RN$useAlwaysAvailableJSErrorHandling', false);
  define('RN$isRuntimeReady', () => true);
  define('RN$hasHandledFatalException', () => false);
  define('RN$notifyOfFatalException', () => {});
  define('RN$inExceptionHandler', () => false);
  define('RN$handleException', () => false);
  define('RN$registerExceptionListener', () => {});
  define('RN$registerCallableModule', (name, factory) => {
    if (!callable.has(name)) callable.set(name, { factory });
  });
  globalThis.nativePerformanceNow = now;
  globalThis.nativeLoggingHook = (text, level) =>
    send({ type: 'log', level: ['trace', 'info', 'warn', 'error'][level] || 'info', text });

  const callModule = (name, method, ...args) => {
    const entry = callable.get(name);
    if (!entry) throw new Error(`No callable module ${name}`);
    entry.module ??= entry.factory();
    return entry.module[method](...args);
  };
  /** An event of a native module, as Java's `emitDeviceEvent` sends it. */
  const emit = (name, payload) =>
    later(() => callModule('RCTDeviceEventEmitter', 'emit', name, payload));

  /* RuntimeSchedulerBinding.cpp */

  const TIMEOUTS = { 1: 0, 2: 250, 3: 5000, 4: 10000, 5: 300000 };
  const tasks = [];
  let currentPriority = 3;
  let isWorkAsked = false;
  const askForWork = () => {
    if (isWorkAsked) return;
    isWorkAsked = true;
    later(work);
  };
  const work = () => {
    isWorkAsked = false;
    tasks.sort((a, b) => a.expires - b.expires);
    const task = tasks[0];
    if (!task) return;
    const { callback } = task;
    task.callback = null;
    currentPriority = task.priority;
    if (tasks.length > 1 || callback) askForWork();
    try {
      const next = callback && callback(task.expires <= now());
      if (typeof next === 'function') task.callback = next;
    } finally {
      currentPriority = 3;
      if (!task.callback) tasks.splice(tasks.indexOf(task), 1);
    }
  };
  globalThis.nativeRuntimeScheduler = {
    unstable_scheduleCallback(priority, callback) {
      const task = { priority, callback, expires: now() + TIMEOUTS[priority] };
      tasks.push(task);
      askForWork();
      return task;
    },
    unstable_cancelCallback(task) {
      task.callback = null;
    },
    unstable_shouldYield: () => false,
    unstable_requestPaint() {},
    unstable_now: now,
    unstable_getCurrentPriorityLevel: () => currentPriority,
    unstable_ImmediatePriority: 1,
    unstable_UserBlockingPriority: 2,
    unstable_NormalPriority: 3,
    unstable_LowPriority: 4,
    unstable_IdlePriority: 5,
  };

  /* TimerManager.cpp; the host gives the other timers. */

  globalThis.requestAnimationFrame = (callback) => setTimeout(() => callback(now()), 16);
  globalThis.cancelAnimationFrame = clearTimeout;

  /* Native modules. What they answer stands in modules.js, by "Module.method". */

  const answers = {};
  const asked = new Set();
  const note = (kind, text) => {
    if (asked.has(kind + text)) return;
    asked.add(kind + text);
    send({ type: 'note', kind, text });
  };

  const kindOf = (value) =>
    value === null ? 'null' : Array.isArray(value) ? 'array' : typeof value;

  /** On the way to Java (JSIDynamic.cpp) these lose what they hold. */
  function checkContent(label, value) {
    if (typeof value === 'function') note('function', `${label} arrives as null`);
    if (typeof value !== 'object' || value === null) return;
    if (value instanceof Date || value instanceof Map || value instanceof Set) {
      throw new Error(
        `${label} holds a ${value.constructor.name}, which arrives as an empty object`,
      );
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
      if (type === 'any' || (type.endsWith('?') && (kind === 'null' || kind === 'undefined')))
        return;
      const wanted = type.replace('?', '');
      if (kind !== wanted && !(wanted === 'object' && kind === 'array')) {
        throw new Error(
          `Expected argument ${i} of method "${label}" to be a ${wanted}, but got ${kind}`,
        );
      }
      if (!isCxx && kind !== 'function') checkContent(`${label}, argument ${i}`, value);
    });
  }

  /** Names that JavaScript itself asks any object for. */
  const ORDINARY =
    /^(startObserving|stopObserving|then|toJSON|constructor|prototype|\$\$typeof|__esModule|@@.*|_.*|inspect|nodeType|tagName)$/;

  /** An object whose missing members are noted when somebody asks for them. */
  const strict = (name, members) =>
    new Proxy(members, {
      get(target, key) {
        if (typeof key === 'symbol' || key in target) return target[key];
        if (!ORDINARY.test(key)) note('missing', `${name}.${key}`);
        return undefined;
      },
    });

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
      members[event] = (listener) => {
        const label = `${name}.${event}`;
        listeners[label] ??= new Set();
        listeners[label].add(listener);
        return { remove: () => listeners[label].delete(listener) };
      };
    }
    // Constants of modules without a spec are their members.
    Object.assign(members, answers[`${name}.constants`]?.());
    return Object.create(strict(name, members));
  }
  const listeners = {};

  const modules = {};
  const moduleNamed = (name) => {
    if (name in modules) return modules[name];
    const spec = native.turbo[name];
    if (!spec) note('no module', name);
    return (modules[name] = spec ? turboModule(name, spec) : null);
  };
  define(
    'nativeModuleProxy',
    new Proxy(
      {},
      {
        get: (_, name) =>
          name === '__esModule' ? false : typeof name === 'symbol' ? undefined : moduleNamed(name),
        set() {
          throw new Error("Tried to insert a NativeModule into the bridge's NativeModule proxy.");
        },
      },
    ),
  );

  /* Expo's modules, installed when its JavaScript asks for them (ExpoBridgeModule.kt). */

  const LISTENERS = Symbol('listeners');
  class EventEmitter {
    constructor() {
      this[LISTENERS] = new Map();
    }
    addListener(name, listener) {
      const all = this[LISTENERS].get(name) ?? new Set();
      this[LISTENERS].set(name, all);
      all.add(listener);
      if (all.size === 1) this.startObserving?.(name);
      return { remove: () => this.removeListener(name, listener) };
    }
    removeListener(name, listener) {
      const all = this[LISTENERS].get(name);
      if (all?.delete(listener) && all.size === 0) this.stopObserving?.(name);
    }
    removeAllListeners(name) {
      this[LISTENERS].delete(name);
    }
    emit(name, ...args) {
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
    const required = takes.length - [...takes].reverse().findIndex((type) => !type.endsWith('?'));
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
    const [, name, inner, mark] = /^(?:\[(.*)\]|(.*?))([?!]*)$/.exec(type);
    const kind = kindOf(value);
    if (kind === 'undefined' || kind === 'null') {
      if (mark.includes('?') || (inner === 'any' && kind === 'undefined')) return;
      throw new Error(`${label} must be a ${inner ?? name}, but is ${kind}`);
    }
    if (name) {
      if (kind !== 'array') throw new Error(`${label} must be a list, but is a ${kind}`);
      value.forEach((one, i) => checkValue(`${label}[${i}]`, name, one));
      return;
    }
    const shape = native.shapes[inner];
    if (Array.isArray(shape)) {
      if (!shape.includes(value))
        throw new Error(`${label} must be one of ${shape.join(', ')}, but is ${value}`);
    } else if (shape) {
      if (kind !== 'object') throw new Error(`${label} must be a ${inner}, but is a ${kind}`);
      for (const [key, field] of Object.entries(shape)) {
        // Android doesn't get what is undefined, and a record has a value of its own for it.
        if (value[key] !== undefined || field.includes('!'))
          checkValue(`${label}.${key}`, field, value[key]);
      }
    } else if (inner !== 'any' && inner !== kind)
      throw new Error(`${label} must be a ${inner}, but is a ${kind}`);
  }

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
      return answer(label, one, this instanceof SharedObject ? [this, ...args] : args);
    };
  }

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
        answers[`new ${label}`]?.(this, ...args);
      }
    };
    for (const [name, one] of Object.entries(functions)) {
      const target = one.isStatic ? Made : Made.prototype;
      target[name] = expoFunction(`${label}.${name}`, one);
    }
    for (const name of values) {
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
      Object.defineProperty(made, key, {
        get: () =>
          answers[`${name}.${key}`] ? answers[`${name}.${key}`]() : never(`${name}.${key}`),
        enumerable: true,
      });
    }
    Object.assign(made, answers[`${name}.constants`]?.());
    for (const [key, one] of Object.entries(functions))
      made[key] = expoFunction(`${name}.${key}`, one);
    for (const [key, one] of Object.entries(classes)) made[key] = expoClass(`${name}.${key}`, one);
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
    return strict(name, made);
  }

  const expoModules = {};
  modules.ExpoModulesCore = {
    installModules() {
      const byName = (name) => {
        if (!native.expo[name]) note('no module', name);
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
          const found = views?.[view] ?? (view !== 'default' ? views?.default : undefined);
          if (!found) return null;
          return {
            validAttributes: Object.fromEntries(
              Object.keys(found.props).map((prop) => [prop, true]),
            ),
            directEventTypes: Object.fromEntries(
              found.events.map((event) => [
                event.replace(/^on/, 'top'),
                { registrationName: event },
              ]),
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

  /* The seam. */

  const waiting = new Map();
  const commands = {};
  const receivers = {
    http(message) {
      waiting.get(message.id)?.(message);
      waiting.delete(message.id);
    },
    /** The driver asks for something: a press, the text on the screen … */
    async do({ id, what, args }) {
      try {
        send({ type: 'done', id, answer: await commands[what](...args) });
      } catch (error) {
        send({ type: 'done', id, error: errorText(error) });
      }
    },
  };
  globalThis.__hostReceive = (text) => {
    const message = JSON.parse(text);
    run(() => receivers[message.type](message));
  };
  let count = 0;
  const http = (message) =>
    new Promise((resolve) => {
      const id = ++count;
      waiting.set(id, resolve);
      send({ type: 'http', id, ...message });
    });

  define('__phone', {
    native,
    settings,
    start,
    checkValue,
    answers,
    commands,
    receivers,
    later,
    run,
    now,
    emit,
    send,
    fault,
    note,
    http,
    callModule,
    expoModules,
    /** An event that a module's specification names. */
    tell: (label, payload) =>
      listeners[label]?.forEach((listener) => later(() => listener(payload))),
  });
})();
