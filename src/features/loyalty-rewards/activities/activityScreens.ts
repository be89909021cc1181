import { SCREEN_NAMES, type ScreenName } from '@/core/navigation';
import type { ActivityAlias } from '../records';

const SCREENS: Record<ActivityAlias, ScreenName | undefined> = {
  'maintenance:request': SCREEN_NAMES.APP_MAINTENANCE,
  'amenity:free:first': SCREEN_NAMES.APP_RESERVATIONS,
  'amenity:paid:first': SCREEN_NAMES.APP_RESERVATIONS,
  'community-essentials:open': SCREEN_NAMES.APP_BUILDING,
  'amenity:free': SCREEN_NAMES.APP_RESERVATIONS,
  'amenity:paid': SCREEN_NAMES.APP_RESERVATIONS,
  'perks:open': SCREEN_NAMES.APP_PERKS,
  'keyless:add-guest': SCREEN_NAMES.APP_KEYLESS_ACCESS,
  'groups:join:first': SCREEN_NAMES.APP_GROUPS,
  'groups:create-post:first': SCREEN_NAMES.APP_GROUPS,
  'groups:leave-comment:first': SCREEN_NAMES.APP_GROUPS,
  'groups:like-post': SCREEN_NAMES.APP_GROUPS,
  'service:sign-up:first': SCREEN_NAMES.APP_SERVICES,
  'service:sign-up': SCREEN_NAMES.APP_SERVICES,
  'checklists:complete': SCREEN_NAMES.APP_CHECKLISTS,
  'packages:open-details': SCREEN_NAMES.APP_PACKAGES_PENDING,
  'pay-rent:fulfill': SCREEN_NAMES.PAYMENTS,
  'keyless:init': SCREEN_NAMES.APP_KEYLESS_ACCESS,
  'keyless:init-all': SCREEN_NAMES.APP_KEYLESS_ACCESS,
  'guest-management:add-guest': SCREEN_NAMES.APP_GUESTS,
  'event:sign-up': SCREEN_NAMES.APP_CALENDAR,
  // Surveys come by themselves.
  'survey:complete': undefined,
};

/** Where an activity is done; none for one that this version of the app doesn't know. */
export const getScreenNameByActivityAlias = (alias?: string): ScreenName | undefined =>
  new Map(Object.entries(SCREENS)).get(alias ?? '');
