/*
 * The screen: React Native's renderer (UIManagerBinding.cpp) keeps its tree here. It is laid out roughly,
 * so that lists draw, and can be read, pressed and typed into.
 */
const { answers, checkValue, commands, fault, later, native, now, run, WINDOW } = phone;

/* The tree. A node never changes once it is on the screen; its clones share its `state`. */

class ShadowNode {
  constructor(state, props, children) {
    this.state = state;
    this.props = props;
    this.children = children;
  }
}

/** React Native's own, which no package describes. */
const BUILT_IN = new Set(
  (native.platform === 'ios'
    ? 'View Text RawText VirtualText ImageView ScrollView ScrollContentView SinglelineTextInputView MultilineTextInputView'
    : 'View Text RawText VirtualText ImageView ScrollView AndroidHorizontalScrollView AndroidTextInput'
  ).split(' '),
);
const exists = (view) => {
  const name = view.replace(/^RCT/, '');
  const [, module] = /^ViewManagerAdapter_([^_]+)/.exec(name) ?? [];
  return module ? Boolean(native.expo[module]) : BUILT_IN.has(name) || name in native.components;
};

/** The renderer and its DOM nodes measure alike, and get their answers at once. */
const measuring = {
  measure(node, done) {
    const { x, y, width, height, left, top } = frameOf(node);
    done(x, y, width, height, left, top);
  },
  measureInWindow(node, done) {
    const { width, height, left, top } = frameOf(node);
    done(left, top, width, height);
  },
  measureLayout(node, other, onFailure, done) {
    const [one, two] = [frameOf(node), frameOf(other)];
    done(one.left - two.left, one.top - two.top, one.width, one.height);
  },
  getBoundingClientRect(node) {
    const { width, height, left, top } = frameOf(node);
    return [left, top, width, height];
  },
  setNativeProps: (node, props) => void Object.assign(current(node).props, props),
};
for (const [name, answer] of Object.entries(measuring)) answers[`NativeDOMCxx.${name}`] = answer;
/** What each view lies in, as of the last commit; the outermost ones lie in the document. */
let parents = new Map();
let document;
const parentOf = ({ state }) => {
  if (parents.size === 0) {
    const note = (parent, children) => {
      for (const child of children) {
        parents.set(child.state, parent);
        note(child.state, child.children);
      }
    };
    note(document, root);
  }
  return parents.get(state);
};
answers['NativeDOMCxx.linkRootNode'] = (tag, handle) => {
  document = { tag, view: 'RootView', handle };
  return new ShadowNode(document, {}, []);
};
answers['NativeDOMCxx.getParentNode'] = (node) => parentOf(node)?.handle;
answers['NativeDOMCxx.isConnected'] = (node) => parentOf(node) !== undefined;
/** As in a browser: 20 for what lies within the first one, 10 for what it lies in. */
answers['NativeDOMCxx.compareDocumentPosition'] = (one, other) => {
  const liesIn = ({ state }, outer) =>
    [...all([current(outer)])].some((node) => node.state === state);
  return one.state === other.state ? 0 : liesIn(other, one) ? 20 : liesIn(one, other) ? 10 : 4;
};

/* The old way to ask which views there are (UIConstantsProviderBinding.cpp). */
globalThis.RN$LegacyInterop_UIManager_getConstants = () => ({ LazyViewManagersEnabled: true });
globalThis.RN$LegacyInterop_UIManager_getDefaultEventTypes = () => ({});
const constantsOf = (name) => (exists(name) ? {} : null);
globalThis.RN$LegacyInterop_UIManager_getConstantsForViewManager = constantsOf;
globalThis.__nativeComponentRegistry__hasComponent = exists;

