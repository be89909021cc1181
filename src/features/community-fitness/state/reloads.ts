const begun = new Map<string, number>();

/**
 * Tells later whether this is still the newest reload of the list. One that began before a like or a
 * comment doesn't know of it, and another one has begun since then.
 */
export function beginReload(list: string) {
  const number = (begun.get(list) ?? 0) + 1;
  begun.set(list, number);
  return () => begun.get(list) === number;
}
