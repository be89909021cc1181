/*
 * Holds loyalty accounts in memory as growing lists of credits, history entries, proofs and
 * claims. Earning, climbing and redeeming add entries. Points, level and balance are not stored:
 * they are summed up from the entries and claims whenever somebody asks, so a new record is all it
 * takes to change them. A proof becomes a credit once it is approved, and a claim lowers the
 * balance until it is declined. The constructor replays the demo past through the same methods, so
 * that past must obey their rules too.
 */
import type {
  ActivityAlias,
  ClaimableReward,
  ClaimedRewardStatus,
  LoyaltyHistoryItem,
} from '../src/features/loyalty-rewards/records.ts';
import { at } from './clock.ts';
import type { DemoAccount } from './data/accounts.ts';
import {
  activities,
  levels,
  loyaltyPast,
  rewards,
  type DemoActivity,
} from './data/loyalty-rewards.ts';
import { refuse } from './server.ts';
import type { World } from './world.ts';

/** What moved a resident's points or level, and what stands in the history alone. */
type Entry = LoyaltyHistoryItem & { clientId: number; points?: number; level?: number };
/**
 * One use of an activity. Entries do not name their activity, so the usage limit is counted from
 * these.
 */
type Credit = { clientId: number; activityId: number; at: number };

/**
 * Leaves "pending" once, through judge, and keeps that verdict.
 */
export type Proof = {
  id: number;
  clientId: number;
  activityId: number;
  evidence: unknown;
  status: 'pending' | 'approved' | 'declined';
  at: number;
};
export type Claim = {
  id: number;
  clientId: number;
  rewardId: number;
  /** What it took from the balance. */
  cents: number;
  status: ClaimedRewardStatus;
  at: number;
  /**
   * Stays undefined for a reward without an expiry; decide overwrites it when the claim expires
   * early or on time.
   */
  expiresAt?: number;
};

const DAY = 24 * 60 * 60_000;
/**
 * Each level is worth $10: level 3 with 1200 cents claimed leaves 3 * 1000 - 1200 = 1800 cents.
 */
const CENTS_PER_LEVEL = 1000;

/**
 * The residents' loyalty accounts. Every feature credits its activities here. Points, level and
 * balance are reckoned from what has happened, so that they always agree.
 */
export class Rewards {
  readonly activities = activities();
  readonly levels = levels();
  readonly rewards = rewards();
  readonly proofs: Proof[] = [];
  readonly claims: Claim[] = [];
  readonly #credits: Credit[] = [];
  readonly #entries: Entry[] = [];
  /**
   * Read anew at each credit, so switching a building's loyalty flags in this object counts from
   * the next credit on.
   */
  readonly #settings: World['settings'];

  constructor(settings: World['settings']) {
    this.#settings = settings;
    const { done, entries, claims, proofs } = loyaltyPast();
    const atFive = (day: number) => Date.parse(at('17:00', day));
    // Entries come first because they carry the levels, and the claims below are checked against
    // the balance that those levels give.
    entries.forEach(({ day, ...entry }) =>
      this.#entries.push({ ...entry, createdAt: atFive(day) }),
    );
    done.forEach(({ clientId, activityId, day }) =>
      this.#earn(clientId, this.activity(activityId), atFive(day)),
    );
    proofs.forEach(({ clientId, activityId, day }) =>
      this.prove(clientId, activityId, ['ceiling.jpg'], atFive(day)),
    );
    // A claim the balance cannot cover would throw here and stop the construction. Each is decided
    // one day after it was made.
    claims.forEach(({ clientId, rewardId, dollars, status, day }) =>
      this.decide(
        this.claim(clientId, rewardId, dollars * 100, false, atFive(day)),
        status,
        atFive(day + 1),
      ),
    );
  }

  /**
   * Compares strictly, so the id must be a number: the text "3" does not find activity 3.
   */
  activity(id: unknown): DemoActivity {
    const activity = this.activities.find((one) => one.id === id);
    if (!activity) throw refuse(404, 'This activity does not exist.');
    return activity;
  }

  reward(id: unknown): ClaimableReward {
    const reward = this.rewards.find((one) => one.id === id);
    if (!reward) throw refuse(404, 'This reward does not exist.');
    return reward;
  }

  /**
   * The credit added last, not the one with the latest time; undefined if there is none.
   */
  lastCredit(clientId: number, activityId: number) {
    return this.#creditsOf(clientId, activityId).at(-1)?.at;
  }

