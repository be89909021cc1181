import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Avatar } from '@/components/Avatar';
import { Header } from '@/components/Header';
import { NotificationBell } from '@/components/NotificationBell';
import {
  COLOR_BASE_BLACK,
  COLOR_BASE_WHITE,
  COLOR_GREY_400,
  RADIUS,
} from '@/components/theme/tokens';
import { selectBuildingFeedFlags } from '@/core/building/state';
import { isOstrevin } from '@/core/config';
import { getAvatarLink } from '@/core/links/fileLinks';
import { selectProfileData } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { useHasPicture } from '@/features/home-building/home-page/HomepageProvider';
import { useScrollContext } from '@/features/home-building/home-page/scroll';
import { ChatShortcut } from '@/features/messaging-calls/ChatShortcut';

/** Lies over the top of the home page, and turns white as that is scrolled. */
export function HomeScreenHeader() {
  const { top } = useSafeAreaInsets();
  const whiteness = useScrollContext().useValue();
  const hasPicture = useHasPicture();
  const { chatAvailable } = useAppSelector(selectBuildingFeedFlags);
  const avatar = useAppSelector((state) => selectProfileData(state).avatar);

  const isLight = isOstrevin() && hasPicture && whiteness < 0.5;
  const shared = {
    iconColor: COLOR_BASE_BLACK,
    withCircleBackground: isOstrevin(),
  };

  return (
    <View style={{ paddingTop: top, backgroundColor: `rgba(255, 255, 255, ${whiteness})` }}>
      <View style={styles.row}>
        <Header
          iconName="menu"
          iconStyle={{ color: isLight ? COLOR_BASE_WHITE : COLOR_BASE_BLACK }}
        />
        <View style={styles.right}>
          {chatAvailable && <ChatShortcut {...shared} />}
          <NotificationBell {...shared} />
          {isOstrevin() && <Avatar uri={getAvatarLink(avatar)} style={styles.avatar} />}
        </View>
      </View>
      {!hasPicture && <View style={styles.divider} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 50,
  },
  right: { flexDirection: 'row', alignItems: 'center', paddingRight: isOstrevin() ? 10 : 0 },
  avatar: { width: 40, height: 40, borderRadius: RADIUS.round, borderWidth: 0 },
  divider: { height: 1, marginHorizontal: 10, backgroundColor: COLOR_GREY_400 },
});
