/*
 * Shows proofs and claims with their status and takes a decision on one of them per request. Both
 * kinds live in the shared rewards object, where the residents' routes put them. Each successful
 * decision answers with the overview as it stands afterwards.
 */
import { Hono } from 'hono';
import { z } from 'zod';
import { bodyOf, refuse, type Routes } from '../server.ts';
import { sendPromoCode } from './loyalty-rewards-claims.ts';

/**
 * Strict objects keep the two kinds apart: a body with both "proof" and "claim" fits neither and
 * gives 422. That is why looking for "proof" below is enough to tell them apart.
 */
const decision = z.union([
  z.strictObject({ proof: z.number(), status: z.enum(['approved', 'declined']) }),
  z.strictObject({
    claim: z.number(),
    status: z.enum(['approved', 'declined', 'redeemed', 'expired']),
  }),
]);

/** For a person or a test: what waits for the property manager, and the manager's answers. */
export const rewardsManagerRoutes: Routes = (world) => {
  const routes = new Hono();
  const { rewards, accounts } = world;

  const nameOf = (clientId: number) => {
    const person = accounts.find(({ record }) => record.id === clientId);
    return `${person?.firstName} ${person?.lastName}`;
  };
  const overview = () => ({
    proofs: rewards.proofs.map(({ id, clientId, activityId, evidence, status }) => ({
      proof: id,
      status,
      resident: nameOf(clientId),
      activity: rewards.activity(activityId).name,
      evidence,
    })),
    claims: rewards.claims.map(({ id, clientId, rewardId, cents, status }) => ({
      claim: id,
      status,
      resident: nameOf(clientId),
      reward: rewards.reward(rewardId).name,
      dollars: cents / 100,
    })),
  });

  routes.get('/', (c) => c.json(overview()));

  routes.post('/', async (c) => {
    const { data, error } = decision.safeParse(await bodyOf(c));
    if (error) throw refuse(422, z.prettifyError(error));
    if ('proof' in data) {
      const proof = rewards.proofs.find(({ id }) => id === data.proof);
      if (!proof) throw refuse(404, 'There is no such proof.');
      rewards.judge(proof, data.status);
    } else {
      const claim = rewards.claims.find(({ id }) => id === data.claim);
      if (!claim) throw refuse(404, 'There is no such claim.');
      const isApproved = data.status === 'approved';
      const isDecision = isApproved || data.status === 'declined';
      // Approving or declining needs a claim that is still pending, while redeeming or expiring
      // needs one that is approved and unused. Marking a pending claim as redeemed therefore gives
      // 409.
      if (claim.status !== (isDecision ? 'pending-approval' : 'not-redeemed')) {
        throw refuse(409, `This claim is ${claim.status}.`);
      }
      // An approved claim is stored as "not-redeemed", the state from which it can later be
      // redeemed or expire.
      rewards.decide(claim, data.status === 'approved' ? 'not-redeemed' : data.status);
      // The claim route held the code back while approval was pending, so it goes out here.
      if (isApproved) sendPromoCode(world, claim);
    }
    return c.json(overview());
  });

  return routes;
};
