import { useEffect, useState } from 'react';
import {
  Image,
  StyleSheet,
  useWindowDimensions,
  View,
  type ImageStyle,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_BLACK,
  COLOR_BASE_WHITE,
  COLOR_GREY_300,
  RADIUS,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { UriImage } from '@/components/UriImage';
import { getGroupsImageLink } from '@/core/links/fileLinks';

type Props = {
  images: string[];
  onClick?: () => void;
  style?: StyleProp<ViewStyle>;
};

const SHOWN = 3;

/** The pictures of a post or a comment: one in its own shape, or up to three side by side. */
export function ImagesContainer({ images, onClick, style }: Props) {
  const count = images.length === 1 ? '1 picture' : `${images.length} pictures`;
  const more = images.length > SHOWN ? `+${images.length - SHOWN} more` : '';
  return (
    <Touchable
      accessibilityLabel={more ? `${count}, ${more}` : count}
      disabled={!onClick}
      onPress={onClick}
      style={[styles.block, style]}
    >
      {images.length === 1 ? (
        <WholePicture key={images[0]} name={images[0]} />
      ) : (
        <>
          <Picture name={images[0]} style={styles.half} />
          {images.length === 2 ? (
            <Picture name={images[1]} style={styles.half} />
          ) : (
            <View style={[styles.half, styles.stack]}>
              {images.slice(1, SHOWN).map((name) => (
                <Picture key={name} name={name} style={styles.small} />
              ))}
            </View>
          )}
        </>
      )}
      {more ? (
        <View style={styles.more}>
          <Text style={styles.moreText}>{more}</Text>
        </View>
      ) : null}
    </Touchable>
  );
}

type PictureProps = { name: string; style: StyleProp<ImageStyle> };

const Picture = ({ name, style }: PictureProps) => (
  <UriImage uri={getGroupsImageLink(name)} resizeMode="cover" style={[styles.picture, style]} />
);

function WholePicture({ name }: { name: string }) {
  const { width } = useWindowDimensions();
  const [ratio, setRatio] = useState(0);
  useEffect(() => {
    let isShown = true;
    Image.getSize(
      getGroupsImageLink(name),
      (pictureWidth, pictureHeight) => {
        if (isShown && pictureWidth) setRatio(pictureHeight / pictureWidth);
      },
      () => console.warn('Failed to get image size'),
    );
    return () => {
      isShown = false;
    };
  }, [name]);

  const height = ratio ? width * ratio : styles.whole.height;
  return <Picture name={name} style={[styles.whole, { height }]} />;
}

const styles = StyleSheet.create({
  block: { flexDirection: 'row', justifyContent: 'space-between', minHeight: 180 },
  picture: { borderRadius: RADIUS.medium, backgroundColor: COLOR_GREY_300 },
  whole: { width: '100%', height: 200 },
  half: { width: '49%', height: 180 },
  stack: { justifyContent: 'space-between' },
  small: { width: '100%', height: 87 },
  more: {
    position: 'absolute',
    right: 8,
    bottom: 8,
    paddingVertical: 4,
    paddingHorizontal: 10,
    borderRadius: 12,
    backgroundColor: `${COLOR_BASE_BLACK}B0`,
  },
  moreText: { color: COLOR_BASE_WHITE },
});
