/** Groups of capitals and digits, with at most spaces and signs between them, as carriers print them. */
const NUMBER = /Tracking number[^A-Za-z\d]*((?:[A-Z\d]+(?![A-Za-z\d])[^A-Za-z\d\n.,;:!?()]*)+)/;
/** They may stand before the number or behind it. Other letters, such as Amazon's "TBA", belong to it. */
const CARRIERS = /\b(USPS|UPS|FEDEX|DHL|AMAZON)\b/g;

/** A parcel's number, as a carrier's page takes it. Null when the text announces no parcel. */
export function trackingNumberIn(text?: string | null) {
  if (!text?.includes('Tracking number')) return null;
  const number = NUMBER.exec(text.replace(CARRIERS, ''))?.[1] ?? text;
  return number.replace(/[^A-Za-z\d]/g, '');
}
