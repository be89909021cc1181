import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BASE_BLACK, COLOR_BASE_WHITE } from '@/components/theme/tokens';
import { UriImage } from '@/components/UriImage';
import { getServiceImageLink } from '@/core/links/fileLinks';
import { Opening } from '../Opening';

type Props = { images: string[]; showsAll: boolean; onPress?: () => void };

/** All pictures of a post or, in a list, the first one and how many more there are. */
export const PostPictures = ({ images, showsAll, onPress }: Props) => (
  <Opening onPress={onPress} style={styles.pictures}>
    {images.slice(0, showsAll ? undefined : 1).map((image, index) => (
      <UriImage
        key={image}
        uri={getServiceImageLink(image)}
        resizeMode="contain"
        accessible
        accessibilityLabel={`Picture ${index + 1} of ${images.length}`}
        style={styles.picture}
      />
    ))}
    {!showsAll && images.length > 1 && (
      <View style={styles.more}>
        <Text size="large" style={styles.moreText}>
          +{images.length - 1}
        </Text>
      </View>
    )}
  </Opening>
);

const styles = StyleSheet.create({
  pictures: { gap: 8, minHeight: 200 },
  picture: { width: '100%', aspectRatio: 1, backgroundColor: COLOR_BASE_WHITE },
  more: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: 50,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: `${COLOR_BASE_BLACK}99`,
  },
  moreText: { color: COLOR_BASE_WHITE },
});
