import { lazyComponent } from './lazyComponent';

/*
 * What features place most, by its name. It all comes at once, so whoever needs one piece imports its
 * file, and a browser doesn't wait for the rest.
 */
export { ActionPress } from './dialogs/ActionPress';
export { Avatar } from './Avatar';
export { AvatarCollection } from './AvatarCollection';
export { AvatarField } from './forms/AvatarField';
export { Badge } from './Badge';
export { BottomNotification } from './BottomNotification';
export { Branding } from './Branding';
export { Button } from './Button';
export { Calendar } from './calendar/Calendar';
export { Card } from './Card';
export { CheckBox } from './forms/CheckBox';
export { CheckItem } from './pickers/CheckItem';
export { CheckmarkNote } from './CheckmarkNote';
export { Circle } from './Circle';
export { CircleIcon } from './CircleIcon';
export { ConfirmationModal } from './dialogs/ConfirmationModal';
export { DateSelectionModal } from './dialogs/DateSelectionModal';
export { DialogCard } from './dialogs/DialogCard';
export { DropdownActions } from './DropdownActions';
export { Fab } from './Fab';
export { FileViewer } from './viewers/FileViewer';
export { FileViewerAuth } from './viewers/FileViewerAuth';
export { FilterChips } from './lists/FilterChips';
export { Header } from './Header';
export { Input } from './forms/Input';
export { Link } from './Link';
export { LinkedText } from './LinkedText';
export { ListEnd } from './lists/ListEnd';
export { ListItem } from './lists/ListItem';
export { LoadFailure } from './LoadFailure';
export { Loading } from './Loading';
export { LongList } from './lists/LongList';
export { Modal } from './dialogs/Modal';
export { MonthPicker } from './pickers/MonthPicker';
export { NotificationBell } from './NotificationBell';
export { PasswordChecker as PasswrodChecker } from './forms/PasswordChecker';
export { PasswordCheckersList as PasswrodCheckersList } from './forms/PasswordCheckersList';
export { RemovablePhoto } from './forms/RemovablePhoto';
export { ScrollView } from './ScrollView';
export { ScrollViewFooter } from './forms/ScrollViewFooter';
export { SearchField } from './lists/SearchField';
export { Selector } from './pickers/Selector';
export { SimpleConfirmationModal } from './dialogs/SimpleConfirmationModal';
export { Success } from './viewers/Success';
export { SwipeRow } from './lists/SwipeRow';
export { TimePicker } from './pickers/TimePicker';
export { WebViewer } from './viewers/WebViewer';

/* Components of a feature that others place too. The code of each loads when it is first drawn. */
const isPart = { isPart: true };

export const AddPostCard = lazyComponent(
  () => import('@/features/community-fitness').then((module) => module.AddPostCard),
  isPart,
);
export const AssignStaffToChatModal = lazyComponent(
  () =>
    import('@/features/messaging-calls/header/AssignStaffToChatModal').then(
      (module) => module.AssignStaffToChatModal,
    ),
  isPart,
);
export const ChatHeader = lazyComponent(
  () => import('@/features/messaging-calls/header/ChatHeader').then((module) => module.ChatHeader),
  isPart,
);
export const ChatShortcut = lazyComponent(
  () => import('@/features/messaging-calls/ChatShortcut').then((module) => module.ChatShortcut),
  isPart,
);
export const GuestCard = lazyComponent(
  () => import('@/features/guest-access').then((module) => module.GuestCard),
  isPart,
);
export const MaintenanceRequestCard = lazyComponent(
  () => import('@/features/maintenance-requests').then((module) => module.MaintenanceRequestCard),
  isPart,
);
export const PhoneNumberModal = lazyComponent(
  () =>
    import('@/features/auth-account/phone/PhoneNumberModal').then(
      (module) => module.PhoneNumberModal,
    ),
  isPart,
);
export const ResetPassword = lazyComponent(
  () => import('@/features/auth-account/ResetPassword').then((module) => module.ResetPassword),
  isPart,
);
export const ResetSuccess = lazyComponent(
  () => import('@/features/auth-account/ResetSuccess').then((module) => module.ResetSuccess),
  isPart,
);
export const RevisionRequestConfirmation = lazyComponent(
  () =>
    import('@/features/inspections-checklists/checklists/RevisionRequestConfirmation').then(
      (module) => module.RevisionRequestConfirmation,
    ),
  isPart,
);
export const SelectStaffModal = lazyComponent(
  () => import('@/features/work-orders').then((module) => module.SelectStaffModal),
  isPart,
);
export const SideMenu = lazyComponent(
  () => import('@/shell/menu/SideMenu').then((module) => module.SideMenu),
  isPart,
);
export const StaffMaintenanceRequestCard = lazyComponent(
  () => import('@/features/work-orders').then((module) => module.StaffMaintenanceRequestCard),
  isPart,
);
export const StaffMaintenanceRequestPreviewCard = lazyComponent(
  () =>
    import('@/features/work-orders').then((module) => module.StaffMaintenanceRequestPreviewCard),
  isPart,
);
export const ThreeDotsMenu = lazyComponent(
  () =>
    import('@/features/messaging-calls/header/ThreeDotsMenu').then(
      (module) => module.ThreeDotsMenu,
    ),
  isPart,
);
