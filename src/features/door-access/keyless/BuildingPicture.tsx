import { Image, StyleSheet, View, type ImageSourcePropType, type ViewStyle } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, COLOR_GREY_400, RADIUS, SPACE } from '@/components/theme/tokens';
import { selectBuildingData } from '@/core/building/state';
import { getBuildingFileLink } from '@/core/links/fileLinks';
import { useAppSelector } from '@/core/store';

type Props = {
  title: string;
  address?: string;
  fallback: ImageSourcePropType;
  /** Comes and goes. It lies over the picture, so that no door moves, however large the text is. */
  notice?: string | false;
};

/** Where the doors are. */
export function BuildingPicture({ title, address, fallback, notice }: Props) {
  const { image } = useAppSelector(selectBuildingData);
  return (
    <View style={styles.frame}>
      <Image
        source={image ? { uri: getBuildingFileLink(image) } : fallback}
        // Android would keep it in its full size.
        resizeMethod="resize"
        style={[StyleSheet.absoluteFill, styles.picture]}
      />
      <View style={[StyleSheet.absoluteFill, veil]} />
      <Text size="title" accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      {address ? (
        <Text size="large" style={styles.address}>
          {address}
        </Text>
      ) : null}
      {notice ? (
        <Text size="large" accessibilityRole="alert" style={styles.notice}>
          {notice}
        </Text>
      ) : null}
    </View>
  );
}

const veil: ViewStyle = {
  backgroundImage: 'linear-gradient(transparent, rgba(0, 0, 0, 0.3) 40%, rgba(0, 0, 0, 0.8))',
};

const styles = StyleSheet.create({
  frame: {
    minHeight: 200,
    justifyContent: 'flex-end',
    padding: 16,
    backgroundColor: COLOR_GREY_400,
  },
  picture: { width: '100%', height: '100%' },
  notice: {
    position: 'absolute',
    top: SPACE.large,
    left: SPACE.large,
    right: SPACE.large,
    padding: SPACE.medium,
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_BASE_WHITE,
    textAlign: 'center',
  },
  title: { color: COLOR_BASE_WHITE, fontWeight: '600' },
  address: { color: COLOR_BASE_WHITE },
});
