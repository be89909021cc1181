import { WarningIcon } from 'phosphor-react-native/src/icons/Warning';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Avatar } from '@/components/Avatar';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_BLACK,
  COLOR_BASE_WHITE,
  COLOR_BLACK_800,
  COLOR_GREY_800,
  COLOR_ORANGE_500,
  RADIUS,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { useHasLargeText } from '@/components/useHasLargeText';
import { getAvatarLink, getBuildingFileLink } from '@/core/links/fileLinks';
import { NavigationService, SCREEN_NAMES, type ScreenName } from '@/core/navigation';
import { selectPopulatedBuilding, selectUserData } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { nameOf } from '@/core/utils/text';
import { Picture } from '../Picture';

/** The home page of a staff role: the building, a welcome, and rows of large cards. */
export function StaffHome({ children }: { children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  const image = useAppSelector(selectPopulatedBuilding)?.image;
  const account = useAppSelector(selectUserData)?.user;
  // Leaves room for all cards, also on a small phone.
  const { height } = useWindowDimensions();
  const share = useHasLargeText() ? 0.38 : 0.26;
  return (
    <View testID="staffHome" style={styles.page}>
      <View testID="buildingImage" style={[styles.band, { height: height * share }]}>
        <Picture uri={getBuildingFileLink(image)} />
        <View testID="welcomeText" style={[styles.welcome, veil]}>
          <Text size="heading" style={styles.light}>
            Welcome,
          </Text>
          <Text
            accessibilityRole="header"
            // Over a low picture a second line would push the welcome under the menu icon.
            numberOfLines={height < 640 ? 1 : 2}
            style={[styles.light, styles.name]}
          >
            {nameOf(account)}
          </Text>
        </View>
      </View>
      <ScrollView contentContainerStyle={[styles.cards, { paddingBottom: bottom + 16 }]}>
        {children}
      </ScrollView>
    </View>
  );
}

/** Cards side by side, in equal shares. */
export const CardRow = ({ children }: { children: ReactNode }) => (
  <View style={styles.row}>{children}</View>
);

type CardProps = {
  label: string;
  icon: ReactNode;
  screen: ScreenName;
  testID: string;
  /** Marks the icon: something urgent waits behind the card. */
  emergencyTestID?: string | false;
  /** How much waits behind the card. */
  count?: number;
};

export function HomeCard({ label, icon, screen, testID, emergencyTestID, count = 0 }: CardProps) {
  // Its two lines also fit where a phone lies on its side.
  const minHeight = Math.max(useWindowDimensions().height / 5, 104);
  const hasLargeText = useHasLargeText();
  return (
    <Touchable
      testID={testID}
      // A number is read with the label as it stands.
      accessibilityLabel={emergencyTestID ? `${label}, emergency` : count > 0 ? undefined : label}
      onPress={() => NavigationService.navigate(screen)}
      style={[styles.card, { minHeight }, hasLargeText && styles.whole]}
    >
      <View style={styles.icon}>
        {icon}
        {emergencyTestID && (
          <View testID={emergencyTestID} style={styles.emergency}>
            <WarningIcon size={12} weight="fill" color={COLOR_BASE_WHITE} />
          </View>
        )}
      </View>
      <Text style={styles.label}>{label}</Text>
      {count > 0 && (
        <View style={styles.count}>
          <Text style={styles.number}>{count}</Text>
        </View>
      )}
    </Touchable>
  );
}

export function ProfileCard() {
  const avatar = useAppSelector(selectUserData)?.user?.avatar;
  return (
    <HomeCard
      label="Profile"
      icon={<Avatar uri={getAvatarLink(avatar || 'avatar.png')} style={styles.avatar} />}
      screen={SCREEN_NAMES.APP_PROFILE}
      testID="profileButton"
    />
  );
}

const veil: ViewStyle = {
  backgroundImage: `linear-gradient(${COLOR_BASE_BLACK}40, ${COLOR_BASE_BLACK})`,
};

const styles = StyleSheet.create({
  page: { flex: 1 },
  band: { backgroundColor: COLOR_GREY_800 },
  welcome: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', padding: 16 },
  light: { color: COLOR_BASE_WHITE },
  name: { fontSize: 28, lineHeight: 34, fontWeight: 'bold' },
  cards: { gap: 12, padding: 16 },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  card: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 8,
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_BASE_WHITE,
    boxShadow: '0 1px 6px rgba(0, 0, 0, 0.15)',
  },
  whole: { flexBasis: '100%' },
  icon: { minHeight: 48, justifyContent: 'center' },
  label: { textAlign: 'center', fontWeight: '500', color: COLOR_BLACK_800 },
  avatar: { width: 48, height: 48, borderRadius: RADIUS.round, borderWidth: 0 },
  emergency: {
    position: 'absolute',
    top: -2,
    right: -10,
    width: 20,
    height: 20,
    borderRadius: RADIUS.round,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLOR_ORANGE_500,
  },
  count: {
    position: 'absolute',
    top: 8,
    right: 8,
    minWidth: 24,
    minHeight: 24,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 6,
    borderRadius: RADIUS.round,
    backgroundColor: COLOR_ORANGE_500,
  },
  number: { fontSize: 13, fontWeight: '600', color: COLOR_BASE_WHITE },
});
