import type { EventRecord } from './records';

/**
 * What the screens that are still to come are given when they open. Each takes its line along into
 * its own file and makes it exact.
 */
declare module '@/core/navigation/params' {
  interface ScreenParams {
    CheckIn: { event: EventRecord };
    CheckInNew: { event: EventRecord };
  }
}
