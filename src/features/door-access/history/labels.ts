import {
  COLOR_BLACK_500,
  COLOR_BLUE_100,
  COLOR_BLUE_500,
  COLOR_GREY_200,
  COLOR_PURPLE_100,
  COLOR_PURPLE_500,
  COLOR_RED_100,
  COLOR_RED_500,
} from '@/components/theme/tokens';

export type Label = { text: string; color: string; fill: string };
type Labels = Partial<Record<string, Label>>;

const red = { color: COLOR_RED_500, fill: COLOR_RED_100 };
const indigo = { color: COLOR_BLUE_500, fill: COLOR_BLUE_100 };
const grey = { color: COLOR_BLACK_500, fill: COLOR_GREY_200 };
const purple = { color: COLOR_PURPLE_500, fill: COLOR_PURPLE_100 };

/** What became of a call. */
export const CALL_RESULTS: Labels = {
  missedCall: { text: 'Missed Call', ...red },
  accessGranted: { text: 'Access Granted', ...indigo },
  answeredCall: { text: 'Answered Call', ...grey },
};

/** How a door was opened. */
export const OPEN_METHODS: Labels = {
  pin: { text: 'PIN', ...purple },
  qr: { text: 'QR Code', ...indigo },
  api: { text: 'System/API', ...purple },
  panel: { text: 'Panel', ...purple },
};

export const renderActionLabel = (method = '') => OPEN_METHODS[method]?.text ?? '';
