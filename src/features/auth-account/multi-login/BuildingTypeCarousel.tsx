/*
 * Shows the building types as a row of round pictures with dots below, and reports which one the
 * person picks. It holds no choice of its own: `chosen` comes in as a prop, is turned into a
 * position for the carousel and the dots, and a swipe, a tap or a dot goes out through `onSelect`.
 * The picture moves for good once the parent passes the new `chosen` back.
 */
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Carousel } from '@/components/gallery/Carousel';
import { Pagination } from '@/components/gallery/Pagination';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_BLACK,
  COLOR_BASE_WHITE,
  COLOR_BLACK_300,
  RADIUS,
} from '@/components/theme/tokens';
import { TouchArea } from '@/components/TouchArea';
import { BuildingType } from '@/core/utils/constants';
import { getBuildingImageLink } from './getBuildingImageLink';
import { BUILDING_TYPES } from './useBuildingTypes';

type Props = {
  chosen: BuildingType;
  loggedIn: BuildingType[];
  onSelect: (type: BuildingType) => void;
};

/**
 * Upper bound for the width that an item's size is taken from. A window of 1024 counts as 430, so
 * an item is 430 / 2.8, about 154 wide; a window of 390 gives about 139. Both leave room for the
 * frame of 130.
 */
const PHONE_WIDTH = 430;

export function BuildingTypeCarousel({ chosen, loggedIn, onSelect }: Props) {
  // In a wider window the three stay together.
  const width = Math.min(useWindowDimensions().width, PHONE_WIDTH);
  const index = BUILDING_TYPES.indexOf(chosen);
  // Turns a position back into its type, which works because the carousel, the dots and `index`
  // share the order of `BUILDING_TYPES`. Unlike a tap on a picture, it doesn't compare with
  // `chosen`, so `onSelect` must bear being called with the type that is already chosen.
  const select = (position: number) => onSelect(BUILDING_TYPES[position]);

  // PLAY never carries the "Logged in" label, even if `loggedIn` lists it.
  return (
    <View style={styles.band}>
      <View style={styles.carousel}>
        <Carousel
          data={BUILDING_TYPES}
          index={index}
          onSnapToItem={select}
          itemWidth={width / 2.8}
          inactiveScale={0.6}
          renderItem={(type) => (
            <Item
              type={type}
              isLoggedIn={type !== BuildingType.PLAY && loggedIn.includes(type)}
              onPress={() => type !== chosen && onSelect(type)}
            />
          )}
        />
      </View>
      <View style={styles.dots}>
        <Pagination
          count={BUILDING_TYPES.length}
          index={index}
          color={COLOR_BASE_WHITE}
          inactiveColor={COLOR_BLACK_300}
          names={BUILDING_TYPES}
          onPress={select}
        />
      </View>
    </View>
  );
}

type ItemProps = { type: BuildingType; isLoggedIn: boolean; onPress: () => void };

/** A tap brings it to the middle, as the dots do. */
const Item = ({ type, isLoggedIn, onPress }: ItemProps) => (
  <TouchArea onPress={onPress} style={styles.item}>
    <View style={styles.frame}>
      <Image
        accessible={false}
        accessibilityIgnoresInvertColors
        source={getBuildingImageLink(type)}
        style={styles.picture}
      />
    </View>
    <View style={styles.text}>
      <Text style={styles.name}>{type}</Text>
      {isLoggedIn && (
        <Text size="body" style={styles.status}>
          Logged in
        </Text>
      )}
    </View>
  </TouchArea>
);

/** Behind it all, a building has lit windows. */
const SHADE = `${COLOR_BASE_BLACK}66`;

/**
 * The frame cuts the picture: of 258 by 172 it shows the middle 130 across and the upper 130 down,
 * so 64 go on each side and 42 at the bottom.
 */
const styles = StyleSheet.create({
  band: { paddingTop: 16, backgroundColor: `${COLOR_BASE_BLACK}59` },
  carousel: { height: 196 },
  item: { alignItems: 'center' },
  frame: { width: 130, height: 130, borderRadius: RADIUS.round, overflow: 'hidden' },
  // Its lower quarter names the type, as the text below does here.
  picture: { alignSelf: 'center', width: 258, height: 172 },
  text: {
    marginTop: 8,
    paddingHorizontal: 12,
    paddingVertical: 4,
    alignItems: 'center',
    borderRadius: RADIUS.medium,
    backgroundColor: SHADE,
  },
  name: { color: COLOR_BASE_WHITE, fontSize: 20, lineHeight: 24, fontWeight: 'bold' },
  dots: {
    alignSelf: 'center',
    marginVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 22,
    backgroundColor: SHADE,
  },
  status: { color: COLOR_BASE_WHITE },
});
