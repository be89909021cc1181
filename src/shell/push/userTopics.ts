import { config } from '@/core/config';
import {
  DeviceStorageKeys,
  getBuildingTypeData,
  getDifferentBuildingType,
} from '@/core/session/sessionKeys';
import { storage } from '@/platform/storage';
import { serveAccount, takeChatTopic } from './chatTopic';
import {
  dropTopics,
  inTurn,
  takeCommonTopic,
  takeTopic,
  TOPIC_KEYS,
  type TopicKey,
} from './topics';

export type Ids = { buildingId: number | null; accountId: number | null; userId: number | null };
type OwnTopics = (ids: Ids) => [TopicKey, word: string, id: number | null][];

const staffTopics: OwnTopics = ({ userId, accountId }) => [
  [TOPIC_KEYS.staff, 'staff', userId],
  [TOPIC_KEYS.staffAccount, 'user', accountId],
];

/** What each role hears of besides its building, its chat and "all". Other roles get no messages. */
const TOPICS_OF_ROLE: Partial<Record<string, OwnTopics>> = {
  Client: ({ userId }) => [[TOPIC_KEYS.client, 'client', userId]],
  Staff: staffTopics,
  PropertyManager: staffTopics,
  ShiftManager: staffTopics,
  Valet: ({ buildingId }) => [[TOPIC_KEYS.valets, 'valetsBuilding', buildingId]],
};

export const getsPushMessages = (role: string | null): role is string =>
  role !== null && role in TOPICS_OF_ROLE;

export const subscribeTopics = (role: string, ids: Ids, isWanted: () => boolean) =>
  inTurn(async () => {
    if (!isWanted()) return;
    serveAccount(ids.accountId);
    if (ids.buildingId !== null) await takeTopic(TOPIC_KEYS.building, `building${ids.buildingId}`);
    await takeCommonTopic('all');
    await takeChatTopic();
    for (const [key, word, id] of TOPICS_OF_ROLE[role]?.(ids) ?? []) {
      if (id !== null) await takeTopic(key, word + id);
    }
  });

/** In the multi-login edition the session of another building may wait, and keeps its messages. */
async function hasWaitingSession() {
  if (!config.CUSTOM_LOGIN_FUNCTIONALITY) return false;
  const active = await storage.getItem(DeviceStorageKeys.LOGGED_IN_BUILDING_TYPE);
  return (await getBuildingTypeData(getDifferentBuildingType(active))).length > 0;
}

/** Drops all that is remembered, whoever it was for. "all" stays. */
export const unsubscribeTopics = () =>
  inTurn(async () => {
    serveAccount(null);
    if (await hasWaitingSession()) return;
    await Promise.all(Object.values(TOPIC_KEYS).map(dropTopics));
  });
