import { endsWithin } from '@/core/requests/endsWithin';
import { followUp } from '@/core/requests/followUp';
import type { BuildingType } from '@/core/utils/constants';
import { push } from '@/platform/push';
import { storage } from '@/platform/storage';

/**
 * Where the device remembers the topics that it has to drop when their user leaves. A key holds one
 * topic, and beside it those, divided by commas, whose drop has failed so far.
 */
export const TOPIC_KEYS = {
  building: 'subscribedTopic',
  chat: 'subscribedChatClientTopic',
  client: 'subscribedClientTopic',
  staff: 'subscribedStaffTopic',
  staffAccount: 'subscribedPropAndStaff',
  valets: 'subscribedValetsBuildingTopic',
} as const;
/** One of the above, and in the multi-login edition the type of building whose person it is for. */
export type TopicKey = `${(typeof TOPIC_KEYS)[keyof typeof TOPIC_KEYS]}${BuildingType | ''}`;

/** Offline the push service answers nothing at all, and others wait in the queue. */
const inTime = <Result>(call: Promise<Result>) => endsWithin(10_000, call);

let last: Promise<void> = Promise.resolve();

/**
 * Set-ups, tear-downs and switches of topics run one after the other, as they were asked for. So the
 * drops of somebody who leaves never meet the topics of the next person.
 */
export function changeTopics(step: () => Promise<void>): Promise<void> {
  last = last.then(() => followUp('Push topics', step));
  return last;
}

const recall = async (key: TopicKey) =>
  ((await inTime(storage.getItem(key))) ?? '').split(',').filter(Boolean);

const remember = (key: TopicKey, topics: string[]) =>
  inTime(topics.length ? storage.setItem(key, topics.join(',')) : storage.removeItem(key));

/** Remembered first: whatever happens in between, the topic can be dropped later. */
export async function takeTopic(key: TopicKey, topic: string) {
  const known = await recall(key);
  if (!known.includes(topic)) await remember(key, [...known, topic]);
  await inTime(push.subscribe(topic));
}

/** A topic is forgotten only when its drop has succeeded. */
export async function dropTopics(key: TopicKey, kept: string[] = []) {
  const topics = await recall(key);
  const drops = await Promise.allSettled(
    topics.map((topic) => kept.includes(topic) || inTime(push.unsubscribe(topic))),
  );
  const left = topics.filter(
    (topic, index) => kept.includes(topic) || drops[index].status === 'rejected',
  );
  if (left.length < topics.length) await remember(key, left);
}

export const takeCommonTopic = (topic: string) => inTime(push.subscribe(topic));
