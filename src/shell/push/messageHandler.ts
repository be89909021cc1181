import { NavigationService, nextStep, SCREEN_NAMES, type ScreenName } from '@/core/navigation';
import { outdated } from '@/core/requests/answers';
import { followUp } from '@/core/requests/followUp';
import { readRole } from '@/core/session/sessionKeys';
import { watchSession, type AppDispatch } from '@/core/store';
import { fetchGuests } from '@/features/guest-access/state/guests';
import { getSurveyData } from '@/features/home-building/state/survey';
import type { PushMessage } from '@/platform/push';

/** Opens a screen above the one that the person is at. */
export type Navigate = typeof NavigationService.push;
type Tools = { navigate: Navigate; dispatch: AppDispatch };
type Tap = Tools & { data: Record<string, string>; messageId?: string };

/** What a tap on a notice opens: the first line with a key that the message carries decides. */
const ROUTES: [keys: string[], open: (tap: Tap) => unknown][] = [
  [['conversationSid'], openChat],
  [['groupId'], openGroupPost],
  [['surveyId'], showSurvey],
  [['checklistId'], screen(SCREEN_NAMES.APP_CHECKLISTS)],
  [['isVehicle', 'isValet'], screen(SCREEN_NAMES.APP_VALET_REQUESTS)],
  [['maintenanceId'], openMaintenance],
  [['packageId'], openPackage],
  [['licensePlate'], openParkedGuest],
  [['isPackages'], screen(SCREEN_NAMES.APP_PACKAGES_PENDING)],
  [['eventId'], screen(SCREEN_NAMES.APP_CALENDAR)],
];

/** What a notice tells of. It loads anew when the notice comes, wherever it shows. */
const RECORDS = {
  packageId: 'packages',
  isPackages: 'packages',
  maintenanceId: 'maintenance',
  groupId: 'groups',
  checklistId: 'checklists',
  eventId: 'events',
  isVehicle: 'vehicles',
  isValet: 'vehicles',
  licensePlate: 'vehicles',
} as const;

export const refreshRecords = (data: PushMessage['data'] = {}) =>
  Object.entries(RECORDS).forEach(([key, records]) => data[key] && outdated(records));

const openNotices = screen(SCREEN_NAMES.APP_PORTAL);

/** Opens what a pushed message or a local notice is about. */
export async function messageHandler(message: PushMessage | null | undefined, tools: Tools) {
  if (!message) return;
  const data = message.data ?? {};
  const [, open] = ROUTES.find(([keys]) => keys.some((key) => data[key])) ?? [[], openNotices];
  await followUp('A notice could not be opened', () =>
    open({ ...tools, data, messageId: message.messageId ?? data.messageId }),
  );
}

function screen(name: ScreenName) {
  return ({ navigate }: Tap) => navigate(name);
}

async function openChat({ data, navigate }: Tap) {
  const conversation = { conversationUniqueName: data.conversationSid };
  if (NavigationService.isOnTop(SCREEN_NAMES.APP_CHAT_ROOM, conversation)) return;
  navigate(SCREEN_NAMES.APP_CHAT_ROOMS);
  await nextStep();
  navigate(SCREEN_NAMES.APP_CHAT_ROOM, conversation);
}

function openGroupPost(tap: Tap) {
  const groupId = Number(tap.data.groupId);
  const id = Number(tap.data.postId);
  if (!groupId || !id) return openNotices(tap);
  tap.navigate(SCREEN_NAMES.APP_GROUP_POST_VIEW, {
    post: { groupId, id },
    notificationId: tap.messageId,
  });
}

/** The app shows the survey as soon as it is in the store. */
function showSurvey(tap: Tap) {
  const id = Number(tap.data.surveyId);
  return id ? tap.dispatch(getSurveyData(id)) : openNotices(tap);
}

async function openMaintenance({ data: { maintenanceId }, navigate }: Tap) {
  if ((await readRole()) === 'Staff') {
    navigate(SCREEN_NAMES.APP_STAFF_REQUEST_MAINTENANCE, { maintenanceId });
  } else {
    navigate(SCREEN_NAMES.APP_REQUEST_MAINTENANCE, { viewMode: 'default', maintenanceId });
  }
}

function openPackage({ data: { packageId }, navigate }: Tap) {
  navigate(SCREEN_NAMES.APP_PREVIEW_PACKAGE, { packageId });
}

/** From the vehicle the way back leads to the guest who came with it, and from there home. */
async function openParkedGuest({ data, navigate, dispatch }: Tap) {
  const isSameSession = watchSession();
  const guests = await dispatch(fetchGuests());
  if (!isSameSession()) return;
  const guestData = guests.find(({ id }) => id === Number(data.guestId));
  const goHome = () => NavigationService.navigate(SCREEN_NAMES.HOME_PAGE);
  navigate(SCREEN_NAMES.APP_VALET_VEHICLE_PROFILE, {
    vehicleLicensePlate: data.licensePlate,
    isParkingMode: true,
    onReturn: guestData
      ? () => navigate(SCREEN_NAMES.APP_PARKING_GUEST_INFO, { guestData, onReturn: goHome })
      : goHome,
  });
}
