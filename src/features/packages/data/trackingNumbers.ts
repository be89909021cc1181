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
