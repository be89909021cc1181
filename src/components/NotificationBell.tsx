import { StyleSheet, View } from 'react-native';
import { isOstrevin } from '@/core/config';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { useAppSelector } from '@/core/store';
import { selectUnreadNotifications } from '@/features/home-building/state/portal';
import { ImageIcon } from './icons/ImageIcon';
import { Bell } from './icons/pictures/Bell';
import { sideMenuStyles } from './sideMenuStyles';
import { COLOR_BASE_WHITE, COLOR_TRANSPARENT } from './theme/tokens';
import { Touchable } from './Touchable';

type Props = {
  iconColor?: string;
  withCircleBackground?: boolean;
};

/** Opens the announcements from a screen's header. A dot tells that there are unread ones. */
export function NotificationBell({
  iconColor = COLOR_BASE_WHITE,
  withCircleBackground = false,
}: Props) {
  const hasUnread = Boolean(useAppSelector(selectUnreadNotifications)?.length);
  return (
    <Touchable
      testID="notificationBell"
      accessibilityLabel={hasUnread ? 'Announcements, unread ones' : 'Announcements'}
      hitSlop={10}
      onPress={() => NavigationService.returnTo(SCREEN_NAMES.APP_PORTAL)}
      style={[
        sideMenuStyles.iconButton,
        sideMenuStyles.iconCircle,
        !withCircleBackground && styles.plain,
      ]}
    >
      {isOstrevin() ? (
        <ImageIcon name="AnnouncementsWhite" size={30} withCircleBackground />
      ) : (
        <Bell stroke={iconColor} />
      )}
      {hasUnread && (
        <View testID="notificationDot" style={[sideMenuStyles.notificationDot, styles.dot]} />
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  plain: { backgroundColor: COLOR_TRANSPARENT },
  dot: { top: -2, zIndex: 1 },
});
