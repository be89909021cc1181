/*
 * Supplies the sample data of a loyalty programme: activities that earn points, levels, rewards,
 * settings, and what residents have done and claimed so far. The past refers to activities and
 * rewards by id, so those ids tie the lists together and can't be changed in one place alone. Its
 * levels are written by hand and have to agree with the formula in `levels`. Days in the past are
 * offsets from today, with negative numbers for earlier days.
 */
import type {
  ActivityAlias,
  ClaimableReward,
  ClaimedRewardStatus,
  LoyaltyHistoryType,
  LoyaltyLevel,
} from '../../src/features/loyalty-rewards/records.ts';

export type DemoActivity = {
  id: number;
  type: 'app' | 'custom';
  /**
   * Names the deed in the app that the activity stands for. `inApp` requires it, and activities
   * made by `custom` have none.
   */
  alias?: ActivityAlias;
  name: string;
  points: number;
  /** How often it earns points. */
  usageLimitTimes: number;
  /**
   * For activities of the app this still holds the literal text `${points}`, to be filled in by
   * the reader, while `description` has the number in it already.
   */
  actionDescription: string;
  description: string;
  /**
   * The kind of proof that a resident sends. It doesn't imply approval: activity 33 asks for a
   * text, yet `requiresApproval` stays false.
   */
  verificationMethod?: 'image' | 'text' | 'link';
  requiresApproval: boolean;
  isActive: boolean;
  isFeatured: boolean;
};

/**
 * The backslash keeps `${points}` from being filled in, so activity 1 gets 'Open the building page
 * and earn ${points} points.' but a description with 10 points. Pass the points as the argument
 * and not in `more`: that would change the field and leave the old number in the description.
 */
const inApp = (
  id: number,
  alias: ActivityAlias,
  points: number,
  name: string,
  action: string,
  more: Partial<DemoActivity> = {},
): DemoActivity => ({
  id,
  type: 'app',
  alias,
  points,
  name,
  usageLimitTimes: 1,
  actionDescription: `${action} and earn \${points} points.`,
  description: `<p>${action} and earn <strong>${points} points</strong>.</p>`,
  requiresApproval: false,
  isActive: true,
  isFeatured: false,
  ...more,
});

/**
 * The description is taken as it stands, HTML included, and no points are written into it.
 */
const custom = (
  id: number,
  points: number,
  name: string,
  description: string,
  more: Partial<DemoActivity> = {},
): DemoActivity => ({
  id,
  type: 'custom',
  points,
  name,
  usageLimitTimes: 1,
  actionDescription: '',
  description,
  requiresApproval: false,
  isActive: true,
  isFeatured: false,
  ...more,
});

/**
 * Replaces the default limit of one. Reserving a free amenity, at 5 points a time, can thus bring
 * 20 times 5, or 100 points.
 */
const OFTEN = { usageLimitTimes: 20 };

/**
 * The app's activities have ids 1 to 22, the custom ones 31 to 38; the array isn't sorted by them.
 * `loyaltyPast` refers to 10, 18, 36, 37 and 38, so these must stay. Activity 17 is the one that
 * is switched off.
 */
