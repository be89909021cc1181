import { lazyComponent } from './lazyComponent';

/*
 * Every common component by its name. What the first screen needs is imported from its own file
 * instead, so that a browser doesn't wait for the rest.
 */
export { ActionPress } from './ActionPress';
export { Avatar } from './Avatar';
export { AvatarCollection } from './AvatarCollection';
export { AvatarField } from './AvatarField';
export { Badge } from './Badge';
export { BottomNotification } from './BottomNotification';
export { Branding } from './Branding';
export { Button } from './Button';
export { Calendar } from './calendar/Calendar';
export { Card } from './Card';
export { CheckBox } from './CheckBox';
export { CheckItem } from './pickers/CheckItem';
export { CheckmarkNote } from './CheckmarkNote';
export { Circle } from './Circle';
export { CircleIcon } from './CircleIcon';
export { ConfirmationModal } from './ConfirmationModal';
export { DateSelectionModal } from './DateSelectionModal';
export { DialogCard } from './DialogCard';
export { DropdownActions } from './DropdownActions';
export { Fab } from './Fab';
export { FileViewer } from './viewers/FileViewer';
export { FileViewerAuth } from './viewers/FileViewerAuth';
export { FilterChips } from './FilterChips';
export { Header } from './Header';
export { Input } from './Input';
export { Link } from './Link';
export { LinkedText } from './LinkedText';
export { ListEnd } from './ListEnd';
export { ListItem } from './ListItem';
export { LoadFailure } from './LoadFailure';
export { Loading } from './Loading';
export { LongList } from './LongList';
export { Modal } from './Modal';
export { MonthPicker } from './pickers/MonthPicker';
export { NotificationBell } from './NotificationBell';
export { PasswordChecker as PasswrodChecker } from './PasswordChecker';
export { PasswordCheckersList as PasswrodCheckersList } from './PasswordCheckersList';
export { RemovablePhoto } from './RemovablePhoto';
export { ScrollView } from './ScrollView';
export { ScrollViewFooter } from './ScrollViewFooter';
export { SearchField } from './SearchField';
export { Selector } from './pickers/Selector';
export { SimpleConfirmationModal } from './SimpleConfirmationModal';
export { Success } from './viewers/Success';
export { SwipeRow } from './SwipeRow';
export { TimePicker } from './pickers/TimePicker';
export { WebViewer } from './viewers/WebViewer';

/* Components of a feature that others place too. The code of each loads when it is first drawn. */
const isPart = { isPart: true };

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
