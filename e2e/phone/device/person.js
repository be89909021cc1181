/* Who uses the phone: reads, presses, types, swipes. */
const {
  all,
  commands,
  focus,
  focused,
  frameOf,
  isInput,
  later,
  now,
  root,
  run,
  scroll,
  sendEvent,
  textIn,
} = phone;

/* What somebody sees. */

/**
 * From the back to the front, without what lies under another screen. What a screen reader passes
 * over counts as hidden: animations run outside JavaScript, so nobody here knows what has faded.
 */
function* visible(nodes = root(), isTouchable = true) {
  for (const node of nodes) {
    const { state, props, children } = node;
    if (
      props.display === 'none' ||
      props.importantForAccessibility === 'no-hide-descendants' ||
      props.accessibilityElementsHidden
    )
      continue;
    const touches = isTouchable && props.pointerEvents !== 'none';
    yield { node, isTouchable: touches && props.pointerEvents !== 'box-none' };
    const screens = children.filter((child) => child.state.view === 'RNSScreen');
    const isStack = state.view === 'RNSScreenStack';
    const from = isStack
      ? screens.findLastIndex(
          ({ props: own }) => !/transparent|formSheet/i.test(own.stackPresentation),
        )
      : 0;
    yield* visible(isStack ? screens.slice(Math.max(from, 0)) : children, touches);
  }
}
const valueOf = ({ state, props }) => state.text ?? props.text ?? '';

/** Texts, fields and named buttons, one a line. */
commands.read = () => {
  const lines = [];
  let inside = new Set();
  for (const { node } of visible()) {
    const { state, props } = node;
    if (state.view === 'RNCWebView') lines.push(`(page ${phone.addressOf(node)})`);
    else if (state.view === 'CardField') lines.push('(card)');
    else if (isInput(node))
      lines.push(
        `[${props.accessibilityLabel ?? props.placeholder ?? ''}: ${props.secureTextEntry ? '•••' : valueOf(node)}]`,
      );
    else if (state.view === 'Text' || state.view === 'Paragraph') {
      if (!inside.has(state) && textIn(node).trim()) lines.push(textIn(node));
      for (const one of all(node.children)) inside.add(one.state);
    } else if (
      props.accessibilityLabel &&
      ![...all(node.children)].some((one) => one.state.view === 'Text')
    ) {
      lines.push(`<${props.accessibilityLabel}>`);
    } else if (props.title && state.view.startsWith('RNS')) lines.push(`# ${props.title}`);
  }
  return lines.join('\n');
};

const nameOf = (node) =>
  node.props.accessibilityLabel ??
  (/^(Text|Paragraph)$/.test(node.state.view) ? textIn(node) : undefined);
/** A button may say more than its name, as in "Chat, new messages". */
const isNamed = (node, name) => {
  const own = nameOf(node)?.trim();
  return own === name || own?.startsWith(`${name}, `);
};
/** The frontmost thing of that name; `nth` counts from the first when there are several. */
function find(name, nth) {
  const found = [];
  for (const { node, isTouchable } of visible())
    if (isTouchable && isNamed(node, name)) found.push(node);
  // A button and the text in it have the same name.
  const apart = found.filter(
    (node, i) => !found.slice(0, i).some((other) => [...all(other.children)].includes(node)),
  );
  if (apart.length === 0) throw new Error(`“${name}” is not on the screen:\n${commands.read()}`);
  // What isn't given arrives as null.
  return apart.at(nth ?? -1);
}

/** A finger goes down and up, as TouchesHelper.kt tells it. */
async function touch(node, duration = 60, [dx, dy] = [0, 0]) {
  const { left, top, width, height } = frameOf(node);
  const point = {
    pageX: left + width / 2,
    pageY: top + height / 2,
    locationX: width / 2,
    locationY: height / 2,
  };
  const one = () => ({
    ...point,
    identifier: 0,
    target: node.state.tag,
    targetSurface: 1,
    timestamp: now(),
  });
  let touches = [one()];
  sendEvent(node, 'topTouchStart', { ...touches[0], touches, changedTouches: touches });
  await new Promise((resolve) => later(resolve, duration));
  for (let i = 1; i <= 5 && (dx || dy); i++) {
    point.pageX += dx / 5;
    point.pageY += dy / 5;
    touches = [one()];
    sendEvent(node, 'topTouchMove', { ...touches[0], touches, changedTouches: touches });
    await new Promise((resolve) => later(resolve, 16));
    if (i > 1 && phone.takeDrag?.(dx, dy)) {
      return sendEvent(node, 'topTouchCancel', {
        ...touches[0],
        touches: [],
        changedTouches: touches,
      });
    }
  }
  touches = [one()];
  sendEvent(node, 'topTouchEnd', { ...touches[0], touches: [], changedTouches: touches });
}

