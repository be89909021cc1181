import type { RewardActivity } from './records';

/**
 * What the screens that are still to come are given when they open. Each takes its line along into
 * its own file and makes it exact.
 */
declare module '@/core/navigation/params' {
  interface ScreenParams {
    APP_LOYALTY_CLAIM_REWARD: { reward: unknown };
    APP_LOYALTY_MY_REWARD: { reward: unknown };
    APP_LOYALTY_ACTIVITY: { activity: RewardActivity };
  }
}
