import { NavigationService, nextStep, SCREEN_NAMES, type ScreenName } from '@/core/navigation';
import { hasUnsaved } from '@/core/navigation/unsaved';
import { outdated } from '@/core/requests/answers';
import { followUp } from '@/core/requests/followUp';
import type { RecordName } from '@/core/requests/records';
import { readRole } from '@/core/session/sessionKeys';
import { watchSession, type AppDispatch } from '@/core/store';
import { fetchGuests } from '@/features/guest-access/state/guests';
import { getSurveyData } from '@/features/home-building/state/survey';
import type { PushMessage } from '@/platform/push';

/** Opens a screen above the one that the person is at. */
export type Navigate = typeof NavigationService.push;
type Tools = { navigate: Navigate; dispatch: AppDispatch };
type Tap = Tools & { data: Record<string, string>; messageId?: string };

type Route = [keys: string[], records: RecordName[], open: (tap: Tap) => unknown];

/** What a notice tells of, and what a tap on it opens: the first line with a key that it carries. */
const ROUTES: Route[] = [
  [['conversationSid'], [], openChat],
  [['groupId'], ['groups', 'home-page'], openGroupPost],
  [['surveyId'], [], showSurvey],
  [['checklistId'], ['checklists'], screen(SCREEN_NAMES.APP_CHECKLISTS)],
  [['isVehicle', 'isValet'], ['vehicles'], screen(SCREEN_NAMES.APP_VALET_REQUESTS)],
  [['maintenanceId'], ['maintenance'], openMaintenance],
  [['packageId'], ['packages'], openPackage],
  [['licensePlate'], ['vehicles'], openParkedGuest],
  [['isPackages'], ['packages'], screen(SCREEN_NAMES.APP_PACKAGES_PENDING)],
  [['eventId'], ['events'], screen(SCREEN_NAMES.APP_CALENDAR)],
];
const openNotices = screen(SCREEN_NAMES.APP_PORTAL);
// The home page shows the newest ones, too.
const ANNOUNCEMENT: Route = [[], ['announcements', 'home-page'], openNotices];

const routeOf = (data: Record<string, string> = {}) =>
  ROUTES.find(([keys]) => keys.some((key) => data[key])) ?? ANNOUNCEMENT;

/** Loads anew what the notice tells of, wherever it shows. */
export function refreshRecords(data: PushMessage['data']) {
  const [, records] = routeOf(data);
  records.forEach(outdated);
}

/** Opens what a pushed message or a local notice is about. */
export async function messageHandler(message: PushMessage | null | undefined, tools: Tools) {
  if (!message) return;
  const data = message.data ?? {};
  const [, , open] = routeOf(data);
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
  // Where one chat after the other calls, they would pile up all day. What is written there stays.
  if (NavigationService.topScreen() === SCREEN_NAMES.APP_CHAT_ROOM) {
    return NavigationService.replace(SCREEN_NAMES.APP_CHAT_ROOM, conversation);
  }
  if (!NavigationService.isOpen(SCREEN_NAMES.APP_CHAT_ROOMS)) {
    navigate(SCREEN_NAMES.APP_CHAT_ROOMS);
    await nextStep();
  }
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
  const vehicle = { vehicleLicensePlate: data.licensePlate, isParkingMode: true };
  // One's own car comes without a guest.
  if (!Number(data.guestId)) return navigate(SCREEN_NAMES.APP_VALET_VEHICLE_PROFILE, vehicle);
  const isSameSession = watchSession();
  const guests = await dispatch(fetchGuests());
  if (!isSameSession()) return;
  // Whoever was writing something when they tapped comes back to it: the way home would drop it.
  const isWriting = hasUnsaved();
  const leaveGuest = (screens: number) => {
    if (!isWriting) return NavigationService.returnTo(SCREEN_NAMES.HOME_PAGE);
    for (let left = screens; left > 0; left -= 1) NavigationService.goBack();
  };
  const guestData = guests.find(({ id }) => id === Number(data.guestId));
  navigate(SCREEN_NAMES.APP_VALET_VEHICLE_PROFILE, {
    ...vehicle,
    onReturn: guestData
      ? () =>
          navigate(SCREEN_NAMES.APP_PARKING_GUEST_INFO, {
            guestData,
            onReturn: () => leaveGuest(2),
          })
      : () => leaveGuest(1),
  });
}
