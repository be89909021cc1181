import { showMessage } from '@/core/flashMessage';
import { calendar, type CalendarAnswer, type CalendarEntry } from '@/platform/calendar';

type Callbacks = {
  /** The dialog has closed, however it ended. */
  onClose?: () => void;
  /** The entry was saved, and the phone says so. */
  onSuccess?: () => void;
  onPermissionDenied?: () => void;
};

const warn = (message: string) => showMessage({ type: 'warning', message });
const isMissingPermission = (failure: unknown) =>
  failure === 'permissionNotGranted' ||
  (failure instanceof Error && failure.message === 'permissionNotGranted');

const CANNOT_ADD = 'Cannot add event to calendar.';
const NOT_GRANTED = 'Calendar permission not granted.';

/** Opens the phone's dialog for a new entry, once the person has allowed the app to. */
export async function addEventToCalendarWithPermissions(
  entry: CalendarEntry,
  openDialog: (entry: CalendarEntry) => Promise<CalendarAnswer>,
  { onClose, onSuccess, onPermissionDenied }: Callbacks = {},
) {
  if (!calendar.isAvailable()) {
    warn('Calendar permissions are not available on this platform.');
    return onPermissionDenied?.();
  }
  try {
    const isGranted = (await calendar.permission.get()) || (await calendar.permission.request());
    if (!isGranted) {
      warn(NOT_GRANTED);
      return onPermissionDenied?.();
    }
  } catch {
    // Without a word the button would seem dead.
    warn(CANNOT_ADD);
    return onClose?.();
  }

  try {
    const { action } = await openDialog(entry);
    if (action === 'SAVED') onSuccess?.();
  } catch (failure) {
    if (isMissingPermission(failure)) onPermissionDenied?.();
    warn(isMissingPermission(failure) ? NOT_GRANTED : CANNOT_ADD);
  }
  onClose?.();
}
