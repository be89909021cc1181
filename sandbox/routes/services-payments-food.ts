/*
 * Gives the coordinates of a resident's building and takes the payment for a food order, whose
 * items and price are both worked out from the order id alone.
 */
import { Hono } from 'hono';
import { itemsOf, priceOf } from '../data/services-payments-food.ts';
import { buildingOf, personWithRole, refuse, type Routes } from '../server.ts';

/** The platform's side of an order of food: where it goes, and who pays. */
export const foodRoutes: Routes = (world) => {
  const routes = new Hono();
  const placed = new Set<string>();

  routes.get('/building/:id{[0-9]+}/coordinates', (c) => {
    const id = buildingOf(personWithRole(world, c, 'Client'), c.req.param('id'));
    return c.json(id === 1 ? { lat: 41.8867, lon: -87.6571 } : {});
  });

  routes.post('/food/order/:id/finalize', (c) => {
    const person = personWithRole(world, c, 'Client');
    const id = c.req.param('id');
    if (itemsOf(id).length === 0) throw refuse(404, 'This order does not exist.');
    if (placed.has(id)) throw refuse(409, 'This order has been placed already.');
    const cents = Object.values(priceOf(id)).reduce((sum, part) => sum + part, 0);
    // The id is marked as placed only after the charge. A refused payment thus leaves the order
    // open for another try, while a paid one can't be charged twice.
    world.payments.charge(person, { cents, what: 'your order of food' });
    placed.add(id);
    return c.json({
      orderId: id,
      trackingLink: '/sandbox/pages/services/delivery',
    });
  });

  return routes;
};
