type Player = { pause: () => void };

/** The recordings on the open screens. */
export const players = new Set<Player>();

/** Whoever begins a call would hear a recording through it. */
export const pauseSounds = () => players.forEach((player) => player.pause());

/** In milliseconds. An iPhone ends all sound of the app a moment after a pause, if nothing else plays by then. */
const AFTER_PAUSE = 200;

/** Nobody understands two recordings at once. One that is still loading would join in later. */
export async function pauseOthers(player: Player) {
  const others = [...players].filter((other) => other !== player);
  others.forEach((other) => other.pause());
  if (others.length > 0) await new Promise((resolve) => setTimeout(resolve, AFTER_PAUSE));
}
