/**
 * After so long a wait people are told that it takes longer, and may leave the dialog that it was sent
 * from. A message then tells them how it ended.
 */
export const PATIENCE = 8000;

/** For a look at the server, before or after something is sent: somebody is waiting for that already. */
export const LOOK_LIMIT = 10_000;
