/*
 * Serves the maintenance requests to residents and the team: listing, filing, showing, cancelling
 * or working on them, commenting, and the choices of the connected property systems. Handlers find
 * the person by role, then the request through `requestOf`, and answer with the request as `seen`
 * builds it or with an empty object. A resident's update is handled here, while the team's goes on
 * to `updateWorkOrder`. The routes for work orders and for people are mounted at the end, on the
 * same `world`.
 */
import { Hono, type Context } from 'hono';
import { z } from 'zod';
import {
  entrataConfigs,
  realPageConfig,
  resmanConfig,
  salesforceConfig,
  yardiConfig,
} from '../data/maintenance-requests-systems.ts';
import {
  bodyOf,
  buildingOf,
  formOf,
  personOf,
  personWithRole,
  refuse,
  type Routes,
} from '../server.ts';
import { fileRequest } from './maintenance-requests-new.ts';
import { maintenancePeopleRoutes } from './maintenance-requests-people.ts';
import {
  buildingsOf,
  fullName,
  isClosed,
  isTeam,
  log,
  requestOf,
  seen,
  TEAM,
  tellStaff,
} from './maintenance-requests-shared.ts';
import { updateWorkOrder, workOrderRoutes } from './maintenance-requests-staff.ts';

/**
 * Strict, so a form that cancels and brings any further field fails as well.
 */
const cancellation = z.strictObject({ status: z.literal('Canceled') });

export const maintenanceRequestsRoutes: Routes = (world) => {
  const routes = new Hono();
  // The origin comes from the call itself, because `seen` needs it for the full addresses of
  // Salesforce pictures.
  const show = (c: Context, request: Parameters<typeof seen>[1]) =>
    seen(world, request, new URL(c.req.url).origin);

  /** A resident's requests: Salesforce lists its own apart. */
  const ofResident = (c: Context, isInSalesforce: boolean) => {
    const { record } = personWithRole(world, c, 'Client');
    // The two lists never overlap: a request of type 'salesforce' goes into one, and any other
    // type, or none, into the other.
    return world.maintenanceRequests
      .filter(({ clientId }) => clientId === record.id)
      .filter(({ typeOfWorkOrder }) => (typeOfWorkOrder === 'salesforce') === isInSalesforce)
      .map((request) => show(c, request));
  };

  routes.get('/v2/maintenance', (c) => c.json(ofResident(c, false)));
  routes.get('/salesforce/service-request', (c) => c.json(ofResident(c, true)));

  routes.post('/v2/maintenance', async (c) => {
    const person = personWithRole(world, c, 'Client', ...TEAM);
    return c.json(show(c, fileRequest(world, person, await formOf(world, c))), 201);
  });

  routes.get('/v2/maintenance/emergency', (c) => {
    const buildings = buildingsOf(personWithRole(world, c, ...TEAM));
    // Closed requests drop out even if their `emergency` flag was never taken back.
    const waiting = world.maintenanceRequests.filter(
      (request) =>
        request.emergency && !isClosed(request) && buildings.includes(request.buildingId),
    );
    return c.json(waiting.map((request) => show(c, request)));
  });

  routes.post('/v2/maintenance/:id/deescalate', (c) => {
    const request = requestOf(world, personWithRole(world, c, ...TEAM), c.req.param('id'));
    // A second call gets the 409, since the first one has cleared the flag.
    if (!request.emergency) throw refuse(409, 'This is no emergency any more.');
    request.emergency = false;
    return c.json({});
  });

  // The pattern takes digits only, so that words such as `emergency` can't be read as an id.
  routes.get('/v2/maintenance/:id{[0-9]+}', (c) =>
    c.json(show(c, requestOf(world, personOf(world, c), c.req.param('id')))),
  );

  // Residents can only cancel; the team works on it.
  routes.put('/v2/maintenance/:id', async (c) => {
    const person = personWithRole(world, c, 'Client', ...TEAM);
    const request = requestOf(world, person, c.req.param('id'));
    const form = await formOf(world, c);
    // Closed is final, for the team too. The check stands after the form has been awaited and
    // nothing awaits between it and the change, so a request that was closed in the meantime is
    // refused as well.
    if (isClosed(request)) throw refuse(409, `This request is ${request.status} already.`);
    if (isTeam(person)) {
      updateWorkOrder(world, person, request, form);
    } else {
      if (!cancellation.safeParse(form).success) throw refuse(403, 'You can only cancel it.');
      // Set by hand rather than copied from the form: the check above allows this one value only.
      request.status = 'Canceled';
      log(request, 'cancelation');
      // Nobody is told if the repair was not assigned yet.
      if (request.assignee) tellStaff(world, request, request.assignee, 'This repair was canceled');
    }
    return c.json(show(c, request));
  });

  routes.post('/salesforce/service-request/:id/comment', async (c) => {
    const person = personWithRole(world, c, 'Client', ...TEAM);
    const request = requestOf(world, person, c.req.param('id'));
    const { commentBody } = await bodyOf(c);
    if (request.typeOfWorkOrder !== 'salesforce') throw refuse(409, 'It takes no comments.');
    if (typeof commentBody !== 'string' || !commentBody) throw refuse(422, 'Please write a text.');
    // The first comment finds no list yet and gets the id 1.
    const comments = request.comments ?? [];
    const comment = { id: comments.length + 1, author: fullName(person), message: commentBody };
    // Builds a new array with the newest comment in front instead of changing the old one.
    request.comments = [{ ...comment, createdAt: new Date().toISOString() }, ...comments];
    return c.json({});
  });

  /** The choices of a system, for the people of a building that has it. */
  const configRoute = (path: string, property: string, config: (c: Context) => unknown) =>
    routes.get(path, (c) => {
      // The building is settled for the person before its systems are looked at.
      const id = buildingOf(personOf(world, c), c.req.query('buildingId'));
      const building = world.buildings.find((one) => one.id === id);
      // The building's property id for the system doubles as the sign that it uses it, so an empty
      // one counts as not having it.
      if (!building?.[property]) throw refuse(404, 'This building does not use that system.');
      // A `config` that finds nothing for the query returns something falsy, which becomes the
      // second 404.
      const choices = config(c);
      if (!choices) throw refuse(404, 'There is no such property.');
      return c.json(choices);
    });

  configRoute('/real-page/config', 'realPagePropertyId', realPageConfig);
  // Without an `entrataPropertyId` in the query the choices of 'tower' are given. An id that isn't
  // in the table yields undefined and so the 404 of `configRoute`.
  configRoute(
    '/entrata/config',
    'entrataPropertyId',
    (c) => entrataConfigs[c.req.query('entrataPropertyId') ?? 'tower'],
  );
  configRoute('/yardi/config', 'yardiPropertyId', yardiConfig);
  configRoute('/salesforce/service-request/config', 'salesforcePropertyId', salesforceConfig);
  configRoute('/v2/resman/config', 'resmanPropertyId', resmanConfig);

  // Mounted at the root because the work order routes spell out their full paths themselves.
  routes.route('/', workOrderRoutes(world));
  routes.route('/', maintenancePeopleRoutes(world));
  return routes;
};