/** Android ends an app that gives a view a property of the wrong type. */
function checkProps(view, props) {
  const name = view.replace(/^RCT/, '');
  const [, module, expoView] = /^ViewManagerAdapter_([^_]+)_?(.*)/.exec(name) ?? [];
  const { views = {} } = native.expo[module] ?? {};
  const own =
    (views[expoView || 'default'] ?? views.default ?? native.components[name])?.props ?? {};
  for (const [key, value] of Object.entries(props ?? {})) {
    if (value === undefined || value === null) continue;
    const type = own[key];
    const kinds =
      type === undefined && !/Text|Image/.test(name) ? (native.setters[key] ?? ['any']) : ['any'];
    const kind = Array.isArray(value) ? 'array' : typeof value;
    const label = `${view}, property ${key}`;
    try {
      if (Array.isArray(type) && !type.includes(value))
        throw new Error(`${label} must be one of ${type.join(', ')}, but is ${value}`);
      if (typeof type === 'string') checkValue(label, type, value);
      if (!kinds.includes('any') && !kinds.includes(kind))
        throw new Error(`${label} must be a ${kinds.join(' or ')}, but is a ${kind}`);
    } catch (error) {
      fault('argument', error.message, error);
    }
  }
}

let root = [];
let dispatch;
const withChanges = (props, changes) => {
  const next = { ...props, ...changes };
  for (const key of Object.keys(next)) if (next[key] === null) delete next[key];
  return next;
};
const clone = ({ state, props, children }, changes, next) =>
  new ShadowNode(state, changes ? withChanges(props, changes) : props, next ?? [...children]);

const manager = {
  createNode(tag, view, surface, props, handle) {
    if (!exists(view)) fault('argument', `The phone has no view ${view}`);
    checkProps(view, props);
    return new ShadowNode(
      { tag, view: view.replace(/^RCT/, ''), handle },
      withChanges({}, props),
      [],
    );
  },
  cloneNode: (node) => clone(node),
  cloneNodeWithNewChildren: (node, children = []) => clone(node, null, children),
  cloneNodeWithNewProps(node, props) {
    checkProps(node.state.view, props);
    return clone(node, props);
  },
  cloneNodeWithNewChildrenAndProps(node, ...rest) {
    const [children, props] = rest.length > 1 ? rest : [[], rest[0]];
    checkProps(node.state.view, props);
    return clone(node, props, children);
  },
  appendChild: (parent, child) => void parent.children.push(child),
  createChildSet: () => [],
  appendChildToSet: (set, child) => void set.push(child),
  completeRoot(surface, children) {
    root = children;
    parents = new Map();
    if (isLayoutAsked) return;
    isLayoutAsked = true;
    later(tellLayout);
  },
  registerEventHandler: (handler) => void (dispatch = handler),
  setIsJSResponder() {},
  sendAccessibilityEvent() {},
  configureNextLayoutAnimation: (config, onEnd) => later(onEnd, config.duration ?? 0),
  dispatchCommand: (node, command, args) => later(() => obey(current(node), command, args)),
  ...measuring,
  // There in each build, and without effect while React Native's switch for them is off.
  createViewTransitionInstance() {},
  startViewTransition() {},
  startViewTransitionReadyFinished() {},
  suspendOnActiveViewTransition() {},
  unstable_getCurrentEventPriority: () => priority,
  unstable_DefaultEventPriority: 32,
  unstable_DiscreteEventPriority: 2,
  unstable_ContinuousEventPriority: 8,
  unstable_IdleEventPriority: 268435456,
};
globalThis.nativeFabricUIManager = manager;

function* all(nodes = root) {
  for (const node of nodes) {
    yield node;
    yield* all(node.children);
  }
}
/** The newest clone of a node, if it is on the screen. */
const current = (node) => {
  for (const one of all()) if (one.state === node.state) return one;
  return node;
};

/* Events. */

let priority = 32;
const DISCRETE = /^top(Touch|Click|Change|Focus|Blur|Press|Submit|EndEditing|KeyPress)/;
const sendEvent = ({ state }, name, payload = {}) => {
  priority = DISCRETE.test(name) ? 2 : 32;
  run(() => dispatch(state.handle, name, { target: state.tag, timeStamp: now(), ...payload }));
  priority = 32;
};

/* What a view holds. */

const textIn = (node) =>
  node.state.view === 'RawText'
    ? String(node.props.text ?? '')
    : node.children.map(textIn).join('');
const isInput = ({ state }) => /TextInput/.test(state.view);

/* Layout: columns and rows, with texts as high as their words need. Rough, but steady. */

const frames = new Map();
const frameOf = (node) =>
  frames.get(node.state) ?? { x: 0, y: 0, width: 0, height: 0, left: 0, top: 0 };
