import { Hono } from 'hono';
import { events } from '../data/reservations-events.ts';
import { belongsTo, personOf, type Routes } from '../server.ts';

export const reservationsEventsRoutes: Routes = (world) => {
  const routes = new Hono();
  const planned = events();

  routes.get('/training/:start{[0-9]+}/:end{[0-9]+}', (c) => {
    const person = personOf(world, c);
    const [start, end] = [Number(c.req.param('start')), Number(c.req.param('end'))];
    const skip = Number(c.req.query('skip') ?? 0);
    const limit = Number(c.req.query('limit') ?? Infinity);
    const own = planned.filter(
      ({ date, buildingId }) =>
        date >= start && date <= end && belongsTo(person, Number(buildingId)),
    );
    return c.json(own.sort((one, next) => one.date - next.date).slice(skip, skip + limit));
  });

  return routes;
};
