/*
 * What React Native's C++ installs before the bundle runs, and how phone and host talk: by JSON texts
 * only. `phone` is shared by all files of this folder and reaches nobody else; it begins with the
 * settings of the app, how the app starts, and what the phone offers.
 */
const { setTimeout, clearTimeout } = globalThis;
const now = globalThis.performance.now.bind(globalThis.performance);
// React Native's JavaScript brings these.
for (const name of ['performance', 'queueMicrotask', 'setImmediate', 'clearImmediate', 'console']) {
  delete globalThis[name];
}

const send = (message) => host.send(JSON.stringify(message));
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

/** What the app does outside. */
const note = (kind, text) => send({ type: 'note', kind, text });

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
      send({ type: 'done', id, error: error.message });
    }
  },
};
phone.receive = (text) => {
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

/** What the native modules answer, by "Module.method". */
const answers = {};
const add = (module, members) => {
  for (const [name, answer] of Object.entries(members)) answers[`${module}.${name}`] = answer;
};

Object.assign(phone, {
  WINDOW: { width: 412, height: 892 },
  answers,
  add,
  nothing: () => null,
  granted: () => ({ status: 'granted', granted: true, canAskAgain: true, expires: 'never' }),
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
});