const number = (value, whole) =>
  typeof value === 'number'
    ? value
    : /%$/.test(value)
      ? (parseFloat(value) * whole) / 100
      : undefined;
const between = (value, least = 0, most = Infinity) => Math.max(least, Math.min(most, value));

function place(node, x, y, left, top, width, height) {
  const { state, props, children } = node;
  const frame = { x, y, width, height: height ?? 0, left, top };
  frames.set(state, frame);
  if (state.view === 'Text' || state.view === 'Paragraph') {
    const size = (props.fontSize ?? 14) * 1.4;
    const lines = Math.ceil((textIn(node).length * size * 0.4) / Math.max(width, 1)) || 1;
    frame.height = height ?? Math.min(lines, props.numberOfLines || lines) * size;
    return frame.height;
  }
  const edge = (side) =>
    props[`padding${side}`] ??
    props[/Top|Bottom/.test(side) ? 'paddingVertical' : 'paddingHorizontal'] ??
    props.padding ??
    0;
  const [start, above] = [number(edge('Left'), width) ?? 0, number(edge('Top'), width) ?? 0];
  const inner = width - start - (number(edge('Right'), width) ?? 0);
  const isScroll = /ScrollView$/.test(state.view);
  const isRow = /^row/.test(props.flexDirection) || state.view === 'AndroidHorizontalScrollView';
  const room =
    isScroll || height === undefined
      ? undefined
      : height - above - (number(edge('Bottom'), width) ?? 0);
  const flowing = children.filter(
    ({ props: own }) => own.position !== 'absolute' && own.display !== 'none',
  );
  const grows = ({ props: own }) => (own.flex > 0 || own.flexGrow > 0 ? 1 : 0);
  const share = isRow ? inner / Math.max(flowing.length, 1) : inner;
  let along = 0;
  let across = 0;
  for (const child of flowing) {
    const own = child.props;
    const wide = between(
      number(own.width, inner) ?? share,
      number(own.minWidth, inner),
      number(own.maxWidth, inner),
    );
    const fills = grows(child) || /ScrollView$/.test(child.state.view) || isRow;
    const given =
      number(own.height, room ?? WINDOW.height) ??
      (fills && room !== undefined ? Math.max(room - (isRow ? 0 : along), 0) : undefined);
    const dx = start + (isRow ? along : 0);
    const dy = above + (isRow ? 0 : along);
    const high = between(
      place(child, dx, dy, left + dx, top + dy, wide, given),
      number(own.minHeight, room ?? 0),
      number(own.maxHeight, room ?? Infinity),
    );
    frames.get(child.state).height = high;
    along += isRow ? wide : high;
    across = Math.max(across, isRow ? high : wide);
  }
  for (const child of children) {
    const own = child.props;
    if (own.position !== 'absolute' || own.display === 'none') continue;
    const whole = height ?? WINDOW.height;
    const dx = number(own.left, width) ?? 0;
    const dy = number(own.top, whole) ?? 0;
    const wide = number(own.width, width) ?? width - dx - (number(own.right, width) ?? 0);
    place(
      child,
      dx,
      dy,
      left + dx,
      top + dy,
      wide,
      number(own.height, whole) ?? whole - dy - (number(own.bottom, whole) ?? 0),
    );
  }
  if (isInput(node)) along = Math.max(along, 40);
  frame.height = height ?? above + (isRow ? across : along) + (number(edge('Bottom'), width) ?? 0);
  return frame.height;
}

let isLayoutAsked = false;
const told = new Map();
/** Views that tell once that they are there, and what they say then. */
const ARRIVALS = {
  RNCSafeAreaProvider: [
    'topInsetsChange',
    () => answers['RNCSafeAreaContext.getConstants']().initialWindowMetrics,
  ],
  ModalHostView: ['topShow', () => ({})],
  ViewManagerAdapter_ExpoCamera: ['topCameraReady', () => ({})],
};
function tellLayout() {
  isLayoutAsked = false;
  frames.clear();
  for (const node of root) place(node, 0, 0, 0, 0, WINDOW.width, WINDOW.height);
  const there = new Set();
  for (const node of all()) {
    const { state, props } = node;
    there.add(state);
    const { x, y, width, height } = frameOf(node);
    const before = told.get(state);
    const text = [x, y, width, height].join();
    if (before === undefined && state.view === 'RNCWebView') phone.openPage(node);
    if (before === undefined && ARRIVALS[state.view]) {
      const [event, payload] = ARRIVALS[state.view];
      later(() => sendEvent(node, event, payload(node)));
    }
    if (before === text) continue;
    told.set(state, text);
    if (props.onLayout)
      later(() => sendEvent(node, 'topLayout', { layout: { x, y, width, height } }));
  }
  for (const state of told.keys()) if (!there.has(state)) told.delete(state);
  tellScreens();
}

