import { communityFitness } from './community-fitness.ts';
import { doorAccess } from './door-access.ts';
import { guestAccess } from './guest-access.ts';
import { homeBuilding } from './home-building.ts';
import { inspectionsChecklists } from './inspections-checklists.ts';
import { loyaltyRewards } from './loyalty-rewards.ts';
import { maintenanceRequests } from './maintenance-requests.ts';
import { messagingCalls } from './messaging-calls.ts';
import { packages } from './packages.ts';
import type { Promised } from './promised.ts';
import { reservationsEvents } from './reservations-events.ts';
import { servicesPayments } from './services-payments.ts';
import { session } from './session.ts';
import { valetParking } from './valet-parking.ts';

/** Calls that aren't among them are answered whole. */
export const PROMISED: Promised = {
  ...session,
  ...communityFitness,
  ...doorAccess,
  ...guestAccess,
  ...homeBuilding,
  ...inspectionsChecklists,
  ...loyaltyRewards,
  ...maintenanceRequests,
  ...messagingCalls,
  ...packages,
  ...reservationsEvents,
  ...servicesPayments,
  ...valetParking,
};
