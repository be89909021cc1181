import { page } from '@/components/lazyComponent';
import { accountScreens } from '@/features/auth-account/screens';
import { communityScreens } from '@/features/community-fitness/screens';
import { doorScreens } from '@/features/door-access/screens';
import { guestScreens } from '@/features/guest-access/screens';
import { homeScreens } from '@/features/home-building/screens';
import { inspectionScreens } from '@/features/inspections-checklists/screens';
import { loyaltyScreens } from '@/features/loyalty-rewards/screens';
import { maintenanceScreens } from '@/features/maintenance-requests/screens';
import { messagingScreens } from '@/features/messaging-calls/screens';
import { packageScreens } from '@/features/packages/screens';
import { reservationScreens } from '@/features/reservations-events/screens';
import { serviceScreens } from '@/features/services-payments/screens';
import { parkingScreens } from '@/features/valet-parking/screens';
import { workOrderScreens } from '@/features/work-orders/screens';

/** Every screen of the signed-in app under its name. */
export const screens = {
  ...accountScreens,
  ...loyaltyScreens,
  ...homeScreens,
  ...messagingScreens,
  ...maintenanceScreens,
  ...workOrderScreens,
  ...doorScreens,
  ...packageScreens,
  ...serviceScreens,
  ...reservationScreens,
  ...communityScreens,
  ...guestScreens,
  ...parkingScreens,
  ...inspectionScreens,

  // Shared pages
  FileViewer: page(() => import('@/components/viewers/FileViewer'), 'FileViewer'),
  WebViewer: page(() => import('@/components/viewers/WebViewer'), 'WebViewer'),
  Success: page(() => import('@/components/viewers/Success'), 'Success'),
  FiltersPage: page(() => import('@/components/filters/FiltersPage'), 'FiltersPage'),
  SortPage: page(() => import('@/components/filters/SortPage'), 'SortPage'),
};
