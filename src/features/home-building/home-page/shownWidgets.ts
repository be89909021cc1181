import type { HomePageRecord, WidgetType } from '../records';
import { widgetBrand } from './brand';

/** These load their own data, so they show without any in the record. */
const INDEPENDENT: WidgetType[] = ['transport', 'upcomingEvents'];

/** The items of a widget come by their ids. */
export const itemsOf = <Item>(items: Record<string, Item> = {}) => Object.values(items);

/** What the building has switched on and filled, in the brand's order or else in the server's. */
export function shownWidgets(record: HomePageRecord): WidgetType[] {
  const { widgetOrder, hiddenWidgets } = widgetBrand();
  const shown = (record.positions ?? [])
    .map(({ widget }) => widget)
    .filter(
      (widget) =>
        !hiddenWidgets.includes(widget) &&
        record[`${widget}Enabled`] &&
        (INDEPENDENT.includes(widget) || itemsOf<unknown>(record[widget]).length > 0),
    );
  if (widgetOrder.length === 0) return shown;

  const first = widgetOrder.filter((widget) => shown.includes(widget));
  return [...new Set([...first, ...shown])];
}
