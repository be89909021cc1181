type Player = { pause: () => void };

/** The recordings on the open screens. */
export const players = new Set<Player>();

/** Whoever begins a call would hear a recording through it. */
export const pauseSounds = () => players.forEach((player) => player.pause());
