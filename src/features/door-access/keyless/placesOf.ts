/** Some doors of one vendor that stand together. */
export type Group = { vendor: string; doors: string[] };

/** A vendor's doors, which may share an id, told apart. */
export const keysOf = (doors: { id: string | number }[]) =>
  doors.map(({ id }, index) => {
    const before = doors.slice(0, index).filter((door) => door.id === id).length;
    return before > 0 ? `${id}-${before}` : String(id);
  });

/**
 * Where the doors stand while somebody looks at them: nothing that was there moves when more of them
 * come, or the wrong one opens under the finger. Latecomers stand below all others, also those of a
 * vendor that is there already.
 */
export function placesOf(shown: Group[], wanted: Group[]): Group[] {
  const groups = shown.flatMap(({ vendor, doors }) => {
    const now = wanted.find((group) => group.vendor === vendor);
    const left = doors.filter((door) => now?.doors.includes(door));
    const isEmptyStill = doors.length === 0 && now?.doors.length === 0;
    return left.length > 0 || isEmptyStill ? [{ vendor, doors: left }] : [];
  });
  for (const { vendor, doors } of wanted) {
    const placed = groups.filter((group) => group.vendor === vendor);
    const late = doors.filter((door) => !placed.some((group) => group.doors.includes(door)));
    if (placed.length > 0 && late.length === 0) continue;
    const last = groups.at(-1);
    if (last?.vendor === vendor)
      groups[groups.length - 1] = { vendor, doors: [...last.doors, ...late] };
    else groups.push({ vendor, doors: late });
  }
  return groups;
}
