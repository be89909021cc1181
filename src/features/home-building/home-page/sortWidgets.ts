import type { HomePageRecord, WidgetType } from '../records';
import { widgetBrand } from './brand';

/** The widgets that the building has chosen, in the brand's order or else in the server's. */
export function sortWidgets({ positions = [] }: HomePageRecord): WidgetType[] {
  const { widgetOrder, hiddenWidgets } = widgetBrand();
  const listed = positions
    .map(({ widget }) => widget)
    .filter((widget) => !hiddenWidgets.includes(widget));
  if (widgetOrder.length === 0) return listed;

  const first = widgetOrder.filter((widget) => listed.includes(widget));
  return [...new Set([...first, ...listed])];
}
