import { justNow, mayBeThereSince } from '@/core/forms/drafts';
import { unlessDone } from './failures';

/**
 * For what mustn't be done twice. After a lost answer the app looks whether it is there: at once, and
 * before the same draft is sent again, also by the next run of the app.
 *
 *   await sendIfMissing(draft, () => addVehicle(body), async () => (await getVehicles()).some(isIt));
 *
 * `look` gets the time since when it may be there: what is older was said before, in the same words.
 */
export async function sendIfMissing<Sent, Found>(
  draft: string,
  send: () => Promise<Sent>,
  look: (since: number) => Promise<Found | null | false>,
): Promise<Sent | Found> {
  const lostAt = mayBeThereSince(draft);
  const since = lostAt ?? justNow();
  const earlier = lostAt !== undefined && (await look(since));
  return earlier || send().catch(unlessDone<Sent | Found>(() => look(since)));
}
