/** Everything but the date itself. */
const TIMERS = [
  ...(['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] as const),
  ...(['setImmediate', 'clearImmediate', 'nextTick', 'queueMicrotask'] as const),
  ...(['requestAnimationFrame', 'cancelAnimationFrame', 'performance'] as const),
];

/** Sets the date; time goes on. `jest.useRealTimers` brings the real one back. */
export const setDate = (moment: string) =>
  void jest.useFakeTimers({ now: new Date(moment), doNotFake: [...TIMERS] });
