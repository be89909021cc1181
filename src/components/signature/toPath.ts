export type Point = readonly [x: number, y: number];

const text = (point: Point) => point.map((value) => Math.round(value * 10) / 10).join(' ');
const middle = (a: Point, b: Point): Point => [(a[0] + b[0]) / 2, (a[1] + b[1]) / 2];

/** A smooth line: its points pull it, and it passes half-way between them. A tap gives a dot. */
export function toPath(points: Point[]): string {
  const [first, ...others] = points;
  if (!first) return '';
  const curves = others.map(
    (point, index) => `Q${text(points[index])} ${text(middle(points[index], point))}`,
  );
  return `M${text(first)}${curves.join('')}L${text(points[points.length - 1])}`;
}
