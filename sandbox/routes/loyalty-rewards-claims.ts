/*
 * Lets residents browse the rewards, claim one and see what they have claimed. A claim is recorded
 * in the shared rewards object first; the promo code follows at once, or after the manager's
 * approval if the resident's building requires that. Logos are stored as bare names, and those of
 * external rewards are turned into full addresses on the way out.
 */
import { Hono } from 'hono';
import { z } from 'zod';
import type { ClaimableReward, ClaimedReward } from '../../src/features/loyalty-rewards/records.ts';
import type { Claim } from '../rewards.ts';
import { bodyOf, personWithRole, refuse, type Routes } from '../server.ts';
import type { World } from '../world.ts';

/**
 * The leading slash drops the path of the request's address and keeps its origin. A missing or
 * empty name is returned as it is.
 */
const toAddress = (name: string | null | undefined, url: string) =>
  name && new URL(`/tolvary-images/loyalty/${name}`, url).href;

/** The shop's part: a code that the resident shows there. */
export function sendPromoCode(
  { accounts, rewards, sent }: World,
  { id, clientId, rewardId }: Claim,
) {
  const { email = '' } = accounts.find(({ record }) => record.id === clientId) ?? {};
  const reward = rewards.rewards.find((one) => one.id === rewardId);
  // Derived from the claim's id, so claim 7 gives LARK-1007, and sending it again repeats the same
  // code.
  const code = `LARK-${1000 + id}`;
  sent.push({ to: email, text: `${reward?.name}:`, code, at: new Date().toISOString() });
}

export const claimsRoutes: Routes = (world) => {
  const routes = new Hono();
  const { rewards, settings } = world;

  routes.get('/loyalty/client/rewards', (c) => {
    personWithRole(world, c, 'Client');
    const { type = 'all', name = '' } = c.req.query();
    // Without a query everything matches: type falls back to "all", and every name includes the
    // empty text.
    const found = rewards.rewards.filter(
      (reward) =>
        (type === 'all' || reward.type === type) &&
        reward.name.toLowerCase().includes(name.toLowerCase()),
    );
    return c.json(
      found.map((reward): ClaimableReward =>
        reward.type === 'external'
          ? { ...reward, logo: toAddress(reward.logo, c.req.url) }
          : reward,
      ),
    );
  });

  const claimBody = z.object({ type: z.string(), rewardId: z.number(), value: z.number() });

  routes.post('/loyalty/client/reward', async (c) => {
    const { record } = personWithRole(world, c, 'Client');
    const { data, error } = claimBody.safeParse(await bodyOf(c));
    if (error) throw refuse(422, z.prettifyError(error));
    const requiresApproval = Boolean(settings[record.buildingId].loyalty.requiresApproval);
    const claim = rewards.claim(record.id, data.rewardId, data.value, requiresApproval);
    // Needs the claim made above, since its id goes into the code. Otherwise the manager's route
    // sends the code on approval.
    if (!requiresApproval) sendPromoCode(world, claim);
    return c.json({});
  });

  routes.get('/loyalty/client/rewards-claimed', (c) => {
    const { record } = personWithRole(world, c, 'Client');
    const own = rewards.claims.filter(({ clientId }) => clientId === record.id);
    return c.json(
      own.map(({ id, rewardId, cents, status, expiresAt }): ClaimedReward => {
        const { name, type, logo, extraPercentage } = rewards.reward(rewardId);
        // Picks the one picture field that belongs to the reward's type, to be spread into the
        // answer.
        const picture = {
          external: { giftCardImage: toAddress(logo, c.req.url) },
          service: { serviceImage: logo },
          amenity: { amenityImage: logo },
        }[type];
        // Rounds to whole cents before turning them into dollars. 2500 cents with 10 percent extra
        // become 2750 and then 27.5; a missing percentage counts as 0.
        const value = Math.round(cents * (1 + (extraPercentage ?? 0) / 100)) / 100;
        return { id, name, type, value, status, expirationDate: expiresAt, ...picture };
      }),
    );
  });

  return routes;
};
