import type { HomePageWidgetEntry } from '../records';

/** What a widget's entries hold, in its order there. */
export const byPosition = <Data>(entries: HomePageWidgetEntry<Data>[]): Data[] =>
  [...entries].sort((one, other) => one.position - other.position).map(({ data }) => data);
