/** An announcement of the building. */
export type NotificationRecord = {
  id: number;
  title: string;
  description?: string;
  createdAt: string;
  image?: string;
  file?: string;
  /** Kept on this device only: the resident has opened it. */
  isOpen: boolean;
};

export type PerkRecord = {
  id: number;
  buildingId: number;
  category: string;
  name: string;
  tag: string;
  description: string;
  image: string;
  logo: string;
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

export type TransitDeparture = { time: string; transport: { name: string; longName: string } };
export type TransitBoard = {
  place: { id: number | string; name: string };
  departures: TransitDeparture[];
};
export type TransitData = { boards?: TransitBoard[] };

/** Widgets in their order. The items of each lie under its own key, its switch under "...Enabled". */
export type HomePageRecord = {
  positions?: { widget: string }[];
  buildingImageEnabled?: boolean;
  buildingImageFadeEnabled?: boolean;
  [widget: string]: unknown;
};
