import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Carousel } from '@/components/gallery/Carousel';
import { Pagination } from '@/components/gallery/Pagination';
import { Text } from '@/components/Text';
import { COLOR_BASE_BLACK, COLOR_BASE_WHITE, COLOR_BLACK_300 } from '@/components/theme/tokens';
import { BuildingType } from '@/core/utils/constants';
import { getBuildingImageLink } from './getBuildingImageLink';
import { BUILDING_TYPES } from './useBuildingTypes';

type Props = {
  chosen: BuildingType;
  loggedIn: BuildingType[];
  onSelect: (type: BuildingType) => void;
};

const PHONE_WIDTH = 430;

export function BuildingTypeCarousel({ chosen, loggedIn, onSelect }: Props) {
  // In a wider window the three stay together.
  const width = Math.min(useWindowDimensions().width, PHONE_WIDTH);
  const index = BUILDING_TYPES.indexOf(chosen);
  const select = (position: number) => onSelect(BUILDING_TYPES[position]);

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
            <View style={styles.item}>
              <Image
                accessible={false}
                accessibilityIgnoresInvertColors
                source={getBuildingImageLink(type)}
                style={styles.picture}
              />
              <View style={styles.text}>
                <Text style={styles.name}>{type}</Text>
                {type !== BuildingType.PLAY && loggedIn.includes(type) && (
                  <Text style={styles.status}>Logged in</Text>
                )}
              </View>
            </View>
          )}
        />
      </View>
      <View style={styles.dots}>
        <Pagination
          count={BUILDING_TYPES.length}
          index={index}
          color={COLOR_BASE_WHITE}
          inactiveColor={COLOR_BLACK_300}
          onPress={select}
        />
      </View>
    </View>
  );
}

/** Behind it all, a building has lit windows. */
const SHADE = `${COLOR_BASE_BLACK}66`;

const styles = StyleSheet.create({
  band: { paddingTop: 16, backgroundColor: `${COLOR_BASE_BLACK}59` },
  carousel: { height: 196 },
  item: { alignItems: 'center' },
  picture: { width: 130, height: 130, borderRadius: 65 },
  text: {
    marginTop: 8,
    paddingHorizontal: 12,
    paddingVertical: 4,
    alignItems: 'center',
    borderRadius: 8,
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
  status: { color: COLOR_BASE_WHITE, fontSize: 14, lineHeight: 20 },
});
