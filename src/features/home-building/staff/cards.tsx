import { CalendarBlankIcon } from 'phosphor-react-native/src/icons/CalendarBlank';
import { ChatsCircleIcon } from 'phosphor-react-native/src/icons/ChatsCircle';
import { ListChecksIcon } from 'phosphor-react-native/src/icons/ListChecks';
import { PhoneCallIcon } from 'phosphor-react-native/src/icons/PhoneCall';
import { TicketIcon } from 'phosphor-react-native/src/icons/Ticket';
import { UserListIcon } from 'phosphor-react-native/src/icons/UserList';
import { WrenchIcon } from 'phosphor-react-native/src/icons/Wrench';
import { COLOR_BLACK_800 } from '@/components/theme/tokens';
import { SCREEN_NAMES, type ScreenName } from '@/core/navigation';
import { HomeCard } from './HomeCards';

type Marked = { emergencyTestID?: string | false };

const card = (label: string, Icon: typeof WrenchIcon, screen: ScreenName, testID: string) =>
  function Card({ emergencyTestID }: Marked) {
    const icon = <Icon size={40} color={COLOR_BLACK_800} />;
    return <HomeCard {...{ label, icon, screen, testID, emergencyTestID }} />;
  };

export const Maintenance = card(
  'Maintenance',
  WrenchIcon,
  SCREEN_NAMES.APP_MAINTENANCE,
  'maintenanceButton',
);
export const Inspections = card(
  'Inspections',
  ListChecksIcon,
  SCREEN_NAMES.APP_INTERNAL_INSPECTIONS,
  'inspectionsButton',
);
export const Conversations = card(
  'Conversations',
  ChatsCircleIcon,
  SCREEN_NAMES.APP_CHAT_ROOMS,
  'conversationsButton',
);
export const Calls = card('Calls', PhoneCallIcon, SCREEN_NAMES.APP_RECENT_CALLS, 'callsButton');
export const ResidentsList = card(
  'Residents list',
  UserListIcon,
  SCREEN_NAMES.APP_RESIDENTS_LIST,
  'residentsListButton',
);
export const DeliverySchedule = card(
  'Delivery Schedule',
  CalendarBlankIcon,
  SCREEN_NAMES.APP_DELIVERY_SCHEDULE,
  'deliveryScheduleButton',
);
export const ScanPass = card(
  'Scan Pass',
  TicketIcon,
  SCREEN_NAMES.APP_SCAN_PASS,
  'appScanPassButton',
);
