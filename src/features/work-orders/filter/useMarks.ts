import { useState } from 'react';

/** What is marked on a page of the filter, in the order of the taps. */
export function useMarks<Item>(
  before: Item[] = [],
  idOf: (item: Item) => unknown = (item) => item,
) {
  const [marked, setMarked] = useState(before);
  const isMarked = (item: Item) => marked.some((one) => idOf(one) === idOf(item));
  const toggle = (item: Item) =>
    setMarked(
      isMarked(item) ? marked.filter((one) => idOf(one) !== idOf(item)) : [...marked, item],
    );
  return { marked, isMarked, toggle };
}
