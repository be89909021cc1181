import { Hono } from 'hono';
import { activities, loyaltySettings } from '../data/loyalty-rewards.ts';
import { bodyOf, personOf, personWithRole, refuse, type Routes } from '../server.ts';

export const loyaltyRewardsRoutes: Routes = (world) => {
  const routes = new Hono();
  const offered = activities();
  const settings = loyaltySettings();
  /** Activities that a resident has completed, as "resident:activity". */
  const completed = new Set<string>();

  routes.get('/loyalty/client/app-activities', (c) => {
    const { record } = personWithRole(world, c, 'Client');
    if (!settings[record.buildingId]) return c.json([]);
    const statusOf = (id: number) => (completed.has(`${record.id}:${id}`) ? 'completed' : 'active');
    return c.json(offered.map((activity) => ({ activity, status: statusOf(activity.id) })));
  });

  routes.post('/loyalty/client/activity/complete', async (c) => {
    const { record } = personWithRole(world, c, 'Client');
    const { id, clientId } = await bodyOf(c);
    if (clientId !== record.id) throw refuse(403, 'You can only earn points for yourself.');
    if (!offered.some((activity) => activity.id === id)) {
      throw refuse(404, 'This activity does not exist.');
    }
    const completion = `${record.id}:${id}`;
    if (completed.has(completion)) throw refuse(409, 'You have completed this activity already.');
    completed.add(completion);
    return c.json({});
  });

  routes.get('/loyalty/settings/building/:id{[0-9]+}', (c) => {
    personOf(world, c);
    return c.json(settings[Number(c.req.param('id'))] ?? {});
  });

  return routes;
};
