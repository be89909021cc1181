import { formatInZone } from '@/core/time/zones';
import type { IntercomRelease } from '../records';

/** When it happened, by the building's clock. */
export const releaseTime = ({ attributes }: IntercomRelease, zone: string) =>
  formatInZone(attributes.logged_at ?? '', 'MMM d, yyyy hh:mm a', zone);
