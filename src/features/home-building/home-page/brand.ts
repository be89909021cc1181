import { config } from '@/core/config';
import type { WidgetType } from '../records';

type WidgetBrand = {
  /** These come first, in this order. Without them the server's order holds. */
  widgetOrder: WidgetType[];
  hiddenWidgets: WidgetType[];
  /** Whether the home page marks services with their icons. */
  useServiceIcons: boolean;
};

const WIDGET_BRAND_CONFIG: Record<string, WidgetBrand> = {
  default: { widgetOrder: [], hiddenWidgets: ['buildingImage'], useServiceIcons: true },
  Ostrevin: {
    widgetOrder: [
      'shortcuts',
      'announcements',
      'amenities',
      'upcomingEvents',
      'services',
      'neighborhoodPerks',
    ],
    hiddenWidgets: ['buildingImage'],
    useServiceIcons: false,
  },
};

export const widgetBrand = () =>
  WIDGET_BRAND_CONFIG[config.APP_NAME] ?? WIDGET_BRAND_CONFIG.default;
