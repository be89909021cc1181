/*
 * Animations that the phone runs by itself. Here they jump to their end in time, and only that
 * reaches JavaScript. Android gets them as one flat list of operations and arguments.
 */
const { add, emit, later } = phone;

const OPERATIONS =
  `- create:2 update:2 getValue:1 listen:1 ignore:1 connect:2 disconnect:2 start:3 stop:1
  set:2 offset:2 flatten:1 extract:1 connectView:2 disconnectView:2 restore:1 ignore:1 addEvent:3
  removeEvent:3 addListener:1 removeListener:1`
    .split(/\s+/)
    .map((one) => [one.split(':')[0], Number(one.split(':')[1])]);
const values = new Map();
const heard = new Set();
const running = new Map();
phone.animated = values;
phone.tellAnimationEnd = (end) => emit('onNativeAnimatedModuleAnimationFinished', [end]);
const endOf = (id, finished) => {
  const { node, value } = running.get(id) ?? {};
  if (!running.delete(id)) return;
  if (finished) animation.set(node, value);
  phone.tellAnimationEnd({ animationId: id, finished, value: values.get(node) ?? 0, offset: 0 });
};
const animation = {
  getValue: (tag) => emit('onNativeAnimatedModuleGetValue', { tag, value: values.get(tag) ?? 0 }),
  listen: (tag) => void heard.add(tag),
  ignore: (tag) => void heard.delete(tag),
  set(tag, value) {
    values.set(tag, value);
    if (heard.has(tag)) emit('onAnimatedValueUpdate', { tag, value, offset: 0 });
  },
  start(id, node, { type, frames = [], iterations = 1, toValue }) {
    for (const [other, one] of running) if (one.node === node) endOf(other, false);
    running.set(id, { node, value: toValue });
    const time = type === 'frames' ? frames.length * 16 * iterations : 400;
    if (iterations !== -1) later(() => endOf(id, true), time);
  },
  stop: (id) => endOf(id, false),
};
add('NativeAnimatedModule', {
  queueAndExecuteBatchedOperations(list) {
    for (let i = 0; i < list.length;) {
      const [name, count] = OPERATIONS[list[i]];
      animation[name]?.(...list.slice(i + 1, i + 1 + count));
      i += 1 + count;
    }
  },
});
