/** How each carrier writes its numbers. They overlap, so their order decides. */
export const trackingPatterns = {
  ups: /\b(1Z ?[0-9A-Z]{3} ?[0-9A-Z]{3} ?[0-9A-Z]{2} ?[0-9A-Z]{4} ?[0-9A-Z]{3} ?[0-9A-Z]|[\dT]\d\d\d ?\d\d\d\d ?\d\d\d)\b/,
  fedex: /\b([0-9]{12}|100\d{31}|\d{15}|\d{18}|96\d{20}|96\d{32})\b/,
  usps: /\b(94|93|92|95)[0-9]{20}\b|\b[0-9]{22}\b/,
  dhl: /\b\d{10}\b|\b\d{11}\b|\b\d{12}\b/,
  amazon: /\bTBA[0-9]{12}\b/,
};

type Detected = { carrier?: string; trackingNumber?: string; ocr: string };

/** Finds a tracking number in the text of a label, where it may be printed in groups. */
export function detectTrackingNumber(ocr: string): Detected {
  const text = ocr.replaceAll(' ', '');
  for (const [carrier, pattern] of Object.entries(trackingPatterns)) {
    const [trackingNumber] = pattern.exec(text) ?? [];
    if (trackingNumber) return { carrier, trackingNumber, ocr };
  }
  return { ocr };
}

/** As the forms take them: letters and digits. */
export const cleanTrackingNumber = (text: string) => text.replace(/[^A-Za-z0-9]/g, '');

/** Barcodes that hold more than the number on the label, which is the group, or tell the carrier. */
const BARCODES: [carrier: string, barcode: RegExp][] = [
  // The ZIP code stands first, with or without its last four digits.
  ['usps', /^(?:420\d{5}(?:\d{4})?)?(9[1-5]\d{20}(?:\d{4})?)$/],
  ['usps', /^([A-Z]{2}\d{9}US)$/],
  ['fedex', /^(?:96|10)\d{20}(\d{12})$/],
  ['fedex', /^96\d{5}(\d{15})$/],
  ['dhl', /^J?(JD\d{18})$/],
];

/**
 * Labels also have the ZIP code or the route alone, a web address, and a long code for machines, square or
 * round.
 */
const WITHOUT_NUMBER = /^(?:420|421840)\d{5}(?:\d{4})?$|^2L[A-Z]{2}\d|^(?:https?|www)|^.{41}/i;

export const NO_NUMBER = 'This code holds no tracking number. Scan another one on the label.';

/** What stands on the label of a scanned code; null if that holds no number. */
export function readBarcode(text: string) {
  const code = cleanTrackingNumber(text);
  if (!code || WITHOUT_NUMBER.test(code)) return null;
  for (const [carrier, barcode] of BARCODES) {
    const trackingNumber = barcode.exec(code)?.[1];
    if (trackingNumber) return { carrier, trackingNumber };
  }
  return { carrier: detectTrackingNumber(code).carrier ?? 'other', trackingNumber: code };
}
