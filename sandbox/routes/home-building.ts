/*
 * Serves what a building tells its residents: announcements, surveys, the homepage, essentials,
 * departures and perks. The lists are created once when the routes are set up, and `answered`
 * remembers in memory which resident has completed which survey. Links in the data are relative to
 * the server and are made absolute with the address of the request, so the app can open them from
 * elsewhere. `servicePages` is separate and greets the holder of a session on the page of a
 * made-up service.
 */
import { Hono } from 'hono';
import { html } from 'hono/html';
import { z } from 'zod';
import { announcements, departures, essentials, perks, surveys } from '../data/home-building.ts';
import { bodyOf, buildingOf, personOf, personWithRole, refuse, type Routes } from '../server.ts';
import { page } from './webApp.ts';

/** The pages of the demo's services lie where the server does. */
const withFullLinks = <Answer>(answer: Answer, url: string): Answer =>
  JSON.parse(JSON.stringify(answer).replaceAll('"/sandbox/', `"${new URL(url).origin}/sandbox/`));

/**
 * The outer list has one entry per question and each entry at least one whole number from 0 up:
 * [[0], [1, 2]] answers two questions. Unknown fields are refused.
 */
const answer = z.strictObject({
  answers: z.array(z.array(z.number().int().min(0)).min(1)).min(1),
  comment: z.string().max(500),
  maintenanceId: z.number().optional(),
  reservationId: z.number().optional(),
});

export const homeBuildingRoutes: Routes = (world) => {
  const routes = new Hono();
  const posted = announcements();
  const published = essentials();
  const offered = perks();
  const asked = surveys();
  /** Who has answered what. */
  const answered = new Set<string>();

  routes.get('/notification/:skip{[0-9]+}/All', (c) => {
    const { record } = personOf(world, c);
    const own = posted.filter(({ buildingId }) => buildingId === record.buildingId);
    // A file's path is resolved against the address of the request; an announcement without a file
    // keeps its empty value.
    const full = own.map(({ file, ...rest }) => ({
      ...rest,
      file: file && new URL(file, c.req.url).href,
    }));
    // The number in the path is how many to leave out: 2 of 5 gives the last three, and a number
    // beyond the end gives an empty list.
    return c.json(full.slice(Number(c.req.param('skip'))));
  });

  // The demo's surveys come with a push message. A building's `offeredSurvey` comes by itself.
  routes.get('/survey', (c) => {
    const { record } = personWithRole(world, c, 'Client');
    const building = world.buildings.find(({ id }) => id === record.buildingId);
    // A building without an offered survey matches none, and the answer then has no body.
    const survey = asked.find(({ id }) => id === building?.offeredSurvey);
    return survey && !answered.has(`${record.id} ${survey.id}`) ? c.json(survey) : c.body(null);
  });

  // The building has to match too, so a survey of another building looks as if it had ended.
  const find = (id: string, buildingId: number) => {
    const survey = asked.find((one) => one.id === Number(id) && one.buildingId === buildingId);
    if (!survey) throw refuse(404, 'This survey has ended.');
    return survey;
  };

  routes.get('/survey/:id{[0-9]+}', (c) => {
    const { record } = personWithRole(world, c, 'Client');
    return c.json(find(c.req.param('id'), record.buildingId));
  });

  routes.post('/survey/:id{[0-9]+}/answer', async (c) => {
    const person = personWithRole(world, c, 'Client');
    const { id, questions } = find(c.req.param('id'), person.record.buildingId);
    const { data, error } = answer.safeParse(await bodyOf(c));
    if (error) throw refuse(422, z.prettifyError(error));
    // A survey without a list of questions counts as a single question and needs exactly one
    // entry.
    if (data.answers.length !== (questions?.length ?? 1)) throw refuse(422, 'Answers are missing.');
    // The same key as in `/survey`, which from now on no longer offers this survey to this
    // resident. The space keeps resident 1 with survey 23 apart from resident 12 with survey 3.
    answered.add(`${person.record.id} ${id}`);
    world.rewards.credit(person, 'survey:complete');
    return c.json({});
  });

  routes.get('/homepage', (c) => {
    const buildingId = buildingOf(personOf(world, c), c.req.query('buildingId'));
    return c.json(withFullLinks(world.settings[buildingId].homePage, c.req.url));
  });

  // The leisure building needs no account: neither for this nor for its perks.
  routes.get('/building-essential/:id{[0-9]+}', (c) => {
    const id = Number(c.req.param('id'));
    const forAll = published.filter(({ name }) => /rules|recycling/.test(name));
    // Building 1 gets everything, building 3 the rules and recycling alone, and others an empty
    // list.
    return c.json(withFullLinks({ 1: published, 3: forAll }[id] ?? [], c.req.url));
  });

  routes.get('/tv-app/buildingId/:id{[0-9]+}/transit', (c) => {
    // Called for its check: the departures are the same whichever building is asked for.
    buildingOf(personOf(world, c), c.req.param('id'));
    return c.json(departures());
  });

  routes.get('/neighbourhood', (c) => {
    // The person is not needed further, as whoever gets past this call sees the same list.
    personOf(world, c);
    return c.json(offered);
  });

  routes.get('/neighbourhood/building/:id{[0-9]+}', (c) =>
    c.json(offered.filter(({ buildingId }) => buildingId === Number(c.req.param('id')))),
  );

  return routes;
};

/** The own pages of services. */
export const servicePages: Routes = (world) => {
  const routes = new Hono();
  routes.get('/:name', (c) => {
    // Without a known session the page still opens and greets nobody by name.
    const guest = world.sessions.get(c.req.query('session') ?? '');
    return c.html(
      page(
        c.req.param('name'),
        html`<h1>Hello${guest ? ` ${guest.firstName}` : ''}!</h1>
          <p>This is the ${c.req.param('name')} page of another company.</p>`,
      ),
    );
  });
  return routes;
};