  #creditsOf(clientId: number, activityId: number) {
    return this.#credits.filter(
      (credit) => credit.clientId === clientId && credit.activityId === activityId,
    );
  }

  /**
   * With a limit of 1, the first credit makes this 1 < 1 and closes the activity.
   */
  isOpen(clientId: number, { id, usageLimitTimes }: DemoActivity) {
    return this.#creditsOf(clientId, id).length < usageLimitTimes;
  }

  isPending(clientId: number, activityId: number) {
    return this.proofs.some(
      (proof) =>
        proof.clientId === clientId &&
        proof.activityId === activityId &&
        proof.status === 'pending',
    );
  }

  /**
   * Writes the credit and the entry together, so that limit and points stay in step. It does not
   * check the limit: credit and prove do so beforehand. The entry keeps the points of that moment.
   */
  #earn(clientId: number, { id: activityId, name, points }: DemoActivity, at = Date.now()) {
    this.#credits.push({ clientId, activityId, at });
    const text = `You earned ${points} points: ${name}`;
    this.#entries.push({ clientId, createdAt: at, type: 'points-earned', text, points });
  }

  /** `credit(person, 'maintenance:request')`, once the request is filed. False if there is nothing to earn. */
  credit({ record }: DemoAccount, alias: ActivityAlias) {
    const { isLoyaltySystemEnabled, isPointsAccumulationEnabled } =
      this.#settings[record.buildingId].loyalty;
    // An unknown alias gives undefined, which ends below as "nothing earned" and not as an error,
    // so features can credit without checking.
    const activity = this.activities.find((one) => one.alias === alias);
    const isEarned =
      isLoyaltySystemEnabled &&
      isPointsAccumulationEnabled &&
      activity?.isActive &&
      this.isOpen(record.id, activity);
    if (!isEarned) return false;
    this.#earn(record.id, activity);
    return true;
  }

  /** A proof counts at once, unless the property manager has to look at it. */
  prove(clientId: number, activityId: number, evidence: unknown, at = Date.now()) {
    const activity = this.activity(activityId);
    // A pending proof is no credit yet, so isOpen alone would let the same activity be sent again
    // while it waits.
    if (!this.isOpen(clientId, activity) || this.isPending(clientId, activityId)) {
      throw refuse(409, 'This activity was sent already.');
    }
    // Ids follow the length of the list, which works only as long as no proof is removed.
    const id = this.proofs.length + 1;
    const proof: Proof = { id, clientId, activityId, evidence, status: 'pending', at };
    this.proofs.push(proof);
    if (!activity.requiresApproval) this.judge(proof, 'approved');
  }

  judge(proof: Proof, status: 'approved' | 'declined') {
    // Without this check, a second approval would earn the points twice.
    if (proof.status !== 'pending') throw refuse(409, `This proof was ${proof.status} already.`);
    proof.status = status;
    if (status === 'approved') this.#earn(proof.clientId, this.activity(proof.activityId));
  }

  /** The points, the level and the balance in cents. */
  standingOf(clientId: number) {
    const own = this.#entries.filter((entry) => entry.clientId === clientId);
    // The highest level reached counts; the leading 0 covers a resident without entries, for whom
    // Math.max would give -Infinity.
    const level = Math.max(0, ...own.map((entry) => entry.level ?? 0));
    // Pending, redeemed and expired claims all count as spent. Only a declined one gives its cents
    // back, without any booking.
    const spent = this.claims
      .filter((claim) => claim.clientId === clientId && claim.status !== 'declined')
      .reduce((sum, { cents }) => sum + cents, 0);
    return {
      level,
      points: own.reduce((sum, { points = 0 }) => sum + points, 0),
      balance: level * CENTS_PER_LEVEL - spent,
    };
  }

  historyOf(clientId: number) {
    return this.#entries
      .filter((entry) => entry.clientId === clientId)
      .map(({ createdAt, text, type }) => ({ createdAt, text, type }));
  }

  climb(clientId: number) {
    const { level, points } = this.standingOf(clientId);
    // Takes the level's number as its index in the list: from level 0 it reads index 1. Past the
    // last level it gets undefined and refuses.
    const next = this.levels.at(level + 1);
    if (!next || points < next.pointsRequired)
      throw refuse(409, 'The next level needs more points.');
    const text = `You reached level ${next.level} and got $${CENTS_PER_LEVEL / 100}`;
    const entry = { clientId, createdAt: Date.now(), type: 'level-reached' as const, text };
    // The level in this entry is what raises the balance; the points are not used up.
    this.#entries.push({ ...entry, level: next.level });
  }

  claim(
    clientId: number,
    rewardId: unknown,
    cents: number,
    needsApproval: boolean,
    at = Date.now(),
  ) {
    const reward = this.reward(rewardId);
    const { availableDenominations: fixed, minimumValue, maximumValue, expiryInMonths } = reward;
    // Denominations and limits are in dollars: 2500 cents match a denomination of 25. Without a
    // minimum the range starts at 0, and a missing or zero maximum means no upper limit.
    const isOffered = fixed
      ? fixed.includes(cents / 100)
      : cents >= Number(minimumValue ?? 0) * 100 && cents <= Number(maximumValue || Infinity) * 100;
    // The integer check also turns away NaN and fractions of a cent.
    if (!Number.isInteger(cents) || cents < 0 || !isOffered) {
      throw refuse(422, 'The reward is not offered for this value.');
    }
    if (cents > this.standingOf(clientId).balance) throw refuse(409, 'Your balance is too low.');

    const status = needsApproval ? ('pending-approval' as const) : ('not-redeemed' as const);
    // A month counts as 30 days, so 6 months make 180 days.
    const expiresAt = expiryInMonths ? at + expiryInMonths * 30 * DAY : undefined;
    const id = this.claims.length + 1;
    const claim: Claim = { id, clientId, rewardId: reward.id, cents, status, at, expiresAt };
    this.claims.push(claim);
    const text = `You claimed ${reward.name} for $${cents / 100}`;
    this.#entries.push({ clientId, createdAt: at, type: 'reward-claimed', text });
    return claim;
  }

  /** What becomes of a claim: the property manager, the shop or the calendar decides. */
  decide(claim: Claim, status: ClaimedRewardStatus, at = Date.now()) {
    // The status alone moves the balance, since standingOf reads it. Only redeeming adds a line to
    // the history.
    claim.status = status;
    if (status === 'expired') claim.expiresAt = at;
    if (status !== 'redeemed') return;
    const entry = { clientId: claim.clientId, createdAt: at, type: 'reward-redeemed' as const };
    this.#entries.push({ ...entry, text: `You redeemed ${this.reward(claim.rewardId).name}` });
  }
}
