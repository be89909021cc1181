import type { PerkRecord } from './records';

/**
 * What the screens that are still to come are given when they open. Each takes its line along into
 * its own file and makes it exact.
 */
declare module '@/core/navigation/params' {
  interface ScreenParams {
    PerksDetails: { data: PerkRecord };
    Announcement: { id: number | string };
  }
}
