type Size = { width: number; height: number };
type Touch = { pageX: number; pageY: number };

/** How much a picture is enlarged, and how far its middle lies from that of its place. */
type View = { scale: number; x: number; y: number };
export const WHOLE: View = { scale: 1, x: 0, y: 0 };
const LARGEST = 5;

/** Where the fingers are, seen from the middle of the window, and how far they are apart. */
export type Fingers = { count: number; x: number; y: number; distance: number };

export function fingersOf(touches: readonly Touch[], { width, height }: Size): Fingers {
  const [one, other = one] = touches;
  return {
    count: touches.length,
    x: (one.pageX + other.pageX - width) / 2,
    y: (one.pageY + other.pageY - height) / 2,
    distance: Math.hypot(one.pageX - other.pageX, one.pageY - other.pageY),
  };
}

const between = (low: number, value: number, high: number) => Math.min(Math.max(value, low), high);

/** What lies under the fingers stays there, and no edge of the picture leaves that of its place. */
export function moved(view: View, before: Fingers, now: Fingers, { width, height }: Size): View {
  const wanted = now.count > 1 ? (view.scale * now.distance) / (before.distance || 1) : view.scale;
  const scale = between(1, wanted, LARGEST);
  const growth = scale / view.scale;
  const [farX, farY] = [(width * (scale - 1)) / 2, (height * (scale - 1)) / 2];
  return {
    scale,
    x: between(-farX, now.x - (before.x - view.x) * growth, farX),
    y: between(-farY, now.y - (before.y - view.y) * growth, farY),
  };
}
