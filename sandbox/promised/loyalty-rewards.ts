/*
 * Lists what the loyalty calls may answer: settings, levels, the member's account, activities,
 * history and rewards. Apart from the building's settings, the paths have no placeholders and all
 * differ, so their order has no effect on which one is found.
 */
import type { Promised, Shape } from './promised.ts';

/**
 * Used for reading the account and for levelling up, so both answers look alike. "client" has no
 * shape of its own and is kept whole, whatever it holds.
 */
const ACCOUNT =
  'id client loyaltyLevel loyaltyPoints loyaltyBalance rewardsRedeemedCount valueRedeemed createdAt ' +
  'updatedAt requiresApproval';
const ACTIVITY: Shape =
  'id name points isActive isFeatured updatedAt alias type description verificationMethod ' +
  'requiresApproval';

/**
 * The three lists of activities share one shape, so an activity keeps the same fields whichever of
 * them it is in.
 */
export const loyaltyRewards: Promised = {
  'GET /loyalty/client/app-activities': [
    'status',
    { activity: 'id alias name points actionDescription usageLimitTimes' },
  ],
  'GET /loyalty/settings/building/:id': 'isLoyaltySystemEnabled isPointsAccumulationEnabled',
  'GET /loyalty/client/info': ACCOUNT,
  'POST /loyalty/client/levelup': ACCOUNT,
  'GET /loyalty/levels': 'id name level pointsRequired rank',
  'GET /loyalty/client/activities': [
    '',
    { active: ACTIVITY, pending: ACTIVITY, completed: ACTIVITY },
  ],
  'GET /loyalty/client/leaderboard': 'id position avatar name levelNumber levelName points',
  'GET /loyalty/client/history': 'createdAt text type',
  'GET /loyalty/client/rewards':
    'id name type logo minimumValue maximumValue availableDenominations extraPercentage ' +
    'expiryInMonths',
  'GET /loyalty/client/rewards-claimed':
    'id name type value status serviceImage amenityImage giftCardImage expirationDate',
};
