/*
 * Answers clients' requests about fitness from the categories that fitnessCategories builds for
 * the origin of each request. One route lists the categories, one filters the classes of a
 * category, and one searches all categories for a class by its id. The feed and group routes are
 * mounted first at the same root, so they get a matching request before the routes here.
 */
import { Hono } from 'hono';
import { fitnessCategories } from '../data/community-fitness-classes.ts';
import { personWithRole, refuse, type Routes } from '../server.ts';
import { feedRoutes } from './community-fitness-feed.ts';
import { groupsRoutes } from './community-fitness-groups.ts';

export const communityFitnessRoutes: Routes = (world) => {
  const routes = new Hono();
  routes.route('/', feedRoutes(world));
  routes.route('/', groupsRoutes(world));

  const categoriesFor = (url: string) => fitnessCategories(new URL(url).origin);

  routes.get('/fitness/categories', (c) => {
    personWithRole(world, c, 'Client');
    return c.json(categoriesFor(c.req.url));
  });

  routes.get('/fitness/categories/:id{[0-9]+}', (c) => {
    personWithRole(world, c, 'Client');
    // Both bounds are inclusive: with durationMin=30 and durationMax=45 a class of 45 passes and
    // one of 50 does not. An empty search fits every name.
    const { durationMin = 0, durationMax = Infinity, search = '' } = c.req.query();
    const isAmong = (filter: string, value: string) => {
      // Repeated values such as `focus[]` are alternatives; without any, the filter is off.
      const wanted = c.req.queries(`${filter}[]`);
      return !wanted || wanted.includes(value);
    };
    const category = categoriesFor(c.req.url).find(({ id }) => id === Number(c.req.param('id')));
    // An unknown category gives an empty list, while an unknown class in the route below is a 404.
    return c.json(
      (category?.items ?? []).filter(
        ({ name, duration, focus, difficulty }) =>
          duration >= Number(durationMin) &&
          duration <= Number(durationMax) &&
          name.toLowerCase().includes(search.toLowerCase()) &&
          isAmong('focus', focus) &&
          isAmong('difficulty', difficulty),
      ),
    );
  });

  routes.get('/fitness/:id{[0-9]+}', (c) => {
    personWithRole(world, c, 'Client');
    const classes = categoriesFor(c.req.url).flatMap(({ items }) => items);
    const wanted = classes.find(({ id }) => id === Number(c.req.param('id')));
    if (!wanted) throw refuse(404, 'This class does not exist any more.');
    return c.json(wanted);
  });

  return routes;
};