/**
 * The stack of screens tells which one is in front (react-native-screens). Where open ones change
 * places, it soon takes no touch any more.
 */
const stacks = new Map();
function tellScreens() {
  for (const stack of all()) {
    if (stack.state.view !== 'RNSScreenStack') continue;
    const screens = stack.children.filter(({ state }) => state.view === 'RNSScreen');
    const states = screens.map(({ state }) => state);
    const before = stacks.get(stack.state) ?? [];
    stacks.set(stack.state, states);
    const stayed = states.filter((state) => before.includes(state));
    const inOrder = before.filter((state) => states.includes(state));
    if (stayed.some((state, place) => state !== inOrder[place]))
      fault('screens', 'Open screens have changed places');

    const front = screens.at(-1);
    if (!front || front.state === before.at(-1)) continue;
    const old = screens.find(({ state }) => state === before.at(-1));
    later(() => {
      if (old) sendEvent(old, 'topWillDisappear');
      sendEvent(front, 'topWillAppear');
    });
    later(() => {
      if (old) sendEvent(old, 'topDisappear');
      sendEvent(front, 'topAppear');
      sendEvent(stack, 'topFinishTransitioning');
    }, 300);
  }
}

/** How many are open, one above the other. */
commands.screens = () => [...all()].filter(({ state }) => state.view === 'RNSScreen').length;

/* What JavaScript commands a view to do. */

let focused;
function focus(node) {
  if (focused && focused.state === node.state) return;
  if (focused) blur(focused);
  focused = node;
  sendEvent(node, 'topFocus');
  phone.keyboard?.(true);
}
function blur(node) {
  if (!focused || focused.state !== node.state) return;
  focused = undefined;
  const { text = node.props.text ?? '' } = node.state;
  sendEvent(node, 'topBlur');
  sendEvent(node, 'topEndEditing', { text });
  phone.keyboard?.(false);
}

const COMMANDS = {
  focus: (node) => focus(node),
  blur: (node) => blur(node),
  setTextAndSelection(node, [count, text]) {
    if (text !== null) node.state.text = text;
  },
  scrollTo: (node, [x, y]) => scroll(node, x, y),
  scrollToEnd: (node) => scroll(node, 0, Infinity),
  setPage: (node, [position]) => sendEvent(node, 'topPageSelected', { position }),
  setPageWithoutAnimation: (node, [position]) => sendEvent(node, 'topPageSelected', { position }),
};
function obey(node, command, args) {
  const known = native.components[node.state.view]?.commands;
  if (known && !known.includes(command))
    fault('argument', `${node.state.view} has no command ${command}`);
  COMMANDS[command]?.(node, args);
}

function scroll(node, x, y) {
  const { width, height } = frameOf(node);
  const content = node.children.map(frameOf).find((one) => one.height) ?? { width, height };
  const most = Math.max(content.height - height, 0);
  const payload = {
    contentOffset: { x, y: Math.min(y, most) },
    contentInset: { top: 0, left: 0, bottom: 0, right: 0 },
    contentSize: { width: content.width, height: content.height },
    layoutMeasurement: { width, height },
    velocity: { x: 0, y: 0 },
    zoomScale: 1,
    responderIgnoreScroll: true,
  };
  for (const event of [
    'topScrollBeginDrag',
    'topScroll',
    'topScrollEndDrag',
    'topMomentumScrollEnd',
  ]) {
    sendEvent(node, event, payload);
  }
}

Object.assign(phone, {
  all,
  COMMANDS,
  focus,
  focused: () => focused,
  frameOf,
  isInput,
  root: () => root,
  scroll,
  sendEvent,
  textIn,
});
