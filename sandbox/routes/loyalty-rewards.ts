/*
 * Answers residents' questions about their loyalty points, levels and activities, and takes in
 * what they did to earn more. The rules and the records are kept in the shared rewards object;
 * these routes check who is asking, call it and shape the result. Activities are either reported
 * as complete and credited at once, or handed in with a proof. The routes for claims are mounted
 * at the same root.
 */
import { Hono } from 'hono';
import type {
  LoyaltyActivities,
  LoyaltyActivityRecord,
} from '../../src/features/loyalty-rewards/records.ts';
import type { DemoActivity } from '../data/loyalty-rewards.ts';
import {
  bodyOf,
  formOf,
  peopleOf,
  personOf,
  personWithRole,
  refuse,
  type Routes,
} from '../server.ts';
import { claimsRoutes } from './loyalty-rewards-claims.ts';

export const loyaltyRewardsRoutes: Routes = (world) => {
  const routes = new Hono();
  const { rewards, settings } = world;

  routes.get('/loyalty/client/app-activities', (c) => {
    const { record } = personWithRole(world, c, 'Client');
    // A building without the loyalty system gets an empty list instead of an error.
    if (!settings[record.buildingId].loyalty.isLoyaltySystemEnabled) return c.json([]);
    const statusOf = (activity: DemoActivity) => {
      // An activity that is switched off is "inactive", even if this resident could still earn
      // with it.
      if (!activity.isActive) return 'inactive';
      return rewards.isOpen(record.id, activity) ? 'active' : 'completed';
    };
    return c.json(
      rewards.activities
        .filter(({ type }) => type === 'app')
        .map((activity) => ({ activity, status: statusOf(activity) })),
    );
  });

  // Only for what the server can't see by itself, such as an opened page.
  routes.post('/loyalty/client/activity/complete', async (c) => {
    const person = personWithRole(world, c, 'Client');
    const { id, clientId } = await bodyOf(c);
    if (clientId !== person.record.id) throw refuse(403, 'You can only earn points for yourself.');
    const { alias } = rewards.activity(id);
    // An activity without an alias is refused before any credit is tried. A falsy answer from
    // credit also gives 409, so the caller learns that no points were added.
    if (!alias || !rewards.credit(person, alias)) {
      throw refuse(409, 'There is nothing to earn with this activity now.');
    }
    return c.json({});
  });

  routes.get('/loyalty/settings/building/:id{[0-9]+}', (c) => {
    personOf(world, c);
    // A building without settings gives an empty object.
    return c.json(settings[Number(c.req.param('id'))]?.loyalty ?? {});
  });

  // Counts and sums redeemed claims only, so pending, unused, declined and expired ones don't show
  // up. Claims of 1000 and 2550 cents give a count of 2 and a value of 35.5.
  const detailsOf = ({ id, buildingId }: { id: number; buildingId: number }) => {
    const { level, points, balance } = rewards.standingOf(id);
    const redeemed = rewards.claims.filter(
      ({ clientId, status }) => clientId === id && status === 'redeemed',
    );
    return {
      id,
      client: id,
      loyaltyLevel: level,
      loyaltyPoints: points,
      loyaltyBalance: balance,
      rewardsRedeemedCount: redeemed.length,
      valueRedeemed: redeemed.reduce((sum, { cents }) => sum + cents / 100, 0),
      requiresApproval: Boolean(settings[buildingId].loyalty.requiresApproval),
    };
  };

  routes.get('/loyalty/client/info', (c) =>
    c.json(detailsOf(personWithRole(world, c, 'Client').record)),
  );

  routes.get('/loyalty/levels', (c) => {
    personOf(world, c);
    return c.json(rewards.levels);
  });

  routes.post('/loyalty/client/levelup', (c) => {
    const { record } = personWithRole(world, c, 'Client');
    // Has to run before detailsOf, which reads the standing afresh, so that the answer shows it
    // after the climb.
    rewards.climb(record.id);
    return c.json(detailsOf(record));
  });

  routes.get('/loyalty/client/history', (c) =>
    c.json(rewards.historyOf(personWithRole(world, c, 'Client').record.id)),
  );

  routes.get('/loyalty/client/leaderboard', (c) => {
    const { record } = personWithRole(world, c, 'Client');
    // People without points are left out before places are given. Equal points keep the order of
    // peopleOf but get different places: 50, 30 and 30 become 1, 2 and 3.
    const standings = peopleOf(world, record.buildingId)
      .map((person) => ({ person, ...rewards.standingOf(person.record.id) }))
      .filter(({ points }) => points > 0)
      .sort((one, other) => other.points - one.points);
    return c.json(
      standings.map(({ person, level, points }, index) => ({
        id: person.record.id,
        position: index + 1,
        avatar: person.avatar,
        name: `${person.firstName} ${person.lastName}`,
        levelNumber: level,
        levelName: rewards.levels[level].name,
        points,
      })),
    );
  });

  routes.get('/loyalty/client/activities', (c) => {
    const clientId = personWithRole(world, c, 'Client').record.id;
    const answer: LoyaltyActivities = { active: [], pending: [], completed: [] };
    for (const activity of rewards.activities) {
      // Takes two fields out of the answer; the rest of the activity goes to the resident.
      const { usageLimitTimes, actionDescription, ...rest } = activity;
      // 0 stands for an activity that was never credited.
      const updatedAt = rewards.lastCredit(clientId, activity.id) ?? 0;
      const record: LoyaltyActivityRecord = { ...rest, updatedAt };
      // Pending is asked first, so an activity that waits for a decision is listed there whether
      // or not it is still open. Each activity ends up in exactly one list.
      if (rewards.isPending(clientId, activity.id)) answer.pending.push(record);
      else answer[rewards.isOpen(clientId, activity) ? 'active' : 'completed'].push(record);
    }
    return c.json(answer);
  });

  routes.post('/loyalty/client/submit-activity', async (c) => {
    const { record } = personWithRole(world, c, 'Client');
    const { activityId, ...evidence } = await formOf(world, c);
    const { id, type, verificationMethod } = rewards.activity(Number(activityId));
    // Translates the verification method into the form field that carries the proof: with "link",
    // the text is read from evidenceLink.
    const fields = { image: 'evidenceImages', text: 'evidenceText', link: 'evidenceLink' };
    const proof = verificationMethod && evidence[fields[verificationMethod]];
    // Custom activities alone can be handed in. One without a verification method needs no proof;
    // one with a method is refused if its field is missing or empty.
    if (type !== 'custom' || (verificationMethod && !proof))
      throw refuse(422, 'A proof is missing.');
    rewards.prove(record.id, id, proof);
    return c.json({});
  });

  routes.route('/', claimsRoutes(world));
  return routes;
};