commands.press = async (name, nth) => {
  const node = find(name, nth);
  // The app takes no presses for a moment after a card has opened; a person waits for it by nature.
  for (const { node: one } of visible())
    if (one.props.testID === 'pressShield') throw new Error('Too early for a press');
  if (node.props.accessibilityState?.disabled) throw new Error(`“${name}” is disabled`);
  if (isInput(node)) focus(node);
  else if (/Switch$/.test(node.state.view))
    sendEvent(node, 'topChange', { value: !node.props.value });
  else await touch(node);
};
/** A finger draws a line, so many points to the right and down. */
commands.drag = async (name, ...way) => touch(find(name), 60, way);
commands.hold = async (name, nth) => touch(find(name, nth), 700);

/** Types a text into the field of that name, letter by letter as a keyboard does. */
commands.type = async (name, text) => {
  const fields = [...visible()].map(({ node }) => node).filter(isInput);
  const node = fields.find(({ props }) =>
    [props.accessibilityLabel, props.placeholder].includes(name),
  );
  if (!node) throw new Error(`No field “${name}”:\n${commands.read()}`);
  if (node.props.editable === false) throw new Error(`“${name}” can't be changed`);
  focus(node);
  for (let length = 1; length <= text.length; length++) {
    const typed = text.slice(0, length);
    node.state.text = typed;
    node.state.count = (node.state.count ?? 0) + 1;
    sendEvent(node, 'topKeyPress', { key: text[length - 1] });
    sendEvent(node, 'topChange', { text: typed, eventCount: node.state.count });
    sendEvent(node, 'topSelectionChange', { selection: { start: length, end: length } });
    await null;
  }
};
commands.submit = () => {
  const field = focused();
  if (!field) throw new Error('No field has the focus');
  sendEvent(field, 'topSubmitEditing', { text: valueOf(field) });
};

/** Types a card into the card vendor's own field. */
commands.typeCard = (number = '4242424242424242') => {
  const field = [...visible()]
    .map(({ node }) => node)
    .find(({ state }) => state.view === 'CardField');
  if (!field) throw new Error(`No card field:\n${commands.read()}`);
  phone.card = { number };
  const card = {
    complete: true,
    brand: 'Visa',
    last4: number.slice(-4),
    expiryMonth: 12,
    expiryYear: 32,
  };
  sendEvent(field, 'topCardChange', {
    card: { ...card, validNumber: 'Valid', validCVC: 'Valid', validExpiryDate: 'Valid' },
  });
};
/** Scrolls the frontmost list to its end. */
commands.scrollToEnd = () => {
  const lists = [...visible()]
    .map(({ node }) => node)
    .filter(({ state }) => state.view === 'ScrollView');
  scroll(lists.at(-1), 0, Infinity);
};
commands.back = () => phone.emit('hardwareBackPress', null);
commands.views = () => {
  const lines = [];
  const draw = (nodes, indent) => {
    for (const node of nodes) {
      const { x, y, width, height } = frameOf(node);
      const props = JSON.stringify(node.props, (key, value) =>
        typeof value === 'function' ? 'ƒ' : value,
      ).slice(0, 200);
      lines.push(`${indent}${node.state.view} ${[x, y, width, height].map(Math.round)} ${props}`);
      draw(node.children, `${indent} `);
    }
  };
  draw(root(), '');
  return lines.join('\n');
};
/** AppRegistryBinding.cpp; the last number says that the app is in front. */
commands.start = () => {
  const parameters = { rootTag: 1, initialProps: {}, fabric: true };
  run(() => globalThis.RN$AppRegistry.runApplication('main', parameters, 1));
};

Object.assign(phone, { touch, visible });
