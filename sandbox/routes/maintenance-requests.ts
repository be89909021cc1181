import { Hono } from 'hono';
import { personWithRole, type Routes } from '../server.ts';

export const maintenanceRequestsRoutes: Routes = (world) => {
  const routes = new Hono();

  routes.get('/v2/maintenance', (c) => {
    const { record } = personWithRole(world, c, 'Client');
    return c.json(world.maintenanceRequests.filter(({ clientId }) => clientId === record.id));
  });

  routes.get('/v2/maintenance/emergency', (c) => {
    const { record } = personWithRole(world, c, 'Staff', 'PropertyManager', 'ShiftManager');
    return c.json(
      world.maintenanceRequests.filter(
        (request) => request.emergency && request.buildingId === record.buildingId,
      ),
    );
  });

  // The demo's buildings work without that system, so nobody has a request there.
  routes.get('/salesforce/service-request', (c) => {
    personWithRole(world, c, 'Client');
    return c.json([]);
  });

  return routes;
};
