import { Image, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_BLACK,
  COLOR_BASE_WHITE,
  COLOR_BLACK_400,
  FONT,
} from '@/components/theme/tokens';
import { config, isOstrevin } from '@/core/config';
import { getBuildingFileLink, getCustomImage } from '@/core/links/fileLinks';
import { selectPopulatedBuilding, selectUserData } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { Picture } from '../Picture';

/** The bar over the page, and some room. */
const HEADER = 62;

type Props = {
  /** Lies under the greeting instead of nothing. */
  hasPicture: boolean;
  /** The picture's foot isn't darkened. */
  isFaded: boolean;
};

/** Greets the resident, over the building's picture where there is one. */
export function Welcome({ hasPicture, isFaded }: Props) {
  const { top } = useSafeAreaInsets();
  const firstName = useAppSelector(selectUserData)?.user?.firstName;
  const image = useAppSelector(selectPopulatedBuilding)?.image;
  const logo = getCustomImage(config.APP_NAME, 'LogoWhite');
  const color = hasPicture ? COLOR_BASE_WHITE : COLOR_BASE_BLACK;

  const greeting = (
    <View>
      <Text style={[styles.welcome, { color }]}>Welcome,</Text>
      <Text
        accessibilityRole="header"
        numberOfLines={2}
        style={[styles.name, { color }, hasPicture && isOstrevin() && styles.brandName]}
      >
        {firstName}
      </Text>
    </View>
  );

  if (!hasPicture)
    return <View style={[styles.plain, { paddingTop: top + HEADER }]}>{greeting}</View>;
  return (
    <View style={[styles.picture, isOstrevin() && styles.rounded]}>
      <Picture uri={getBuildingFileLink(image)} />
      <View style={[styles.layer, isOstrevin() ? styles.tinted : veil(!isFaded)]}>
        {logo && <Image source={logo} resizeMode="contain" style={styles.logo} />}
        {greeting}
      </View>
    </View>
  );
}

/** Light under the header's black icons, and dark under the white greeting where that is wanted. */
function veil(hasDarkFoot: boolean): ViewStyle {
  const head = `${COLOR_BASE_WHITE}CC, ${COLOR_BASE_WHITE}00 35%`;
  const foot = `transparent 35%, ${hasDarkFoot ? COLOR_BASE_BLACK : 'transparent'}`;
  return { backgroundImage: `linear-gradient(${head}, ${foot})` };
}

const styles = StyleSheet.create({
  plain: { paddingHorizontal: 10 },
  picture: { height: 240, overflow: 'hidden', backgroundColor: COLOR_BLACK_400 },
  rounded: { borderBottomLeftRadius: 16, borderBottomRightRadius: 16 },
  layer: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'flex-end',
    paddingVertical: 16,
    paddingHorizontal: 10,
  },
  tinted: {
    backgroundColor: `${COLOR_BASE_BLACK}50`,
    // By daylight the tint alone is too light for what is white on it: the menu icon and the greeting.
    backgroundImage: `linear-gradient(${COLOR_BASE_BLACK}80, ${COLOR_BASE_BLACK}00 35%, ${COLOR_BASE_BLACK}00 45%, ${COLOR_BASE_BLACK}80)`,
  },
  logo: { alignSelf: 'flex-end', width: 150, height: 39 },
  welcome: { fontSize: 18, lineHeight: 24 },
  name: { fontSize: 32, lineHeight: 40, fontWeight: 'bold' },
  brandName: { fontFamily: FONT.handwriting, fontSize: 44, lineHeight: 50, fontWeight: undefined },
});
