import { Hono } from 'hono';
import { bodyOf, personOf, personWithRole, refuse, type Routes } from '../server.ts';

export const loyaltyRewardsRoutes: Routes = (world) => {
  const routes = new Hono();
  const { rewards, settings } = world;

  routes.get('/loyalty/client/app-activities', (c) => {
    const { record } = personWithRole(world, c, 'Client');
    if (!settings[record.buildingId].loyalty.isLoyaltySystemEnabled) return c.json([]);
    return c.json(
      rewards.activities.map((activity) => ({
        activity,
        status: rewards.isOpen(record.id, activity) ? 'active' : 'completed',
      })),
    );
  });

  // Only for what the server can't see by itself, such as an opened page.
  routes.post('/loyalty/client/activity/complete', async (c) => {
    const person = personWithRole(world, c, 'Client');
    const { id, clientId } = await bodyOf(c);
    if (clientId !== person.record.id) throw refuse(403, 'You can only earn points for yourself.');
    const activity = rewards.activities.find((one) => one.id === id);
    if (!activity) throw refuse(404, 'This activity does not exist.');
    if (!rewards.credit(person, activity.alias)) {
      throw refuse(409, 'There is nothing to earn with this activity now.');
    }
    return c.json({});
  });

  routes.get('/loyalty/settings/building/:id{[0-9]+}', (c) => {
    personOf(world, c);
    return c.json(settings[Number(c.req.param('id'))]?.loyalty ?? {});
  });

  return routes;
};
