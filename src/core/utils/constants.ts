/** The kinds of building of an edition with several sign-ins. */
export const BuildingType = { LIVE: 'LIVE', WORK: 'WORK', PLAY: 'PLAY' } as const;
export type BuildingType = (typeof BuildingType)[keyof typeof BuildingType];

/** The tabs of the staff's work orders: both their route names and their labels. */
export const Tabs = {
  Pending: 'Pending',
  Scheduled: 'Scheduled',
  Completed: 'Completed',
} as const;
export type Tabs = (typeof Tabs)[keyof typeof Tabs];

/** By weekday number, as `Date.getDay` counts. */
export const DAYS_OF_WEEK = [
  'Sunday',
  'Monday',
  'Tuesday',
  'Wednesday',
  'Thursday',
  'Friday',
  'Saturday',
];

export const PASSWORD_SYMBOLS_AT_LEAST = 8;
export const NUMBER_OF_IMAGES_TO_SAVE = 3;
export const DEFAULT_AMOUNT_OF_SYMBOLS_TO_SHOW = 20;
