import type { ActivityAlias } from '../src/features/loyalty-rewards/records.ts';
import type { DemoAccount } from './data/accounts.ts';
import { activities } from './data/loyalty-rewards.ts';
import type { World } from './world.ts';

/** What residents have earned points with. Every feature credits its activities here. */
export class Rewards {
  readonly activities = activities();
  readonly credits: { clientId: number; activityId: number; at: string }[] = [];
  readonly #settings: World['settings'];

  constructor(settings: World['settings']) {
    this.#settings = settings;
  }

  isOpen(clientId: number, activity: { id: number; usageLimitTimes: number }) {
    const own = this.credits.filter(
      (credit) => credit.clientId === clientId && credit.activityId === activity.id,
    );
    return own.length < activity.usageLimitTimes;
  }

  /** `credit(person, 'maintenance:request')`, once the request is filed. False if there is nothing to earn. */
  credit({ record }: DemoAccount, alias: ActivityAlias) {
    const { isLoyaltySystemEnabled, isPointsAccumulationEnabled } =
      this.#settings[record.buildingId].loyalty;
    const activity = this.activities.find((one) => one.alias === alias);
    const isEarned =
      isLoyaltySystemEnabled &&
      isPointsAccumulationEnabled &&
      activity &&
      this.isOpen(record.id, activity);
    if (!isEarned) return false;
    const { id: activityId } = activity;
    this.credits.push({ clientId: record.id, activityId, at: new Date().toISOString() });
    return true;
  }
}
