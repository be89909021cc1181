import { accounts, type DemoAccount } from './data/accounts.ts';
import { buildings, type DemoBuilding } from './data/buildings.ts';
import { guests, type DemoGuest } from './data/guest-access.ts';
import { homePages } from './data/home-building.ts';
import { loyaltySettings } from './data/loyalty-rewards.ts';
import { maintenanceRequests, type DemoMaintenanceRequest } from './data/maintenance-requests.ts';
import { packagesSettings } from './data/packages.ts';
import { valetSettings } from './data/valet-parking.ts';
import { Doors } from './doors.ts';
import { Files } from './files.ts';
import { Messaging } from './messaging/messaging.ts';
import { Payments } from './payments.ts';
import { Push } from './push.ts';
import { Rewards } from './rewards.ts';
import { Sessions } from './sessions.ts';

/** A message that the sandbox "sent" by e-mail or text message, for people and tests to read. */
export type SentMessage = { to: string; text: string; link?: string; code?: string; at: string };

type Fields = Record<string, unknown>;
/** What a building offers, beside what its record says. */
export type BuildingSettings = {
  homePage: Fields;
  packages: Fields;
  loyalty: Fields;
  valet: Fields;
};

/**
 * What all features of the sandbox share. It lives in memory and starts afresh with each run. What
 * only one feature reads, its own routes keep.
 */
export type World = {
  /** Everybody: `peopleOf` in server.ts finds a building's residents and its team. */
  accounts: DemoAccount[];
  buildings: DemoBuilding[];
  /** By the building's id. People change them, and the buildings, while the sandbox runs. */
  settings: Record<number, BuildingSettings>;
  maintenanceRequests: DemoMaintenanceRequest[];
  /** Whom the residents let in. Those with key access can sign in to the visitors' edition. */
  guests: DemoGuest[];
  sessions: Sessions;
  sent: SentMessage[];
  versions: { latestAvailableVersion: string; minimumRequiredVersion: string };
  files: Files;
  push: Push;
  rewards: Rewards;
  payments: Payments;
  doors: Doors;
  /** Chats and calls. */
  messaging: Messaging;
};

export function createWorld(sessionsFile?: string): World {
  const people = accounts();
  const sent: SentMessage[] = [];
  const places = buildings();
  const [pages, packages, loyalty] = [homePages(), packagesSettings(), loyaltySettings()];
  const valet = valetSettings();
  const settings = Object.fromEntries(
    places.map(({ id }) => [
      id,
      {
        homePage: pages[id] ?? { positions: [] },
        packages: packages[id] ?? {},
        loyalty: loyalty[id] ?? {},
        valet: valet[id] ?? {},
      },
    ]),
  );
  const shared = { accounts: people, maintenanceRequests: maintenanceRequests(), push: new Push() };
  return {
    ...shared,
    buildings: places,
    guests: guests(),
    settings,
    sessions: new Sessions(people, sessionsFile),
    sent,
    versions: { latestAvailableVersion: '4.1.2', minimumRequiredVersion: '4.0.0' },
    files: new Files(),
    rewards: new Rewards(settings),
    payments: new Payments(sent),
    doors: new Doors(),
    messaging: new Messaging(shared),
  };
}
