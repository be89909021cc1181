/*
 * Finds the residents and team members of buildings and returns them as role records. The search
 * covers all buildings of the caller, filters and then cuts out a page, while the team lists are
 * one route per role, built in a loop.
 */
import { Hono } from 'hono';
import {
  buildingOf,
  peopleOf,
  personOf,
  personWithRole,
  roleRecordOf,
  type Routes,
} from '../server.ts';

const TEAM = ['Staff', 'PropertyManager', 'ShiftManager'] as const;

/** Who lives and works in the buildings, for the pickers of many features. */
export const peopleRoutes: Routes = (world) => {
  const routes = new Hono();

  routes.get('/client/:skip{[0-9]+}/:limit{[0-9]+}/:a/:b/:search?', (c) => {
    const { record } = personWithRole(world, c, ...TEAM, 'Valet');
    const { skip, limit, search = '' } = c.req.param();
    // The set keeps people from appearing twice when buildingIds repeats the main building.
    const buildings = new Set([record.buildingId, ...(record.buildingIds ?? [])]);
    const found = [...buildings]
      .flatMap((id) => peopleOf(world, id))
      .filter((person) =>
        `${person.firstName} ${person.lastName} ${person.record.apartment}`
          .toLowerCase()
          .includes(search.trim().toLowerCase()),
      );
    // Paging comes after the search, so skip and limit count matches, not residents.
    const page = found.slice(Number(skip), Number(skip) + Number(limit));
    return c.json(page.map((person) => roleRecordOf(world, person)));
  });

  for (const role of TEAM) {
    // Only the first letter is lowered: PropertyManager is served at
    // /building/:id/propertyManager.
    routes.get(`/building/:id/${role[0].toLowerCase()}${role.slice(1)}`, (c) => {
      const buildingId = buildingOf(personOf(world, c), c.req.param('id'));
      return c.json(peopleOf(world, buildingId, role).map((one) => roleRecordOf(world, one)));
    });
  }

  return routes;
};
