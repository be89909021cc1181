import { Hono } from 'hono';
import { announcements, surveys } from '../data/home-building.ts';
import { buildingOf, personOf, personWithRole, refuse, type Routes } from '../server.ts';

export const homeBuildingRoutes: Routes = (world) => {
  const routes = new Hono();
  const posted = announcements();
  const asked = surveys();

  routes.get('/notification/:skip{[0-9]+}/All', (c) => {
    const { record } = personOf(world, c);
    const own = posted.filter(({ buildingId }) => buildingId === record.buildingId);
    return c.json(own.slice(Number(c.req.param('skip'))));
  });

  // Nothing to answer by itself: the demo's surveys come with a push message.
  routes.get('/survey', (c) => {
    personWithRole(world, c, 'Client');
    return c.body(null);
  });

  routes.get('/survey/:id{[0-9]+}', (c) => {
    const { record } = personWithRole(world, c, 'Client');
    const survey = asked.find(
      ({ id, buildingId }) => id === Number(c.req.param('id')) && buildingId === record.buildingId,
    );
    if (!survey) throw refuse(404, 'This survey has ended.');
    return c.json(survey);
  });

  routes.get('/homepage', (c) => {
    const buildingId = buildingOf(personOf(world, c), c.req.query('buildingId'));
    return c.json(world.settings[buildingId].homePage);
  });

  return routes;
};
