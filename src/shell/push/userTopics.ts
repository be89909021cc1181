import { config } from '@/core/config';
import { askAgain } from '@/core/requests/askAgain';
import { followUp } from '@/core/requests/followUp';
import { DeviceStorageKeys, inOrder, keys } from '@/core/session/sessionKeys';
import { BuildingType } from '@/core/utils/constants';
import { storage } from '@/platform/storage';
import { serveAccount, takeChatTopic } from './chatTopic';
import { changeTopics, dropTopics, takeCommonTopic, takeTopic, TOPIC_KEYS } from './topics';

type Ids = { buildingId: number | null; accountId: number | null; userId: number | null };
type OwnTopics = (ids: Ids) => [keyof typeof TOPIC_KEYS, word: string, id: number | null][];

const staffTopics: OwnTopics = ({ userId, accountId }) => [
  ['staff', 'staff', userId],
  ['staffAccount', 'user', accountId],
];

/** What each role hears of besides its building, its chat and "all". Other roles get no messages. */
const TOPICS_OF_ROLE: Partial<Record<string, OwnTopics>> = {
  Client: ({ userId }) => [['client', 'client', userId]],
  Staff: staffTopics,
  PropertyManager: staffTopics,
  ShiftManager: staffTopics,
  Valet: ({ buildingId }) => [['valets', 'valetsBuilding', buildingId]],
};

export const getsPushMessages = (role: string | null): role is string =>
  role !== null && role in TOPICS_OF_ROLE;

/**
 * In the multi-login edition several people may be signed in on one device, one for each type of
 * building. Their topics are remembered apart, so that only those of whoever leaves are dropped.
 */
const allTypes = () => (config.CUSTOM_LOGIN_FUNCTIONALITY ? Object.values(BuildingType) : []);

async function getActiveType() {
  const type = await storage.getItem(DeviceStorageKeys.LOGGED_IN_BUILDING_TYPE);
  return allTypes().find((known) => known === type) ?? '';
}

const hasSession = (type: BuildingType) =>
  inOrder(async () => {
    const isActive = type === (await getActiveType());
    return (await keys.read(isActive ? undefined : type)).length > 0;
  });

const dropAll = (type: BuildingType | '', kept?: string[]) =>
  Promise.all(Object.values(TOPIC_KEYS).map((key) => dropTopics(`${key}${type}`, kept)));

/** Those of everybody who has no session on this device any more. "all" stays. */
async function dropLeft(kept?: string[]) {
  await dropAll('', kept);
  for (const type of allTypes()) {
    if (!(await hasSession(type))) await dropAll(type, kept);
  }
}

export const subscribeTopics = (role: string, ids: Ids, isWanted: () => boolean) =>
  changeTopics(async () => {
    if (!isWanted()) return;
    const type = await getActiveType();
    const own: ReturnType<OwnTopics> = [
      ['building', 'building', ids.buildingId],
      ...(TOPICS_OF_ROLE[role]?.(ids) ?? []),
    ];
    // An Android phone without reception drops later, when nobody may be there to take them again.
    const kept = [`chat${ids.accountId}`, ...own.map(([, word, id]) => `${word}${id}`)];
    await dropLeft(kept);
    // Another person may have been signed in for this type before.
    if (type) await dropAll(type, kept);
    serveAccount({ accountId: ids.accountId, key: `${TOPIC_KEYS.chat}${type}` });
    const left = await takeAll([
      () => takeCommonTopic('all'),
      takeChatTopic,
      ...own.map(([key, word, id]) => async () => {
        if (id !== null) await takeTopic(`${TOPIC_KEYS[key]}${type}`, word + id);
      }),
    ]);
    if (left.length > 0) followUp('Push topics', () => takeLater(left, isWanted));
  });

type Take = () => Promise<void>;

/** Returns those that failed. */
async function takeAll(takes: Take[]) {
  const failed: Take[] = [];
  for (const take of takes) await take().catch(() => failed.push(take));
  return failed;
}

/** On an iPhone's first start the push service refuses all topics until Apple has answered. */
async function takeLater(takes: Take[], isWanted: () => boolean) {
  let left = takes;
  await askAgain(async () => {
    await changeTopics(async () => {
      left = isWanted() ? await takeAll(left) : [];
    });
    if (left.length > 0) throw new Error('The push service refuses topics');
  }, isWanted);
}

export const unsubscribeTopics = () =>
  changeTopics(async () => {
    serveAccount(null);
    await dropLeft();
  });
