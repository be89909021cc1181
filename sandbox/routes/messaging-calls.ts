import { randomBytes } from 'node:crypto';
import { Hono } from 'hono';
import { inboxes } from '../data/messaging-calls.ts';
import { buildingOf, personWithRole, type Routes } from '../server.ts';

const TEAM = ['Staff', 'PropertyManager', 'ShiftManager'] as const;

export const messagingCallsRoutes: Routes = (world) => {
  const routes = new Hono();
  const byBuilding = inboxes();

  routes.get('/chat-inbox', (c) => {
    const buildingId = buildingOf(personWithRole(world, c, ...TEAM), c.req.query('buildingId'));
    return c.json({ inboxes: byBuilding[buildingId] ?? [] });
  });

  routes.get('/twilio-voice/maintenance-token', (c) => {
    personWithRole(world, c, ...TEAM);
    return c.json({ token: randomBytes(24).toString('hex') });
  });

  return routes;
};