export const activities = () => [
  custom(
    31,
    100,
    'Show your balcony garden',
    `<p>Flowers, herbs, a single brave tomato: show us what <em>grows</em> at your place.</p>
     <ul><li>One to three photos</li><li>No people in them, please</li></ul>
     <p>The best ones hang in the lobby. Questions? <a href="mailto:desk@larkspur.example">Write to
     the front desk</a>.</p>`,
    { verificationMethod: 'image', requiresApproval: true, isFeatured: true },
  ),
  custom(
    32,
    1000,
    'Bring a new neighbor to Larkspur House',
    '<p>Somebody you know signs a lease? Tell us their <strong>name</strong> and apartment.</p>',
    { verificationMethod: 'text', requiresApproval: true, isFeatured: true },
  ),
  inApp(1, 'community-essentials:open', 10, 'Know your building', 'Open the building page'),
  inApp(2, 'perks:open', 10, 'Discover a perk', 'Look at a perk of the neighborhood'),
  inApp(3, 'pay-rent:fulfill', 50, 'Pay rent in the app', 'Pay your rent here'),
  inApp(4, 'packages:open-details', 10, 'Check a package', 'Open the details of a package'),
  inApp(5, 'maintenance:request', 20, 'Report a repair', 'Send a maintenance request'),
  inApp(6, 'event:sign-up', 30, 'Join an event', 'Sign up to an event'),
  inApp(7, 'guest-management:add-guest', 20, 'Add a guest', 'Add a guest'),
  inApp(8, 'survey:complete', 20, 'Answer a survey', 'Answer a survey'),
  inApp(9, 'amenity:free:first', 20, 'Reserve an amenity', 'Reserve a free amenity for once'),
  inApp(10, 'amenity:free', 5, 'Enjoy an amenity', 'Reserve a free amenity', OFTEN),
  inApp(11, 'amenity:paid:first', 30, 'Treat yourself', 'Reserve a paid amenity for once'),
  inApp(12, 'amenity:paid', 10, 'Treat yourself again', 'Reserve a paid amenity', OFTEN),
  inApp(13, 'service:sign-up:first', 30, 'Try a service', 'Book your first service'),
  inApp(14, 'service:sign-up', 10, 'Book a service', 'Book a service', OFTEN),
  inApp(15, 'groups:join:first', 10, 'Find your people', 'Join a group'),
  inApp(16, 'groups:create-post:first', 20, 'Say hello', 'Write your first post in a group'),
  inApp(17, 'groups:leave-comment:first', 10, 'Join in', 'Write your first comment in a group', {
    isActive: false,
  }),
  inApp(18, 'groups:like-post', 5, 'Like a post', 'Like a post of a group', OFTEN),
  inApp(19, 'checklists:complete', 20, 'Complete a checklist', 'Complete a checklist'),
  inApp(20, 'keyless:init', 10, 'Your phone is a key', 'Sign in to a door lock'),
  inApp(21, 'keyless:init-all', 20, 'All doors open', 'Sign in to all door locks'),
  inApp(22, 'keyless:add-guest', 10, 'A key for a guest', 'Create a visitor key'),
  custom(33, 20, 'Share a recycling tip', '<p>What do <em>you</em> do about cardboard?</p>', {
    verificationMethod: 'text',
  }),
  custom(
    34,
    150,
    'Review Larkspur House',
    '<ol><li>Write a review wherever you like.</li><li>Send us the link to it.</li></ol>',
    { verificationMethod: 'link', requiresApproval: true },
  ),
  custom(
    35,
    10,
    'Read the house rules',
    '<h3>Quiet hours</h3><p>From 10&nbsp;pm to 7&nbsp;am.</p>',
  ),
  custom(36, 60, 'Help at the courtyard clean-up', '<p>Send a photo of your corner.</p>', {
    verificationMethod: 'image',
    requiresApproval: true,
    isFeatured: true,
  }),
  custom(37, 2500, 'First year at Larkspur House', '<p>Thank you for staying!</p>'),
  custom(38, 800, 'Summer flea market stall', '<p>With a sign of its own.</p>'),
];

/**
 * From lowest to highest, ten levels to each rank. With fewer than five entries the upper levels
 * would find no rank.
 */
const RANKS = ['bronze', 'silver', 'gold', 'platinum', 'diamond'] as const;
/**
 * One title for each of the ten steps within a rank. The remainder by ten in `levels` relies on
 * there being exactly ten.
 */
const TITLES =
  'Doorbell Lobby Mailbox Courtyard Garden Balcony Terrace Rooftop Skyline Penthouse'.split(' ');

/** From 0 to 50; the top one takes 50,000 points. */
export const levels = (): LoyaltyLevel[] =>
  Array.from({ length: 51 }, (_, level) => {
    // Rounding up puts levels 1 to 10 into bronze and 11 to 20 into silver; level 50 gives index
    // 4, diamond. Level 0 would come out as -1, which `Math.max` lifts to bronze.
    const rank = RANKS[Math.max(0, Math.ceil(level / 10) - 1)];
    // Level 12 takes the title at index 1 and becomes 'Silver Lobby'; level 10 is 'Bronze
    // Penthouse'. Level 0 needs a name of its own, as its index would be -1.
    const name =
      level === 0
        ? 'Newcomer'
        : `${rank[0].toUpperCase()}${rank.slice(1)} ${TITLES[(level - 1) % 10]}`;
    // The power is taken before the product: level 11 needs 20 × 121 = 2,420 points and level 12
    // needs 2,880. The id runs one ahead of the level, so don't use one for the other.
    return { id: level + 1, level, name, rank, pointsRequired: 20 * level ** 2 };
  });

