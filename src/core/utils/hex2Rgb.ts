/** "#14255B" becomes "20, 37, 91", for an rgba colour with an opacity of its own. */
export default function hex2Rgb(hex: string): string {
  const digits = /^#?([\da-f]{3,4}|[\da-f]{6}|[\da-f]{8})$/i.exec(hex)?.[1];
  if (!digits) throw new Error('Expected a valid hex string');
  const full = digits.length < 6 ? digits.replace(/./g, '$&$&') : digits;
  return [0, 2, 4].map((start) => parseInt(full.slice(start, start + 2), 16)).join(', ');
}
