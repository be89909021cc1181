/** The actions of the app for which a resident can earn points, under the server's own names. */
export type ActivityAlias =
  | 'maintenance:request'
  | 'amenity:free:first'
  | 'amenity:paid:first'
  | 'community-essentials:open'
  | 'amenity:free'
  | 'amenity:paid'
  | 'perks:open'
  | 'keyless:add-guest'
  | 'groups:join:first'
  | 'groups:create-post:first'
  | 'groups:leave-comment:first'
  | 'groups:like-post'
  | 'service:sign-up:first'
  | 'service:sign-up'
  | 'checklists:complete'
  | 'packages:open-details'
  | 'pay-rent:fulfill'
  | 'keyless:init'
  | 'keyless:init-all'
  | 'guest-management:add-guest'
  | 'event:sign-up'
  | 'survey:complete';

export type RewardActivity = {
  id: number;
  alias: ActivityAlias | '';
  name: string;
  points: number;
  /** May hold the marker "${points}". */
  actionDescription: string;
  usageLimitTimes: number;
};

/** An activity that the app can reward; it earns points while its status is "active". */
export type RewardEntry = { activity: RewardActivity; status: string };

export type LoyaltySettings = {
  isLoyaltySystemEnabled?: boolean;
  isPointsAccumulationEnabled?: boolean;
};
