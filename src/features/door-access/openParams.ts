import '@/core/navigation/params';

/**
 * What the screens that are still to come are given when they open. Each takes its line along into
 * its own file and makes it exact.
 */
declare module '@/core/navigation/params' {
  interface ScreenParams {
    KeylessAccessStatus: { variant: string; lockName: string; item?: unknown };
  }
}
