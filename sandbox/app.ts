import { Hono } from 'hono';
import { cors } from 'hono/cors';
import { HTTPException } from 'hono/http-exception';
import { answerContrarily } from './contrary.ts';
import { fullLinks } from './links.ts';
import { accountsRoutes } from './routes/accounts.ts';
import { buildingRoutes, buildingSettingsRoutes } from './routes/building.ts';
import { communityFitnessRoutes } from './routes/community-fitness.ts';
import { butterflymxRoutes } from './routes/door-access-butterflymx.ts';
import { akuvoxRoutes, rentlyRoutes } from './routes/door-access-clouds.ts';
import { phoneLocks } from './routes/door-access-modules.ts';
import { doorsPage } from './routes/door-access-page.ts';
import { thermostatRoutes } from './routes/door-access-thermostats.ts';
import { doorAccessRoutes } from './routes/door-access.ts';
import { fileRoutes } from './routes/files.ts';
import { guestAccessRoutes } from './routes/guest-access.ts';
import { homeBuildingRoutes, servicePages } from './routes/home-building.ts';
import { inboxPage } from './routes/inbox.ts';
import { inspectionsRoutes } from './routes/inspections-checklists-inspections.ts';
import { checklistPages, checklistsRoutes } from './routes/inspections-checklists.ts';
import { rewardsManagerRoutes } from './routes/loyalty-rewards-manager.ts';
import { loyaltyRewardsRoutes } from './routes/loyalty-rewards.ts';
import { maintenanceRequestsRoutes } from './routes/maintenance-requests.ts';
import { phoneRoutes } from './routes/messaging-calls-phone.ts';
import { hostedServicesRoutes } from './routes/messaging-calls-services.ts';
import { messagingCallsRoutes } from './routes/messaging-calls.ts';
import { labelRoutes } from './routes/packages-labels.ts';
import { packagesRoutes } from './routes/packages.ts';
import { peopleRoutes } from './routes/people.ts';
import { profileRoutes } from './routes/profile.ts';
import { pushRoutes } from './routes/push.ts';
import { calendarRoutes } from './routes/reservations-events-calendar.ts';
import { reservationsRoutes } from './routes/reservations-events-reservations.ts';
import { reservationsEventsRoutes } from './routes/reservations-events.ts';
import { paymentPages } from './routes/services-payments-pages.ts';
import { servicesPaymentsRoutes } from './routes/services-payments.ts';
import { sessionRoutes } from './routes/session.ts';
import { parking } from './routes/valet-parking.ts';
import { visitorsRoutes } from './routes/visitors.ts';
import { webAppPages, webAppRoutes } from './routes/webApp.ts';
import type { Routes } from './server.ts';
import { createTroubles, LostAnswer, type Trouble } from './troubles.ts';
import { createWorld } from './world.ts';

/** One line a feature. */
const FEATURES: Routes[] = [
  sessionRoutes,
  buildingRoutes,
  accountsRoutes,
  checklistsRoutes,
  doorAccessRoutes,
  communityFitnessRoutes,
  guestAccessRoutes,
  homeBuildingRoutes,
  inspectionsRoutes,
  loyaltyRewardsRoutes,
  maintenanceRequestsRoutes,
  messagingCallsRoutes,
  packagesRoutes,
  peopleRoutes,
  profileRoutes,
  reservationsEventsRoutes,
  reservationsRoutes,
  servicesPaymentsRoutes,
  visitorsRoutes,
  webAppRoutes,
];

type Options = {
  sessionsFile?: string;
  /** Answers as another server may, see `answerContrarily`. */
  isContrary?: boolean;
};

/**
 * The local stand-in for everything outside the app: a small server that answers the whole API from
 * a demo community kept in memory. Tests call its `fetch` without a port.
 */
export function createSandbox({ sessionsFile, isContrary }: Options = {}) {
  const world = createWorld(sessionsFile);
  const troubles = createTroubles();
  const app = new Hono();

  app.use(cors({ origin: '*', exposeHeaders: ['Date'] }));
  app.use(troubles.handler);
  app.use('/api/*', fullLinks);
  if (isContrary) app.use('/api/*', answerContrarily);
  const locks = phoneLocks(world);
  for (const routes of FEATURES) app.route('/api', routes(world));
  app.route('/api', locks.api);
  const garage = parking(world);
  app.route('/api', garage.api);
  app.all('/api/*', (c) => c.json({ message: 'The sandbox does not know this call.' }, 404));

  app.route('/', fileRoutes(world));
  app.get('/Terms+of+Service+2019.pdf', (c) =>
    c.redirect('/tolvary-building/terms-of-service.pdf'),
  );
  app.route('/sandbox/pages/services', servicePages(world));
  app.route('/sandbox/pages', webAppPages);
  app.route('/sandbox/payments', paymentPages(world));
  app.route('/sandbox/push', pushRoutes(world));
  app.route('/sandbox/messaging', hostedServicesRoutes(world));
  app.route('/sandbox/phone', phoneRoutes(world));
  app.route('/sandbox/doors', doorsPage(world));
  app.route('/sandbox/butterflymx', butterflymxRoutes(world));
  app.route('/sandbox/akuvox', akuvoxRoutes(world));
  app.route('/sandbox/rently', rentlyRoutes(world));
  app.route('/sandbox/door-modules', locks.calls);
  app.route('/sandbox/locks', locks.clouds);
  app.route('/sandbox/thermostats', thermostatRoutes(world));
  app.route('/sandbox/calendar', calendarRoutes());
  app.route('/sandbox/labels', labelRoutes());
  app.route('/sandbox/parking', garage.pages);
  app.route('/sandbox/building', buildingSettingsRoutes(world));
  app.route('/sandbox/checklists', checklistPages);
  app.route('/sandbox/rewards', rewardsManagerRoutes(world));
  app.get('/sandbox/sent', (c) => c.json(world.sent));
  app.get('/sandbox/inbox', (c) => c.html(inboxPage(world)));
  app.post('/sandbox/next', async (c) => {
    troubles.next(await c.req.json<Trouble>());
    return c.json({});
  });

  app.onError((error, c) => {
    if (error instanceof LostAnswer) throw error;
    if (error instanceof HTTPException) return c.json({ message: error.message }, error.status);
    console.error(error);
    return c.json({ message: 'The sandbox failed.' }, 500);
  });

  return { app, world, next: troubles.next, clearTroubles: troubles.clear };
}

export type Sandbox = ReturnType<typeof createSandbox>;
