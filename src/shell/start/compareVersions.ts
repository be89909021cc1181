/** Whether the first of two dotted versions is the greater. Parts compare as numbers. */
export function compareVersions(a?: string, b?: string): boolean {
  if (!a || !b) return false;
  const [left, right] = [a, b].map((version) =>
    version.split('.').map((part) => Number(part) || 0),
  );
  for (let place = 0; place < Math.max(left.length, right.length); place++) {
    const difference = (left[place] ?? 0) - (right[place] ?? 0);
    if (difference !== 0) return difference > 0;
  }
  return false;
}
