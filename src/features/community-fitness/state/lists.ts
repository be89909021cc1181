/** The list with one record changed; the very same list when it has no record with that id. */
export function changeById<Item extends { id: number | null }>(
  list: Item[],
  id: number | null,
  change: (item: Item) => Item,
): Item[] {
  const isWanted = (item: Item) => item.id === id;
  return list.some(isWanted) ? list.map((item) => (isWanted(item) ? change(item) : item)) : list;
}

export const withoutId = <Item extends { id: number }>(list: Item[], id: number) =>
  list.filter((item) => item.id !== id);

/** The list without the records that another one has, too: no record is ever shown twice. */
export function withoutThose<Item extends { id: number }>(list: Item[], others: Item[]) {
  const known = new Set(others.map(({ id }) => id));
  return list.filter(({ id }) => !known.has(id));
}

export const sortByDate = <Item extends { createdAt: number }>(list: Item[], ascending = false) =>
  [...list].sort((one, other) =>
    ascending ? one.createdAt - other.createdAt : other.createdAt - one.createdAt,
  );

/**
 * A page of the server in its place. What it doesn't have stays behind it, for somebody may be reading it,
 * unless the whole list is empty by now.
 */
export function withPage<Item extends { id: number }>(list: Item[], page: Item[], skip: number) {
  if (skip === 0 && page.length === 0) return [];
  const others = withoutThose(list, page);
  return [...others.slice(0, skip), ...page, ...others.slice(skip)];
}
