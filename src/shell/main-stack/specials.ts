import { StackActions } from '@react-navigation/native';
import { COLOR_BASE_WHITE, COLOR_BLACK_800, COLOR_GREY_100, FONT } from '@/components/theme/tokens';
import { config, isOstrevin } from '@/core/config';
import { NavigationService, SCREEN_NAMES, type ScreenName } from '@/core/navigation';
import { isTeam } from '@/core/session/roles';
import { screens } from '../screens';
import { chatAndBell } from './headers/ChatAndBell';
import { ChatRoomHeader, chatRoomPhone } from './headers/ChatRoomHeader';
import { HomeScreenHeader } from './headers/HomeScreenHeader';
import { CalendarHeader, ChecklistHeader } from './headers/lazyHeaders';
import type { HeaderPartProps, Special } from './screenLine';
import type { Viewer } from './viewer';

/* What several screens have in common, and what would be too long for a line of the table. */

// Titles and icons

export const groupsTitle = (_: object, { hasClubs }: Viewer) => (hasClubs ? 'Clubs' : 'Groups');
export const eventTitle = ({ eventType }: { eventType?: string }) =>
  eventType === 'Reminder' ? 'Reminder' : 'Event Details';
export const vehicleProfileTitle = ({ mode = '' }: { mode?: string }) =>
  `${mode} Vehicle Profile`.trim();
export const truncateTitle = (text: string | null | undefined, maxLength: number) =>
  text && text.length > maxLength ? `${text.slice(0, maxLength)}...` : (text ?? '');

export const menuForStaff = (_: object, { role }: Viewer) => (role === 'Staff' ? 'menu' : 'back');
export const keylessIcon = () => (config.VISITORS_APP_SALTO_SPACE ? 'none' : 'menu');

// Looks

export const nothingRight = { right: null };
export const noHeader = { options: { headerShown: false } };
export const bareLightPage = {
  options: { headerShown: false, statusBarStyle: 'dark' },
} satisfies Special;
export const noSwipeBack = { options: { gestureEnabled: false } };
export const whiteScreen = { options: { contentStyle: { backgroundColor: COLOR_BASE_WHITE } } };
/** The caller says what the way back does. */
export const returnsAsAsked = {
  ...whiteScreen,
  header: ({ onReturn }: { onReturn?: () => void }) => ({ onReturn }),
};
export const transparentHeader = {
  options: {
    headerTransparent: true,
    headerShadowVisible: false,
    headerStyle: { backgroundColor: 'transparent' },
  },
};

const black = { color: COLOR_BLACK_800 };
const whiteHeader = {
  headerStyle: { backgroundColor: COLOR_BASE_WHITE },
  statusBarStyle: 'dark',
} satisfies Special['options'];
export const blackOnWhite = {
  ...nothingRight,
  header: { titleStyle: black, iconStyle: black },
  options: whiteHeader,
};

/** The navigation kit's own arrow and title. */
export const kitHeader = { options: { headerTintColor: COLOR_BASE_WHITE } };
export const whiteKitHeader = {
  ...nothingRight,
  options: { ...whiteHeader, headerTintColor: COLOR_BLACK_800 },
};
/** Phones place their title themselves and leave the height of its line out. */
const callingTitle = {
  fontFamily: isOstrevin() ? FONT.handwriting : FONT.medium,
  fontSize: 24,
  lineHeight: 29,
  color: COLOR_BASE_WHITE,
};
const noWayBack = { headerBackVisible: false, headerLeft: () => null };
export const callingHeader: Special = {
  options: {
    ...noWayBack,
    headerTitleAlign: 'center',
    headerTitleStyle: callingTitle,
    headerShadowVisible: false,
  },
};

/** Lies over the screen below, which stays visible. */
export const dialog = {
  options: {
    ...transparentHeader.options,
    presentation: 'transparentModal',
    animation: 'slide_from_bottom',
    ...noWayBack,
  },
} satisfies Special;
export const bareDialog = { ...nothingRight, ...dialog };
/** The swipe that closes it may begin anywhere down to 600 points below its top edge. */
export const swipedDialog = {
  options: { ...dialog.options, gestureResponseDistance: { bottom: 600 } },
};

// Ways back

type Navigation = HeaderPartProps['navigation'];

/** The screen gets this one's parameters. */
export const leadsTo = (onPressTarget: ScreenName) => ({ header: { onPressTarget } });
const leadsBareTo = (name: ScreenName) => ({
  header: () => ({
    onReturn: () => NavigationService.returnTo(name),
  }),
});
export const backToServices = { ...leadsTo(SCREEN_NAMES.APP_SERVICES), ...noSwipeBack };
export const inspectionEnd = leadsBareTo(SCREEN_NAMES.APP_INTERNAL_INSPECTIONS);

type Redirect = { redirectLink?: ScreenName; redirectParams?: Record<string, unknown> };
export const leadsWhereAsked = {
  header: ({ redirectLink, redirectParams }: Redirect) => ({
    onPressTarget: redirectLink,
    redirectParams,
  }),
};

// Single screens

export const homePage = {
  whole: HomeScreenHeader,
  options: {
    headerTransparent: true,
    contentStyle: { backgroundColor: COLOR_GREY_100 },
    statusBarStyle: 'dark',
  },
} satisfies Special;
export const calendar = { left: CalendarHeader, right: chatAndBell };
export const chatRoom = { left: ChatRoomHeader, right: chatRoomPhone };

/** Where it isn't open, it takes the place of the screen. */
const returnsTo = (navigation: Navigation, name: ScreenName, params?: object) => ({
  onReturn: () => navigation.dispatch(StackActions.popTo(name, params)),
});
export const checklist = { left: ChecklistHeader };
export const checklistEnd = { ...checklist, ...leadsBareTo(SCREEN_NAMES.APP_CHECKLISTS) };
export const checklistRooms = {
  ...checklist,
  header: (_: object, navigation: Navigation) => returnsTo(navigation, SCREEN_NAMES.APP_CHECKLISTS),
};
type Signing = { revisionMode?: boolean; checklistId?: number };
export const checklistSignature = {
  ...checklist,
  header: ({ revisionMode, checklistId }: Signing, navigation: Navigation) =>
    revisionMode
      ? returnsTo(navigation, SCREEN_NAMES.APP_CHECKLIST_INSPECTION, { revisionMode, checklistId })
      : {},
};

const hasMarketplaceAlone = ({ hasMarketplace, hasSocialFeed }: Viewer) =>
  hasMarketplace && !hasSocialFeed;
export const marketplaceFeed = { isThere: hasMarketplaceAlone };
/** With both feeds, the marketplace is a tab in here. */
export const socialFeed = {
  isThere: (viewer: Viewer) => !hasMarketplaceAlone(viewer),
  screenFor: ({ hasMarketplace, hasSocialFeed }: Viewer) =>
    hasMarketplace && hasSocialFeed ? screens.FeedTabNavigator : screens.Feed,
};

export const maintenance = {
  right: chatAndBell,
  screenFor: ({ role }: Viewer) =>
    isTeam(role) ? screens.MaintenanceTabNavigator : screens.Maintenance,
};

export const multiLogin = {
  isThere: () => config.CUSTOM_LOGIN_FUNCTIONALITY,
  options: { ...noHeader.options, ...noSwipeBack.options },
};