/** Pictures of gift cards are sent as full addresses; the others by their names. */
export const rewards = (): ClaimableReward[] => [
  {
    id: 1,
    name: 'Fulton Grocery gift card',
    type: 'external',
    logo: 'market.jpg',
    availableDenominations: [10, 25, 50, 100],
    expiryInMonths: 12,
  },
  {
    id: 2,
    name: 'Bookshop on the corner',
    type: 'external',
    minimumValue: 5,
    maximumValue: 50,
    expiryInMonths: 6,
  },
  {
    id: 3,
    name: 'Bistro voucher',
    type: 'external',
    logo: 'bistro.jpg',
    minimumValue: 10,
    extraPercentage: 10,
    expiryInMonths: 3,
  },
  {
    id: 4,
    name: 'Apartment cleaning',
    type: 'service',
    logo: 'cleaning.jpg',
    availableDenominations: [20, 40],
    extraPercentage: 5,
  },
  { id: 5, name: 'Yoga in the park', type: 'service', logo: 'yoga.jpg', minimumValue: '7.50' },
  {
    id: 6,
    name: 'An evening in the screening room',
    type: 'amenity',
    logo: 'cinema.jpg',
    availableDenominations: [15],
    expiryInMonths: 2,
  },
  { id: 7, name: 'A day of guest parking', type: 'amenity', availableDenominations: [0] },
];

/**
 * Which numbers are present varies: a reached level comes without points, a cancellation without a
 * level, and the neighbors' entries have both.
 */
type DemoEntry = {
  clientId: number;
  day: number;
  type: LoyaltyHistoryType;
  text: string;
  /**
   * Signed: points taken back are negative, as the -5 of the cancelled reservation.
   */
  points?: number;
  level?: number;
};
type DemoClaim = {
  clientId: number;
  day: number;
  rewardId: number;
  /**
   * Should be an amount that the reward offers. The 25 is among the denominations of reward 1, and
   * 7.5 is the minimum of reward 5, which is kept there as the text '7.50'.
   */
  dollars: number;
  status: ClaimedRewardStatus;
};

const MAYA = 101;

/** What Maya did in the last months, and how far her neighbors are. Days count from today. */
export const loyaltyPast = () => {
  // These fit the levels reached below. Activity 37 brings 2,500 points, past the 2,420 of level
  // 11; with the 800 of activity 38 that makes 3,300, past the 2,880 of level 12 but short of the
  // 3,380 of level 13. Changing the points of either means checking the entries again.
  const done = [
    { day: -89, activityId: 37 },
    { day: -30, activityId: 38 },
    { day: -9, activityId: 10 },
    { day: -2, activityId: 18 },
  ];
  // The neighbors' rows hold client, points and level, and the level must suit the points: 12,480
  // lies between 11,520 for level 24 and 12,500 for level 25.
  const entries: DemoEntry[] = [
    { clientId: MAYA, day: -88, type: 'level-reached', text: 'You reached level 11', level: 11 },
    { clientId: MAYA, day: -29, type: 'level-reached', text: 'You reached level 12', level: 12 },
    {
      clientId: MAYA,
      day: -8,
      type: 'points-cancelled',
      text: 'A cancelled reservation took back 5 points',
      points: -5,
    },
    ...[
      [116, 12480, 24],
      [129, 6155, 17],
      [112, 3420, 13],
      [113, 960, 6],
      [117, 85, 2],
    ].map(([clientId, points, level]) => ({
      clientId,
      day: -40,
      type: 'points-earned' as const,
      text: `You earned ${points} points`,
      points,
      level,
    })),
  ];
  // One claim for each of five statuses, from the oldest to the newest.
  const claims: DemoClaim[] = [
    { clientId: MAYA, day: -85, rewardId: 5, dollars: 7.5, status: 'expired' },
    { clientId: MAYA, day: -50, rewardId: 1, dollars: 25, status: 'redeemed' },
    { clientId: MAYA, day: -20, rewardId: 4, dollars: 40, status: 'declined' },
    { clientId: MAYA, day: -6, rewardId: 3, dollars: 10, status: 'not-redeemed' },
    { clientId: MAYA, day: -1, rewardId: 6, dollars: 15, status: 'pending-approval' },
  ];
  // Activity 36 requires approval. It has a proof here but no place in `done`, so it doesn't count
  // as completed yet.
  const proofs = [{ clientId: MAYA, day: -1, activityId: 36 }];
  // The rows of `done` get their `clientId` here because they are all Maya's; the other lists
  // already carry one in each row.
  return { done: done.map((one) => ({ ...one, clientId: MAYA })), entries, claims, proofs };
};

/** By building. With `requiresApproval` the property manager looks at every claim. */
export const loyaltySettings = (): Record<number, Record<string, unknown>> => ({
  1: {
    isLoyaltySystemEnabled: true,
    isPointsAccumulationEnabled: true,
    requiresApproval: false,
  },
});
