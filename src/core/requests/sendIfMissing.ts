import { mayBeThereSince } from '@/core/forms/drafts';
import { serverNow } from '@/core/time/clock';
import { unlessDone } from './failures';

/** The clocks may differ a little. */
const MINUTE = 60_000;

/**
 * For what mustn't be done twice. After a lost answer the app looks whether it is there: at once, and
 * before the same draft is sent again, also by the next run of the app.
 *
 *   await sendIfMissing(draft, () => addVehicle(body), async () => (await getVehicles()).some(isIt));
 *
 * `look` gets the time since when it may be there.
 */
export async function sendIfMissing<Sent, Found>(
  draft: string,
  send: () => Promise<Sent>,
  look: (since: number) => Promise<Found | null | false>,
): Promise<Sent | Found> {
  const lostAt = mayBeThereSince(draft);
  const find = () => look((lostAt ?? serverNow()) - MINUTE);
  const earlier = lostAt !== undefined && (await find());
  return earlier || send().catch(unlessDone<Sent | Found>(find));
}
