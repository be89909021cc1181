import { accounts, type DemoAccount } from './data/accounts.ts';
import { buildings, type DemoBuilding } from './data/buildings.ts';
import { Sessions } from './sessions.ts';

/** A message that the sandbox "sent" by e-mail or text message, for people and tests to read. */
export type SentMessage = { to: string; text: string; link?: string; code?: string; at: string };

/** What all features of the sandbox share. It lives in memory and starts afresh with each run. */
export type World = {
  accounts: DemoAccount[];
  buildings: DemoBuilding[];
  sessions: Sessions;
  sent: SentMessage[];
  versions: { latestAvailableVersion: string; minimumRequiredVersion: string };
};

export function createWorld(sessionsFile?: string): World {
  const people = accounts();
  return {
    accounts: people,
    buildings: buildings(),
    sessions: new Sessions(people, sessionsFile),
    sent: [],
    versions: { latestAvailableVersion: '4.1.2', minimumRequiredVersion: '4.0.0' },
  };
}
