import type { ComponentType } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { OpenLock } from '@/components/icons/controls/OpenLock';
import { Cog } from '@/components/icons/pictures/Cog';
import { CommunityCalendar } from '@/components/icons/pictures/CommunityCalendar';
import { OutgoingCall } from '@/components/icons/pictures/OutgoingCall';
import { Package } from '@/components/icons/pictures/Package';
import { SentLetter } from '@/components/icons/pictures/SentLetter';
import { Wallet } from '@/components/icons/pictures/Wallet';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, COLOR_GREY_400, COLOR_PRIMARY, RADIUS } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { useHasLargeText } from '@/components/useHasLargeText';
import type { BuildingRecord } from '@/core/building/records';
import { selectBuildingFeedFlags } from '@/core/building/state';
import { config, isOstrevin } from '@/core/config';
import { openContact } from '@/core/links/openContact';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { selectPopulatedBuilding } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import type { ShortcutItem } from '../../records';

const { navigate } = NavigationService;
const openPage = (name: string, link: string) =>
  navigate(SCREEN_NAMES.APP_WEB_VIEWER, { name, link });

type Building = Partial<BuildingRecord>;
type Shortcut = { title: string; Icon?: ComponentType; open: (building: Building) => unknown };

const rentTitle = ({ isHoa }: Building) => (isHoa ? 'Pay HOA Dues' : 'Pay Rent');

const SHORTCUTS = {
  payRent: {
    title: 'Pay Rent',
    Icon: Wallet,
    open: (building) =>
      building.payRentLink
        ? openPage(rentTitle(building), building.payRentLink)
        : navigate(SCREEN_NAMES.PAYMENTS),
  },
  maintenanceRequests: {
    title: 'Requests',
    Icon: Cog,
    open: ({ maintenanceRequestLink: link }) =>
      link ? openPage('Maintenance Request', link) : navigate(SCREEN_NAMES.APP_MAINTENANCE),
  },
  bookings: {
    title: 'Reservations',
    Icon: CommunityCalendar,
    open: () => navigate(SCREEN_NAMES.APP_RESERVATIONS, { screen: SCREEN_NAMES.APP_MY_BOOKINGS }),
  },
  unlockDoor: {
    title: 'Unlock Door',
    Icon: OpenLock,
    open: () => navigate(SCREEN_NAMES.APP_KEYLESS_ACCESS),
  },
  packages: {
    title: 'Packages',
    Icon: Package,
    open: () => navigate(SCREEN_NAMES.APP_PACKAGES_PENDING),
  },
  callUs: {
    title: 'Call Us',
    Icon: OutgoingCall,
    open: ({ phone }) => openContact('tel', phone),
  },
  emailUs: {
    title: 'Mail Us',
    Icon: SentLetter,
    open: ({ email }) => openContact('mailto', email),
  },
  visitors: { title: 'Visitors', open: () => navigate(SCREEN_NAMES.APP_GUESTS) },
} satisfies Record<string, Shortcut>;

type ShortcutKey = keyof typeof SHORTCUTS;

/** Whether a building has what the buttons of a brand lead to. */
const isOffered = (building: Building): Partial<Record<ShortcutKey, unknown>> => ({
  payRent: building.payRentLink || building.rentAvailable,
  maintenanceRequests: building.maintenanceRequestLink || building.maintenanceRequestAvailable,
  bookings: building.amenityReservations,
  visitors: building.guestAccess,
});

type ShortcutsBrand = {
  customTitles: Partial<Record<ShortcutKey, string>>;
  /** What shows where the building has it, whatever the server says. Without it the server decides. */
  shortcutsOrder: ShortcutKey[];
  hiddenIcons: boolean;
};

const SHORTCUTS_BRAND_CONFIG: Record<string, ShortcutsBrand> = {
  default: { customTitles: {}, shortcutsOrder: [], hiddenIcons: false },
  Ostrevin: {
    customTitles: { payRent: 'Rent', maintenanceRequests: 'Maintenance' },
    shortcutsOrder: ['payRent', 'maintenanceRequests', 'bookings', 'visitors'],
    hiddenIcons: true,
  },
};

const isShown = (type: string): type is ShortcutKey =>
  type !== 'visitors' && Object.hasOwn(SHORTCUTS, type);

const chosenByServer = (data: ShortcutItem[]) =>
  [...data]
    .sort((one, other) => one.position - other.position)
    .map(({ type }) => type)
    .filter(isShown);

/** Buttons that lead straight to what residents need most. */
export function Shortcuts({ data }: { data: ShortcutItem[] }) {
  const building: Building = useAppSelector(selectPopulatedBuilding) ?? {};
  const { allFeedFlags: loaded } = useAppSelector(selectBuildingFeedFlags);
  const brand = SHORTCUTS_BRAND_CONFIG[config.APP_NAME] ?? SHORTCUTS_BRAND_CONFIG.default;
  const { customTitles, shortcutsOrder, hiddenIcons } = brand;
  const hasLargeText = useHasLargeText();
  const isNarrow = useWindowDimensions().width < 360;
  // As long as the building isn't loaded, nothing is left out.
  const offered = loaded && isOffered({ ...building, ...loaded });
  const shown =
    shortcutsOrder.length > 0
      ? shortcutsOrder.filter((key) => !offered || offered[key])
      : chosenByServer(data);

  return (
    <View style={[styles.row, shown.length > 4 && styles.rows]}>
      {shown.map((key) => {
        const { title, Icon, open }: Shortcut = SHORTCUTS[key];
        const standardTitle = key === 'payRent' ? rentTitle(building) : title;
        return (
          <View key={key} style={[styles.place, hasLargeText && styles.half]}>
            <Touchable
              onPress={() => open(building)}
              style={[
                styles.button,
                hasLargeText && styles.wide,
                isOstrevin() && styles.brandButton,
              ]}
            >
              {Icon && !hiddenIcons && <Icon />}
              <Text
                numberOfLines={2}
                style={[styles.title, isNarrow && styles.narrow, isOstrevin() && styles.brandTitle]}
              >
                {customTitles[key] ?? standardTitle}
              </Text>
            </Touchable>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-around',
    rowGap: 8,
    paddingHorizontal: 8,
  },
  // Four fit beside each other on every phone; further ones stand below these.
  rows: { justifyContent: 'flex-start' },
  place: { width: '25%', alignItems: 'center', paddingHorizontal: 2 },
  button: {
    width: '100%',
    maxWidth: 80,
    minHeight: 80,
    gap: 6,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: COLOR_GREY_400,
    borderRadius: RADIUS.small,
  },
  half: { width: '50%' },
  wide: { maxWidth: '100%' },
  brandButton: { borderRadius: 6, backgroundColor: COLOR_PRIMARY, borderColor: COLOR_PRIMARY },
  // The longest word has some room at its sides.
  title: { fontSize: 11, lineHeight: 14, textAlign: 'center' },
  narrow: { fontSize: 10 },
  brandTitle: { color: COLOR_BASE_WHITE },
});
