import type { GroupPost } from '@/features/community-fitness/records';
import type { AmenityRecord } from '@/features/reservations-events/records';
import type { BookingTypeRecord } from '@/features/services-payments/records';

/** An announcement of the building. */
export type NotificationRecord = {
  id: number;
  title: string;
  description?: string | null;
  createdAt: string;
  image?: string | null;
  file?: string | null;
  /** Kept on this device only: the resident has opened it. */
  isOpen: boolean;
};

export type PerkRecord = {
  id: number;
  buildingId: number;
  category: string;
  name: string;
  tag?: string | null;
  description?: string | null;
  image?: string | null;
  logo?: string | null;
  /** The promo code. */
  link?: string;
  url?: string;
};

export type SurveyRecord = {
  id: number;
  /** "Single choice", "Multiple choice", or anything else for a survey with ratings. */
  type: string;
  subtype?: 'thumbs' | 'smiley' | 'stars';
  questions?: { title: string; answerOptions: string[] }[];
  /** The only question, where there are no `questions`. */
  question?: string;
  answersOptions?: string[];
  startTriggerType?: string;
  maintenanceId?: number;
  reservationId?: number;
};

/** What a resident has answered. Only the survey that asks for a work order or reservation gets its id. */
export type SurveyResponse = {
  /** By question: the places of the chosen icon or options, counted from 0. */
  answers: number[][];
  comment: string;
  maintenanceId?: number;
  reservationId?: number;
};

export type TransitDeparture = { time: string; transport: { name: string; longName: string } };
export type TransitBoard = {
  place: { id: number | string; name: string };
  departures: TransitDeparture[];
};
export type TransitData = { boards?: TransitBoard[] };

/** An item of a widget; `position` is its place there. */
export type HomePageWidgetEntry<Data> = { position: number; data: Data };

/** What the building's management publishes: a file, a page, an address or a number. */
export type BuildingEssentialItem = {
  name: string;
  /** "pdf", "image", "link", "email", "number"; anything else is a number for text messages. */
  type: string;
  value: string;
  /** "link", "file", "email"; anything else is a telephone. */
  icon: string;
};

export type ShortcutItem = { type: string; position: number };

/** The items of the widgets that don't load their own. */
type WidgetItems = {
  shortcuts: ShortcutItem;
  announcements: GroupPost;
  amenities: HomePageWidgetEntry<AmenityRecord>;
  buildingEssentials: HomePageWidgetEntry<BuildingEssentialItem>;
  services: HomePageWidgetEntry<BookingTypeRecord>;
  neighborhoodPerks: HomePageWidgetEntry<PerkRecord>;
};

export type WidgetType =
  | keyof WidgetItems
  | 'upcomingEvents'
  | 'transport'
  | 'explore'
  | 'featured'
  | 'chat'
  | 'buildingImage';

type ItemOf<Name extends WidgetType> = Name extends keyof WidgetItems ? WidgetItems[Name] : unknown;

/** The widgets of a building's home page in the server's order, each with its items and a switch. */
export type HomePageRecord = {
  positions?: { widget: WidgetType }[];
  buildingImageFadeEnabled?: boolean;
} & { [Name in WidgetType as `${Name}Enabled`]?: boolean } & {
  [Name in WidgetType]?: Record<string, ItemOf<Name>>;
};

declare module '@/core/requests/records' {
  interface Records {
    announcements: true;
    'building-essentials': true;
    'home-page': true;
    transit: true;
    perks: true;
  }
}
