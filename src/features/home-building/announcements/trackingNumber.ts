/**
 * Groups of capitals and digits, with at most spaces and signs between them, as carriers print them. The
 * carrier's own name may stand before them.
 */
const NUMBER =
  /Tracking number[^A-Za-z\d]*(?:[A-Z]{3,}[^A-Za-z\d]+)*((?:[A-Z\d]+(?![A-Za-z\d])[^A-Za-z\d\n.,;:!?()]*)+)/;
/** ... or behind them. */
const NAMES_BEHIND = /([^A-Z\d]+[A-Z]{3,})+[^A-Z\d]*$/;

/** A parcel's number, as a carrier's page takes it. Null when the text announces no parcel. */
export function trackingNumberIn(text?: string | null) {
  if (!text?.includes('Tracking number')) return null;
  const number = NUMBER.exec(text)?.[1].replace(NAMES_BEHIND, '') ?? text;
  return number.replace(/[^A-Za-z\d]/g, '');
}
