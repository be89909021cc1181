import { Hono } from 'hono';
import { guests as demoGuests } from '../data/guest-access.ts';
import { personWithRole, type Routes } from '../server.ts';

export const guestAccessRoutes: Routes = (world) => {
  const routes = new Hono();
  const guests = demoGuests();

  routes.get('/client/guests', (c) => {
    const { record } = personWithRole(world, c, 'Client');
    return c.json(guests.filter(({ clientId }) => clientId === record.id));
  });

  return routes;
};
